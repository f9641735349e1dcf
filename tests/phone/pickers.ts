import type { PickedFile, PickFile } from '@/device/picking/pickerTypes';

/** A file on this phone. What it holds is its name, unless a test says otherwise. */
export function fileNamed(name: string, content = name): PickedFile {
  const bytes = Buffer.from(content);
  const type = name.endsWith('.pdf') ? 'application/pdf' : 'image/png';
  return { name, type, size: bytes.length, base64: bytes.toString('base64'), uri: `file:///${name}` };
}

/** What the phone reads in a picture of which nothing else is said. */
const sampleCard = [
  'নাম: Rahima Khatun',
  'পিতা',
  'Abdul Karim',
  'মাতা: Amena Begum',
  'ID NO: 1990123456789',
  'Date of Birth: 01 Jan 1990',
].join('\n');

type Pick = PickedFile | undefined;
const picks: (Pick | Promise<Pick>)[] = [];
const texts = new Map<string, string | Promise<string>>();

/** What the user picks in the next picker; a promise for a file that is slow to read. Otherwise they cancel. */
export const willPick = (file: Pick | Promise<Pick>) => void picks.push(file);

/** A picture in which the phone reads this text; a promise for one that is slow to read. */
export function pictureOf(text: string | Promise<string>, name = 'card.png'): PickedFile {
  const picture = fileNamed(name);
  texts.set(picture.uri, text);
  return picture;
}

export const removeLeftovers = () => {};

export const pickFile: PickFile = async (_source, take, { onReading } = {}) => {
  onReading?.(true);
  const file = await picks.shift();
  onReading?.(false);
  return file && take(file);
};

export const OCRReader = {
  runTextRecog: async (uri: string, report: (text: string) => void) =>
    report(await (texts.get(uri) ?? sampleCard)),
};

export const QRScanReader = {
  async readerQR(uri: string) {
    const text = await texts.get(uri);
    if (text === undefined) throw new Error('No QR code was found in the picture');
    return text;
  },
};
