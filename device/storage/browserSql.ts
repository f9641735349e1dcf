import { Asset } from 'expo-asset';
import initSqlJs from 'sql.js';
import wasm from 'sql.js/dist/sql-wasm-browser.wasm';

/** The database engine of a browser. Its own loader would remember a broken connection until the page is loaded anew. */
export async function loadEngine() {
  const file = await fetch(Asset.fromModule(wasm).uri);
  if (!file.ok) throw new Error(`The database engine is missing: ${file.status}`);
  return initSqlJs({ wasmBinary: await file.arrayBuffer() });
}
