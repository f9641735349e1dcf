import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import chromium from '@sparticuz/chromium';
import { type BrowserContextOptions, chromium as playwright, type Page } from 'playwright-core';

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
  const server = await servePage(folder, platform);
  const browser = await openBrowser();
  return {
    platform,
    address: server.address,
    folder,
    /** A phone that has never seen the app. */
    async openPhone(options: BrowserContextOptions = {}) {
      const phone = await browser.newContext({
        viewport: { width: 360, height: 640 },
        hasTouch: true,
        ...options,
      });
      const page = await phone.newPage();
      await page.goto(server.address);
      return page;
    },
    /** Makes a new phone that of a sample account who has set all secrets, up to the login. */
    async activate(page: Page, { phone, password = '' }: { phone: string; password?: string }) {
      const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
      await page.getByLabel('Registered Mobile Number').fill(phone);
      await page.getByLabel('Password', { exact: true }).fill(password);
      await press('LOGIN');
      await press('YES');
      await page.getByLabel('Enter OTP').waitFor();
      await page.getByLabel('Enter OTP').fill(platform.otpOf(phone));
      await press('Next');
      await press('OK');
      await page.getByLabel('Registered Mobile Number').waitFor();
    },
    async stop() {
      await browser.close();
      server.stop();
      rmSync(folder, { recursive: true });
    },
  };
}
