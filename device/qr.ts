import { scanFromURLAsync } from 'expo-camera';

export const QRScanReader = {
  /** The text of the QR code in a picture; empty when none can be read, and no wallet has such a code. */
  async readerQR(path: string): Promise<string> {
    const codes = await scanFromURLAsync(path.replace(/^\//, 'file:///'), ['qr']).catch(() => []);
    return codes[0]?.data ?? '';
  },
};
