import { loadCodeReader } from './browserCodeReader';

export const QRScanReader = {
  async readerQR(path: string): Promise<string> {
    const picture = await createImageBitmap(await (await fetch(path)).blob());
    const [code] = await (await loadCodeReader()).detect(picture);
    if (!code) throw new Error('No QR code was found in the picture');
    return code.rawValue;
  },
};
