export type Value = string | number | null;

/** The phone doesn't hand out the key of the database, and perhaps never will again. */
export class KeyLost extends Error {}

/** An open SQL database whose file can't be read outside the app. */
export interface Database {
  read(sql: string, values?: readonly Value[]): Record<string, Value>[];
  /** Runs a statement once for each list of values. */
  write(sql: string, rows?: readonly (readonly Value[])[]): void;
  /** Resolves when all that was written will outlive a restart. Rejects when it could not be kept. */
  saved(): Promise<void>;
}
