import { BarcodeDetector, prepareZXingModule } from 'barcode-detector';
import { Asset } from 'expo-asset';
import wasm from 'zxing-wasm/reader/zxing_reader.wasm';

// The camera reads codes with this module too, and would otherwise fetch it from a public address.
const { uri } = Asset.fromModule(wasm);
prepareZXingModule({
  overrides: { locateFile: (file: string, folder: string) => (file.endsWith('.wasm') ? uri : folder + file) },
});

export const QRScanReader = {
  async readerQR(path: string): Promise<string> {
    try {
      const picture = await createImageBitmap(await (await fetch(path)).blob());
      const codes = await new BarcodeDetector({ formats: ['qr_code'] }).detect(picture);
      return codes[0]?.rawValue ?? '';
    } catch {
      return '';
    }
  },
};
