import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { text } from 'node:stream/consumers';

import chromium from '@sparticuz/chromium';
import { type BrowserContextOptions, chromium as playwright } from 'playwright-core';

import { loadKeys } from '../sandbox/keys.ts';
import { createPlatform } from '../sandbox/platform.ts';
import { buildText, localFolder } from '../scripts/build.ts';
import { run } from '../scripts/prepare.mjs';

const types: Readonly<Record<string, string>> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

/** The production page of a build, which finds its platform where it comes from. */
async function exportPage(build: string): Promise<string> {
  const folder = mkdtempSync(path.join(tmpdir(), `${build}-`)); // the tests of several files run side by side
  const EXPO_PUBLIC_BUILD = await buildText(build, { HOST: '', Image_URL: '/documents/' });
  run('expo', ['export', '-p', 'web', '--output-dir', folder], { EXPO_PUBLIC_BUILD });
  return folder;
}

/** A Chromium that is named in CHROMIUM or found on the PATH, else the one that a package ships. */
async function findBrowser(): Promise<string> {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  const found = folders.flatMap((folder) => names.map((name) => path.join(folder, name))).find(existsSync);
  return process.env.CHROMIUM ?? found ?? chromium.executablePath();
}

/** Serves a build and a platform of its own, and opens phones that show it. */
export async function startApp(build: string) {
  const folder = await exportPage(build);
  const platform = createPlatform({ serviceKey: loadKeys(localFolder).service });
  async function answer(request: IncomingMessage, response: ServerResponse) {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    const file = path.join(folder, pathname === '/' ? 'index.html' : decodeURIComponent(pathname));
    if (request.method === 'GET' && existsSync(file)) {
      response.writeHead(200, { 'Content-Type': types[path.extname(file)] ?? 'application/octet-stream' });
      return response.end(readFileSync(file));
    }
    const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
    const reply = await platform
      .fetch(`http://localhost${pathname}`, { body: await text(request), headers })
      .catch(() => undefined); // the answer got lost on its way
    if (!reply) return request.socket.destroy();
    response.writeHead(reply.status, Object.fromEntries(reply.headers));
    return response.end(Buffer.from(await reply.arrayBuffer()));
  }
  const server = createServer((request, response) => void answer(request, response));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const browser = await playwright.launch({ executablePath: await findBrowser() });

  return {
    platform,
    /** A phone that has never seen the app. */
    async openPhone(options: BrowserContextOptions = {}) {
      const phone = await browser.newContext({
        viewport: { width: 360, height: 640 },
        hasTouch: true,
        ...options,
      });
      const page = await phone.newPage();
      await page.goto(`http://localhost:${port}`);
      return page;
    },
    async stop() {
      await browser.close();
      server.closeAllConnections();
      server.close();
      rmSync(folder, { recursive: true });
    },
  };
}
