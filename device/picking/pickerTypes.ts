/** Where the user takes a file from. Documents are PDF or plain text; the other two give pictures. */
export type FileSource = 'document' | 'gallery' | 'camera';

export interface PickedFile {
  name: string;
  /** The MIME type; empty when the phone doesn't know it. */
  type: string;
  /** In bytes. */
  size: number;
  base64: string;
  /** Where the file can be read until it has been dealt with. */
  uri: string;
}

interface Events {
  /** Called when there may be a file to wait for, and again when there is none any more. */
  onReading?: (isReading: boolean) => void;
  /** The camera can't be opened, usually because the app may not use it. */
  onNoCamera?: () => void;
}

/**
 * Lets the user pick a file, reads it, and resolves with what `take` makes of it. Nothing when they don't pick one, or it
 * can't be read.
 */
export type PickFile = <Result>(
  source: FileSource,
  take: (file: PickedFile) => Result | Promise<Result>,
  events?: Events,
) => Promise<Result | undefined>;

export const documentTypes = ['application/pdf', 'text/plain'];

/** Photos travel inside a request, often over a slow network. */
export const photoQuality = 0.3;
