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

type Question<Answer> = (blobs: IDBObjectStore) => IDBRequest<Answer>;

const answerOf = <Answer>(database: IDBDatabase, mode: IDBTransactionMode, question: Question<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const transaction = database.transaction(store, mode);
    const request = question(transaction.objectStore(store));
    transaction.addEventListener('complete', () => resolve(request.result));
    transaction.addEventListener('abort', () => reject(transaction.error));
    // A connection that is closed under it may say no more than this.
    transaction.addEventListener('error', () => reject(request.error));
  });

/**
 * Asks, and once more if an earlier connection fails: a full disk closes it, and so may an iPhone while the user reads a
 * message. No event tells of it, and often only the next to ask finds out.
 */
async function ask<Answer>(mode: IDBTransactionMode, question: Question<Answer>): Promise<Answer> {
  const isNew = !opened;
  const connection = (opened ??= open());
  try {
    return await answerOf(await connection, mode, question);
  } catch (error) {
    if (opened === connection) opened = undefined; // another may have opened it again
    // What others have begun on it still ends. Left open, it would keep the browser from deleting the store.
    connection.then(
      (database) => database.close(),
      () => {},
    );
    if (isNew) throw error;
    return ask(mode, question);
  }
}

export const readBlob = (name: string): Promise<unknown> => ask('readonly', (blobs) => blobs.get(name));
export const writeBlob = (name: string, value: unknown) =>
  ask('readwrite', (blobs) => blobs.put(value, name));
