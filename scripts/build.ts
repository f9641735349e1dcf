import { readdirSync } from 'node:fs';
import path from 'node:path';
import { crc32 } from 'node:zlib';

import { standIns } from '../builds/base.ts';
import type { Build } from '../builds/build';
import { isKey } from '../core/wire/cipher.ts';
import { keyFromBuild } from '../core/wire/encoding.ts';
import { localBuildValues } from '../sandbox/keys.ts';
import { giveUp } from './prepare.mjs';

const folder = path.join(import.meta.dirname, '..', 'builds');
/** Where this checkout keeps its keys and the memory of its sandbox. Git ignores it. */
export const localFolder = path.join(import.meta.dirname, '..', '.local');
const shared = ['build.ts', 'base.ts'];
const defaultBuild = 'kovalta';

export const buildNames = () =>
  readdirSync(folder)
    .filter((file) => !shared.includes(file))
    .map((file) => path.basename(file, '.ts'));

/** The build that a script was asked for, on its command line or in BUILD. */
export function chosenBuild(name = process.env.BUILD ?? defaultBuild): string {
  if (!buildNames().includes(name))
    giveUp(`There is no build "${name}". Take one of: ${buildNames().join(', ')}.`);
  return name;
}

/**
 * A browser keeps what a page remembers by its port, so this depends on nothing but the name. The default build has
 * the one at which a phone's debug app looks for its script.
 */
export const pagePort = (name: string): number => (name === defaultBuild ? 8081 : 8100 + (crc32(name) % 900));

/**
 * The text that makes the app a certain build, by the name of its file. One that names no keys of its own gets those
 * of this checkout, which its sandbox knows.
 */
export async function buildText(name = defaultBuild, changes: Build = {}): Promise<string> {
  const { default: named }: { default: Build } = await import(path.join(folder, `${name}.ts`));
  const build: Build = { ...localBuildValues(localFolder), ...named, ...changes };
  for (const key of ['ENCRYPTION_KEY', 'SIGN_KEY'] as const)
    if (!isKey(keyFromBuild(build[key] ?? '')))
      giveUp(`${key} in builds/${name}.ts has not the form of a key. README.md tells how to make one.`);
  return JSON.stringify(build);
}

/** The names of the values in such a text that are the samples', where a real platform has its own. */
export function standInsIn(text: string): string[] {
  const build: Record<string, string> = JSON.parse(text);
  return Object.entries({ ...localBuildValues(localFolder), ...standIns }).flatMap(([name, value]) =>
    build[name] === value ? name : [],
  );
}
