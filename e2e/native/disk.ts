import path from 'node:path';
import { DatabaseSync, type SQLInputValue } from 'node:sqlite';

import type { Life } from './life.ts';
import { newPermissions } from './permissions.ts';

interface Picture {
  fileName?: string;
  uri: string;
  isBroken?: boolean;
}

/** What outlives a start of the app. */
export const newDisk = () => ({
  values: new Map<string, string>(),
  secrets: new Map<string, string>(),
  /** By the name of the file. */
  databases: new Map<string, { content: DatabaseSync; key?: string }>(),
  /** Whether the app was built with the cipher. A plain library takes a key too, and ignores it. */
  hasCipher: true,
  /** The picture that the user picks from the gallery. */
  inGallery: { fileName: 'card.png', uri: 'file:///cache/2.png' } as Picture,
  /** Whether the files are still there that pickers have given, by their addresses. */
  picked: new Map<string, boolean>(),
  permissions: newPermissions(),
});

export type Disk = ReturnType<typeof newDisk>;

/** Real SQL. As under the cipher, a file keeps the key of its first use, and another key shows at the first reading. */
export function sqlite({ databases, hasCipher }: Disk, { later }: Life) {
  class NativeDatabase {
    private readonly name: string;
    private key?: string;

    constructor(file: string) {
      this.name = path.basename(file);
    }
    query(sql: string, values: SQLInputValue[] = []) {
      if (sql === 'PRAGMA cipher_version')
        return { names: ['cipher_version'], rows: hasCipher ? [['4.17.0 community']] : [] };
      const file = databases.get(this.name) ?? { content: new DatabaseSync(':memory:'), key: this.key };
      databases.set(this.name, file);
      if (file.key !== this.key) throw new Error('file is not a database');
      const statement = file.content.prepare(sql);
      const rows = statement.all(...values).map(Object.values);
      return { names: statement.columns().map(({ name }) => name), rows };
    }
    initSync() {}
    execSync(sql: string) {
      if (sql.startsWith('PRAGMA key')) this.key = sql;
      else this.query(sql);
    }
    prepareSync(statement: NativeStatement, sql: string) {
      statement.sql = sql;
    }
    closeSync() {}
  }

  class NativeStatement {
    sql = '';
    private found: ReturnType<NativeDatabase['query']> = { names: [], rows: [] };

    runSync(database: NativeDatabase, values: Record<string, SQLInputValue>) {
      this.found = database.query(this.sql, Object.values(values));
      return { firstRowValues: this.found.rows.shift() ?? [] };
    }
    getAllSync() {
      return this.found.rows.splice(0);
    }
    getColumnNamesSync() {
      return this.found.names;
    }
    finalizeSync() {}
  }

  // Each method has a twin that answers later.
  for (const { prototype } of [NativeDatabase, NativeStatement]) {
    for (const name of Object.getOwnPropertyNames(prototype).filter((it) => it.endsWith('Sync'))) {
      Reflect.set(prototype, name.replace('Sync', 'Async'), function (this: object, ...words: unknown[]) {
        return later(() => Reflect.apply(Reflect.get(prototype, name), this, words));
      });
    }
  }

  return {
    NativeDatabase,
    NativeStatement,
    defaultDatabaseDirectory: '/data/SQLite',
    ensureDatabasePathExistsAsync: () => later(() => {}),
  };
}
