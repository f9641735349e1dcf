import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import chromium from '@sparticuz/chromium';
import { type BrowserContextOptions, chromium as playwright } from 'playwright-core';

import { loadKeys } from '../sandbox/keys.ts';
import { createPlatform } from '../sandbox/platform.ts';
import { buildText, localFolder } from '../scripts/build.ts';
import { run } from '../scripts/prepare.mjs';
import { servePage } from './server.ts';

/** A Chromium that is named in CHROMIUM or found on the PATH, else the one that a package ships. */
export async function openBrowser() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  const found = folders.flatMap((folder) => names.map((name) => path.join(folder, name))).find(existsSync);
  const executablePath = process.env.CHROMIUM ?? found ?? (await chromium.executablePath());
  return playwright.launch({ executablePath });
}

/** Serves the production page of a build with a platform of its own, and opens phones that show it. */
export async function startApp(build: string) {
  const folder = mkdtempSync(path.join(tmpdir(), `${build}-`)); // the tests of several files run side by side
  const EXPO_PUBLIC_BUILD = await buildText(build, { HOST: '', Image_URL: '/documents/' });
  run('expo', ['export', '-p', 'web', '--output-dir', folder], { EXPO_PUBLIC_BUILD });

  const platform = createPlatform({ serviceKey: loadKeys(localFolder).service });
  const { address, stop } = await servePage(folder, platform);
  const browser = await openBrowser();
  return {
    platform,
    address,
    folder,
    /** A phone that has never seen the app. */
    async openPhone(options: BrowserContextOptions = {}) {
      const phone = await browser.newContext({
        viewport: { width: 360, height: 640 },
        hasTouch: true,
        ...options,
      });
      const page = await phone.newPage();
      await page.goto(address);
      return page;
    },
    async stop() {
      await browser.close();
      stop();
      rmSync(folder, { recursive: true });
    },
  };
}
