import { Asset } from 'expo-asset';
import wasm from 'zxing-wasm/reader/zxing_reader.wasm';

/** Fetches what reads codes in a browser. Left to itself, it would take its engine from a public address. */
export async function loadCodeReader() {
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({ overrides });
  return new BarcodeDetector({ formats: ['qr_code'] });
}

// With the same overrides as before, the engine is kept.
const overrides = {
  locateFile: (file: string, folder: string) =>
    file.endsWith('.wasm') ? Asset.fromModule(wasm).uri : folder + file,
};
