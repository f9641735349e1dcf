import type { Database as SqlDatabase } from 'sql.js';

import { loadEngine } from './browserSql';
import { readSealed, setAside, writeSealed } from './browserVault';
import type { Database } from './databaseTypes';

/** Opens a database in memory, from its sealed file. One that can't be read is set aside, as on a phone. */
export async function openDatabase(name: string): Promise<Database> {
  const unreadable = (error: Error) => {
    // Any other failure leaves the file in order.
    if (error.name !== 'OperationError') throw error;
    return setAside(name);
  };
  const [sql, file] = await Promise.all([loadEngine(), readSealed(name).catch(unreadable)]);
  const database = new sql.Database(file);
  const save = saver(name, database);
  return {
    read(text, values = []) {
      const statement = database.prepare(text, [...values]);
      const rows = [];
      while (statement.step()) rows.push(statement.getAsObject());
      statement.free();
      return rows as ReturnType<Database['read']>;
    },
    write(text, rows = [[]]) {
      const statement = database.prepare(text);
      try {
        for (const row of rows) statement.run([...row]);
      } finally {
        statement.free();
      }
      void save();
    },
    saved: () => save().catch(save),
  };
}

const RETRY = 2000;

/**
 * Writes the sealed file, once for all that changes in one go, and never an older state over a newer one. What fails
 * is tried again until it works.
 */
function saver(name: string, database: SqlDatabase) {
  let settled: Promise<unknown> = Promise.resolve();
  let waiting: Promise<void> | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;

  function write() {
    waiting = undefined;
    clearTimeout(retry);
    return writeSealed(name, database.export());
  }

  function save(): Promise<void> {
    if (waiting) return waiting;
    waiting = settled.then(write);
    settled = waiting.catch((error: unknown) => {
      console.error(`Could not keep ${name}`, error);
      retry = setTimeout(() => void save(), RETRY);
    });
    return waiting;
  }
  return save;
}
