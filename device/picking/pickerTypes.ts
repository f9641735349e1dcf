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

/**
 * Lets the user pick a file, reads it, and resolves with what `take` makes of it. Nothing when they don't pick one, or it
 * can't be read. `onReading` is called when there may be a file to wait for, and again when there is none any more.
 */
export type PickFile = <Result>(
  source: FileSource,
  take: (file: PickedFile) => Result | Promise<Result>,
  onReading?: (isReading: boolean) => void,
) => Promise<Result | undefined>;

export const documentTypes = ['application/pdf', 'text/plain'];

/** Photos travel inside a request, often over a slow network. */
export const photoQuality = 0.3;
