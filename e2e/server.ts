import { existsSync, readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { text } from 'node:stream/consumers';

import type { Platform } from '../sandbox/platform.ts';

const types: Readonly<Record<string, string>> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

type Options = {
  /** Answers at the address of the page. */
  readonly platform?: Platform;
  /** Changes the page's scripts on their way. */
  readonly rewrite?: (script: string, address: string) => string;
};

/** Serves an exported page on a free port. */
export async function servePage(folder: string, { platform, rewrite }: Options = {}) {
  async function answer(request: IncomingMessage, response: ServerResponse) {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    const file = path.join(folder, pathname === '/' ? 'index.html' : decodeURIComponent(pathname));
    if (request.method === 'GET' && existsSync(file)) {
      response.writeHead(200, { 'Content-Type': types[path.extname(file)] ?? 'application/octet-stream' });
      const content = readFileSync(file);
      return response.end(rewrite && file.endsWith('.js') ? rewrite(String(content), address) : content);
    }
    const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
    const reply = await platform
      ?.fetch(`http://localhost${pathname}`, { body: await text(request), headers })
      .catch(() => undefined); // the answer got lost on its way
    if (!reply) return request.socket.destroy();
    response.writeHead(reply.status, Object.fromEntries(reply.headers));
    return response.end(Buffer.from(await reply.arrayBuffer()));
  }
  const server = createServer((request, response) => void answer(request, response));
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  return {
    address,
    stop() {
      server.closeAllConnections();
      server.close();
    },
  };
}
