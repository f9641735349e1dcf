/** What all browser tests share and what is slow to make: the browser, and the exported page. */
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  existsSync,
  globSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { homedir, tmpdir } from 'node:os';
import path from 'node:path';
import { brotliDecompressSync } from 'node:zlib';

import chromium from '@sparticuz/chromium';
import type { LaunchOptions } from 'playwright-core';

import { loadKeys } from '../sandbox/keys.ts';
import { localFolder } from '../scripts/build.ts';
import { giveUp, root, runQuietly } from '../scripts/prepare.mjs';

/** Goes with the packages, when others are installed. */
const cache = path.join(root, 'node_modules', '.cache', 'e2e');
const hour = 60 * 60 * 1000;

/** Runs before the test files, which would each make the same side by side. */
export async function globalSetup() {
  loadKeys(localFolder);
  await findChromium();
  await exportPage();
}

/** How to start a Chromium: the one that is named in CHROMIUM, else an installed one, else the one that a package ships. */
export async function findChromium(): Promise<Pick<LaunchOptions, 'executablePath' | 'env'>> {
  const installed = process.env.CHROMIUM ?? usualPlaces().find(existsSync);
  if (installed) return { executablePath: installed };
  if (process.platform !== 'linux' || process.arch !== 'x64')
    giveUp('The browser tests found no Chrome: install it, or put the path of its program in CHROMIUM.');
  const folder = await madeOnce('browser', unpackChromium);
  const executablePath = path.join(folder, 'chromium');
  // The package's libraries need a recent Linux, so a machine that has its own keeps them.
  const lacksLibraries = spawnSync(executablePath, ['--version']).status !== 0;
  const libraries = lacksLibraries && { LD_LIBRARY_PATH: path.join(folder, 'lib') };
  return { executablePath, env: { ...process.env, ...libraries, FONTCONFIG_PATH: folder } };
}

function usualPlaces(): string[] {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  const macApps = ['Google Chrome', 'Chromium'].map(
    (name) => `Applications/${name}.app/Contents/MacOS/${name}`,
  );
  return [
    ...folders.flatMap((folder) => names.map((name) => path.join(folder, name))),
    ...['/', homedir()].flatMap((folder) => macApps.map((app) => path.join(folder, app))),
    '/opt/google/chrome/chrome',
  ];
}

/** The package unpacks into TMPDIR, and takes whatever it finds there for finished. */
async function unpackChromium(folder: string) {
  const usual = tmpdir();
  process.env.TMPDIR = folder;
  await chromium.executablePath().finally(() => (process.env.TMPDIR = usual));
  // It also holds the libraries that a slim Linux lacks, and leaves them packed.
  const libraries = readFileSync(path.join(root, 'node_modules/@sparticuz/chromium/bin/al2023.tar.br'));
  execFileSync('tar', ['-xf', '-', '-C', folder], { input: brotliDecompressSync(libraries) });
  writeFileSync(path.join(folder, 'fonts.conf'), fontRules);
}

/** The machine's fonts, and those of the package: without any, Chromium shows no text. */
const fontRules = `<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>`;

/**
 * The build that the page is exported as. Its server puts a real one in its place, so one export is all builds.
 * It names no edition, and so has the pictures of all.
 */
export const anyBuild = JSON.stringify({ isAnyBuild: 'true' });

/** The folder of the production page, as the sources are now. Unless it is as shipped, it has the simulated reader. */
export function exportPage({ isAsShipped = false } = {}): Promise<string> {
  return madeOnce(`page-${isAsShipped ? 'shipped' : 'tested'}-${hashOfSources()}`, async (folder) => {
    const earlier = globSync(path.join(cache, 'page-*')).filter(
      (page) => statSync(page).mtimeMs < Date.now() - hour,
    );
    for (const page of earlier) rmSync(page, { recursive: true, force: true });
    runQuietly('expo', ['export', '--platform', 'web', '--output-dir', folder], {
      EXPO_PUBLIC_BUILD: anyBuild,
      SIMULATED_NFC: String(!isAsShipped),
    });
  });
}

function hashOfSources(): string {
  const exclude = [
    '{node_modules,android,ios,dist,coverage,e2e,tests,sandbox}',
    '**/*.{md,test.ts,test.tsx}',
  ];
  const hash = createHash('sha256');
  for (const file of globSync('**/*.*', { cwd: root, exclude }).sort()) {
    hash.update(file).update(readFileSync(path.join(root, file)));
  }
  return hash.digest('hex').slice(0, 16);
}

/** A folder of the cache. It appears whole or not at all, however many make it at a time or are stopped half-way. */
async function madeOnce(name: string, make: (folder: string) => Promise<void>): Promise<string> {
  const folder = path.join(cache, name);
  if (existsSync(folder)) return folder;
  mkdirSync(cache, { recursive: true });
  const unfinished = mkdtempSync(`${folder}-`);
  try {
    await make(unfinished);
    if (!existsSync(folder)) renameSync(unfinished, folder);
  } finally {
    rmSync(unfinished, { recursive: true, force: true });
  }
  return folder;
}
