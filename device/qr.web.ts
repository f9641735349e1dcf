import { loadCodeReader } from './browserCodeReader';

export const QRScanReader = {
  async readerQR(path: string): Promise<string> {
    try {
      const picture = await createImageBitmap(await (await fetch(path)).blob());
      const codes = await (await loadCodeReader()).detect(picture);
      return codes[0]?.rawValue ?? '';
    } catch {
      return '';
    }
  },
};
