import { cpSync, mkdirSync, mkdtempSync, readFileSync, symlinkSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { Script } from 'node:vm';

import { buildFile } from '../../scripts/carriedBuild.ts';
import { root, runQuietly } from '../../scripts/prepare.mjs';
import type { System } from './systems.ts';

type SourceMap = { sections: { offset: { line: number }; map: { sources: string[] } }[] };

/** The production script of a build, made by the command that Gradle and Xcode use. */
export function bundle(system: System, build: string, folder: string) {
  const filename = path.join(folder, `index.${system}.bundle`);
  const flags = `--platform ${system} --dev false --minify false --entry-file app/entry.tsx`.split(' ');
  const outputs = ['--bundle-output', filename, '--sourcemap-output', `${filename}.map`];
  runQuietly('expo', ['export:embed', ...flags, ...outputs], { EXPO_PUBLIC_BUILD: build });

  const text = readFileSync(filename, 'utf8');
  const lines = text.split('\n');
  const { sections }: SourceMap = JSON.parse(readFileSync(`${filename}.map`, 'utf8'));
  const modules = sections.filter(({ offset }) => lines[offset.line]?.startsWith('__d('));
  return {
    system,
    code: new Script(text, { filename }),
    /** The file of each module, in the order in which they are defined. */
    files: modules.map(({ map }) => String(map.sources).replace(/^\//, '')),
    linked: linkedPackages(system, build, folder),
  };
}

/** The packages whose native side is linked. It names no build, so this takes a project that carries one. */
function linkedPackages(system: System, build: string, folder: string): string[] {
  const project = mkdtempSync(path.join(folder, 'project-'));
  for (const file of ['package.json', 'react-native.config.ts'])
    cpSync(path.join(root, file), path.join(project, file));
  for (const room of ['core', 'scripts', 'node_modules'])
    symlinkSync(path.join(root, room), path.join(project, room));
  mkdirSync(path.join(project, 'android'));
  writeFileSync(path.join(project, 'android', buildFile), build);
  const words = ['react-native-config', '--platform', system, '--json', '--project-root', project];
  const said = runQuietly('expo-modules-autolinking', words, { EXPO_PUBLIC_BUILD: undefined });
  return Object.keys(JSON.parse(said).dependencies);
}

export type Bundle = ReturnType<typeof bundle>;
