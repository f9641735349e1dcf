import { HOST } from '@/core/config';
import type { NdefRecord, Tag } from '@/device/scanning/nfcTypes';
import type { SandboxTag, TagErrand } from '@/sandbox/world/tags';

/*
 * Takes the place of `device/scanning/nfc` in `npm start` and in tests, and never ships. Its tags lie in the sandbox, which is
 * all that two phones share.
 */

interface Reader {
  readonly condition: 'on' | 'off' | 'absent' | 'broken';
  /** As the sandbox told last. A phone without a network still reads what is held to it. */
  readonly tags: readonly SandboxTag[];
  /** Answers the screen that waits. */
  readonly waiting?: (tag?: Tag) => void;
  /** The tag that has been handed over and not yet released. */
  readonly connected?: Tag;
}

export let reader: Reader = { condition: 'on', tags: [] };
const followers = new Set<(before: Reader) => void>();

function change(changes: Partial<Reader>) {
  const before = reader;
  reader = { ...reader, ...changes };
  for (const follower of followers) follower(before);
}

export function onChange(follower: (before: Reader) => void) {
  followers.add(follower);
  return () => void followers.delete(follower);
}

// What the app sees

export const isNfcSupported = async () => reader.condition !== 'absent';

export async function isNfcOn() {
  if (reader.condition === 'broken') throw new Error();
  return reader.condition === 'on';
}

export const onNfcSwitch = (report: (isOn: boolean) => void) =>
  onChange(({ condition }) => condition !== reader.condition && report(reader.condition === 'on'));

export async function waitForTag(): Promise<Tag | undefined> {
  if (reader.waiting ?? reader.connected) throw new Error('The reader has not been released.');
  return new Promise((waiting) => change({ waiting }));
}

export function releaseReader() {
  reader.waiting?.();
  change({ waiting: undefined, connected: undefined });
}

// What a hand does

export const setCondition = (condition: Reader['condition']) => change({ condition });

async function askSandbox(errand: TagErrand) {
  const answer = await fetch(`${HOST}/simulated-tags`, { method: 'POST', body: JSON.stringify(errand) });
  change({ tags: await answer.json() });
}

/** Without the sandbox, the tags stay as they were. */
export const lookAtTags = () => askSandbox({}).catch(() => {});
export const addTag = () => askSandbox({ add: true }).catch(() => {});

/** Holds a tag to the phone. One that is taken away early has just told its identifier. */
export async function holdUp(id: string, { isTakenAwayEarly = false } = {}) {
  await lookAtTags();
  const { waiting, condition, tags } = reader;
  const held = tags.find((tag) => tag.id === id);
  if (!held || !waiting || condition !== 'on') return;

  function touch() {
    if (isTakenAwayEarly || reader.connected !== tag) throw new Error('Tag was lost.');
  }
  const tag: Tag = {
    id,
    async read() {
      touch();
      return recordsOf(held.message);
    },
    async write(message) {
      touch();
      if (held.isLocked) throw new Error('Tag is not writable.');
      await askSandbox({ write: { id, message } });
    },
  };
  change({ waiting: undefined, connected: tag });
  waiting(tag);
}

/** Knows only short records without an identifier of their own. */
function recordsOf([header, typeLength = 0, payloadLength = 0, ...rest]: readonly number[]): NdefRecord[] {
  if (header === undefined) return [];
  const end = typeLength + payloadLength;
  const record = {
    tnf: header & 0b111,
    type: rest.slice(0, typeLength),
    payload: rest.slice(typeLength, end),
  };
  return [record, ...recordsOf(rest.slice(end))];
}
