import { randomBytes } from 'node:crypto';

import { seal } from '../../core/wire/cipher.ts';
import { MD5, String2Bytes } from '../../core/wire/encoding.ts';
import type { Keys } from '../keys.ts';
import { remembered, type World } from '../operation.ts';

export const stages = { registered: '1', available: '2', activated: '3', issued: '4' } as const;

/** What a platform knows of an NFC tag and, since the simulated reader has no other place, the tag itself. */
export type SandboxTag = {
  readonly id: string;
  stage: (typeof stages)[keyof typeof stages];
  /** The number that it is paired with. */
  owner?: string;
  /** The bytes of its NDEF message. */
  message: readonly number[];
  readonly isLocked?: boolean;
  isCopy?: boolean;
};

/** Each has a letter, so that none passes for a phone number. */
export const sampleTags = {
  registered: '04A10000000001',
  available: ['04A20000000001', '04A20000000002', '04A20000000003'],
  locked: '04A200000000FF',
  activated: ['04A30000000001', '04A30000000002', '04A30000000003'],
  awasCard: '04A40000000001',
  copyOfAwasCard: '04C00000000001',
} as const;

const tags = remembered('tags', (): SandboxTag[] => []);

export const findTag = (world: World, id: string) => tags(world).find((tag) => tag.id === id);

/** The number that a card stands for. */
export function holderOf(world: World, id: string): string | undefined {
  const tag = findTag(world, id);
  return tag?.stage === stages.issued ? tag.owner : undefined;
}

const blank = (id: string): SandboxTag => ({ id, stage: stages.available, message: [] });

export function addSampleTags(world: World, keys: Keys) {
  function written(id: string): SandboxTag {
    const text = String2Bytes(`en${seal(MD5(id), keys.encryption, keys.sign)}`);
    return { id, stage: stages.activated, message: [0xd1, 0x01, text.length + 1, 0x54, 0x02, ...text] };
  }
  const card = written(sampleTags.awasCard);
  tags(world).push(
    { ...blank(sampleTags.registered), stage: stages.registered },
    ...sampleTags.available.map(blank),
    { ...blank(sampleTags.locked), isLocked: true },
    ...sampleTags.activated.map(written),
    { ...card, stage: stages.issued, owner: world.people.awa.phone },
    { ...card, id: sampleTags.copyOfAwasCard, isCopy: true },
  );
}

/** What the simulated reader may ask for besides the list. */
export type TagErrand = {
  readonly add?: boolean;
  readonly write?: Pick<SandboxTag, 'id' | 'message'>;
};

/** Does what the simulated reader asks for, and tells of all tags. */
export function serveReader(world: World, { add, write }: TagErrand): readonly SandboxTag[] {
  if (add) tags(world).unshift(blank(`04B${randomBytes(6).toString('hex').slice(1).toUpperCase()}`));
  const tag = write && findTag(world, write.id);
  if (tag) Object.assign(tag, { message: write.message, isCopy: false });
  return tags(world);
}
