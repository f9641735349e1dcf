export const OCRReader = {
  /** A browser recognises no text, so the form stays as the user fills it. */
  async runTextRecog(_uri: string, report: (text: string) => void): Promise<void> {
    report('');
  },
};
