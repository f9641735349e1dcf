export const sampleCard = [
  'নাম: Rahima Khatun',
  'পিতা',
  'Abdul Karim',
  'মাতা: Amena Begum',
  'ID NO: 1990123456789',
  'Date of Birth: 01 Jan 1990',
].join('\n');

export const OCRReader = {
  /** A browser recognises no text, and takes every picture for the sample card. */
  runTextRecog(_uri: string, report: (text: string) => void): void {
    setTimeout(() => report(sampleCard));
  },
};
