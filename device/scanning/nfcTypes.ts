/** A record of an NDEF message. */
export interface NdefRecord {
  /** The type name format, which says how `type` is to be read. */
  readonly tnf: number;
  readonly type: readonly number[];
  readonly payload: readonly number[];
}

/** A tag that is held to the phone. Reading and writing fail once it has been taken away. */
export interface Tag {
  readonly id: string;
  read: () => Promise<readonly NdefRecord[]>;
  /** Replaces what the tag holds with the bytes of a whole message. */
  write: (message: readonly number[]) => Promise<void>;
}
