import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { File } from 'expo-file-system';
import { defaultDatabaseDirectory, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';

import { type Database, KeyLost } from './databaseTypes';
import { readSecret, writeSecret } from './secrets';

/**
 * Opens a file that is encrypted under a key of this phone. One that can't be read, say because a backup
 * brought it without its key, is set aside: the app starts empty and the user activates again.
 */
export async function openDatabase(name: string): Promise<Database> {
  const key = await fileKey(name).catch((cause) => {
    throw new KeyLost(`The key of ${name} can't be read or kept`, { cause });
  });
  const database = await unlocked(name, key).catch(async (error) => {
    // A full or busy phone has the file still in order.
    if (!/not a database|malformed/.test(String(error))) throw error;
    await new File(`file://${defaultDatabaseDirectory}`, name).move(
      new File(`file://${defaultDatabaseDirectory}`, `${name}.unreadable-${Date.now()}`),
    );
    return unlocked(name, key);
  });
  return {
    read: (sql, values = []) => database.getAllSync(sql, [...values]),
    write(sql, rows = [[]]) {
      const statement = database.prepareSync(sql);
      try {
        for (const row of rows) statement.executeSync([...row]);
      } finally {
        statement.finalizeSync();
      }
    },
    saved: async () => {},
  };
}

async function unlocked(name: string, key: string): Promise<SQLiteDatabase> {
  const database = await openDatabaseAsync(name, { useNewConnection: true });
  try {
    // A library without the cipher would ignore the key without a word, and write everything in the clear.
    const cipher = await database.getFirstAsync('PRAGMA cipher_version');
    if (!cipher) throw new Error('This build lacks the cipher that its database needs');
    await database.execAsync(`PRAGMA key = "x'${key}'"`);
    // A wrong key shows only at the first reading.
    await database.getFirstAsync('SELECT count(*) FROM sqlite_master');
    return database;
  } catch (error) {
    await database.closeAsync();
    throw error;
  }
}

async function fileKey(name: string): Promise<string> {
  const kept = await readSecret(name);
  if (kept) return kept;
  const key = bytesToHex(randomBytes(32));
  await writeSecret(name, key);
  return key;
}
