/** Where the user takes a file from. Documents are PDF or plain text; the other two give pictures. */
export type FileSource = 'document' | 'gallery' | 'camera';

export interface PickedFile {
  name: string;
  /** The MIME type; empty when the phone doesn't know it. */
  type: string;
  /** In bytes. */
  size: number;
  base64: string;
  /** Where the file can be read while the app runs. */
  uri: string;
}

export const documentTypes = ['application/pdf', 'text/plain'];

/** Photos travel inside a request, often over a slow network. */
export const photoQuality = 0.3;
