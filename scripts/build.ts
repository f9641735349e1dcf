import { readdirSync } from 'node:fs';
import path from 'node:path';

import type { Build } from '../builds/build';

const folder = path.join(import.meta.dirname, '..', 'builds');
const shared = ['build.ts', 'base.ts'];

export const buildNames = () =>
  readdirSync(folder)
    .filter((file) => !shared.includes(file))
    .map((file) => path.basename(file, '.ts'));

/** The values of a sample build, by the name of its file. */
export async function loadBuild(name = 'kovalta'): Promise<Build> {
  if (!buildNames().includes(name)) {
    throw new Error(`There is no build "${name}". Take one of: ${buildNames().join(', ')}.`);
  }
  const { default: build }: { default: Build } = await import(path.join(folder, `${name}.ts`));
  return build;
}
