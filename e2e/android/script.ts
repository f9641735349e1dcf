import { readFileSync } from 'node:fs';
import path from 'node:path';
import { Script } from 'node:vm';

import { runQuietly } from '../../scripts/prepare.mjs';

type SourceMap = { sections: { offset: { line: number }; map: { sources: string[] } }[] };

/** The production script of a build, made by the command that Gradle uses. */
export function bundle(build: string, folder: string) {
  const filename = path.join(folder, 'index.android.bundle');
  const flags = '--platform android --dev false --minify false --entry-file core/app/entry.tsx'.split(' ');
  const outputs = ['--bundle-output', filename, '--sourcemap-output', `${filename}.map`];
  runQuietly('expo', ['export:embed', ...flags, ...outputs], { EXPO_PUBLIC_BUILD: build });

  const text = readFileSync(filename, 'utf8');
  const lines = text.split('\n');
  const { sections }: SourceMap = JSON.parse(readFileSync(`${filename}.map`, 'utf8'));
  const modules = sections.filter(({ offset }) => lines[offset.line]?.startsWith('__d('));
  return {
    code: new Script(text, { filename }),
    /** The file of each module, in the order in which they are defined. */
    files: modules.map(({ map }) => String(map.sources).replace(/^\//, '')),
  };
}

export type Bundle = ReturnType<typeof bundle>;
