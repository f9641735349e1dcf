/** The browser's own store of named values (IndexedDB). It can hold a key that no script can read out. */
const store = 'blobs';

function open(): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('wallet', 1);
    request.addEventListener('upgradeneeded', () => request.result.createObjectStore(store));
    request.addEventListener('success', () => resolve(request.result));
    request.addEventListener('error', () => reject(request.error));
  });
}

let opened: Promise<IDBDatabase> | undefined;

async function ask<Answer>(
  mode: IDBTransactionMode,
  question: (blobs: IDBObjectStore) => IDBRequest<Answer>,
) {
  const database = await (opened ??= open()).catch((error) => {
    opened = undefined; // the next to ask tries again
    throw error;
  });
  return new Promise<Answer>((resolve, reject) => {
    const transaction = database.transaction(store, mode);
    const request = question(transaction.objectStore(store));
    transaction.addEventListener('complete', () => resolve(request.result));
    transaction.addEventListener('abort', () => reject(transaction.error));
  });
}

export const readBlob = (name: string): Promise<unknown> => ask('readonly', (blobs) => blobs.get(name));
export const writeBlob = (name: string, value: unknown) =>
  ask('readwrite', (blobs) => blobs.put(value, name));
