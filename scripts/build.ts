import { readdirSync } from 'node:fs';
import path from 'node:path';

import type { Build } from '../builds/build';
import { localBuildValues } from '../sandbox/keys.ts';

const folder = path.join(import.meta.dirname, '..', 'builds');
/** Where this checkout keeps its keys and the memory of its sandbox. Git ignores it. */
export const localFolder = path.join(import.meta.dirname, '..', '.local');
const shared = ['build.ts', 'base.ts'];

const buildNames = () =>
  readdirSync(folder)
    .filter((file) => !shared.includes(file))
    .map((file) => path.basename(file, '.ts'));

/**
 * The text that makes the app a certain build, by the name of its file. One that names no keys of its own gets those
 * of this checkout, which its sandbox knows.
 */
export async function buildText(name = 'kovalta', changes: Build = {}): Promise<string> {
  if (!buildNames().includes(name)) {
    throw new Error(`There is no build "${name}". Take one of: ${buildNames().join(', ')}.`);
  }
  const { default: build }: { default: Build } = await import(path.join(folder, `${name}.ts`));
  return JSON.stringify({ ...localBuildValues(localFolder), ...build, ...changes });
}
