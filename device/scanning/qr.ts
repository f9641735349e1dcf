import { scanFromURLAsync } from 'expo-camera';

export const QRScanReader = {
  /** The text of the QR code in a picture. Rejects when none can be read. */
  async readerQR(path: string): Promise<string> {
    const [code] = await scanFromURLAsync(path.replace(/^\//, 'file:///'), ['qr']);
    if (!code) throw new Error('No QR code was found in the picture');
    return code.data;
  },
};
