import { once } from 'node:events';
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createServer, type IncomingMessage } from 'node:http';
import { createServer as createSocketServer, type Server } from 'node:net';
import path from 'node:path';
import { createInterface } from 'node:readline';
import type { Duplex } from 'node:stream';
import { text } from 'node:stream/consumers';
import { promisify, styleText } from 'node:util';

import { faultIn } from './control.ts';
import { loadKeys } from './keys.ts';
import { createPlatform } from './platform.ts';

type Options = { readonly port?: number; readonly keyPort?: number; readonly folder: string };

/** Only this machine is served: the accounts and the control call are its developer's own. */
const host = '127.0.0.1';
const exchangeTime = 15_000;
/** The page of the app comes from another port. */
const anyOrigin = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*',
};

const memoryIn = (folder: string) => path.join(folder, 'platform.json');

/** The platform with its memory in `folder`, as it was left. */
export function recallPlatform(folder: string) {
  return createPlatform({
    memory: existsSync(memoryIn(folder)) ? readFileSync(memoryIn(folder), 'utf8') : '{}',
    keys: loadKeys(folder),
    says: (line) => console.log(styleText('dim', line)),
    onSms: (phone, sms) =>
      console.log(`\n${styleText(['bold', 'inverse'], ` >>> SMS to ${phone}: ${sms} `)}\n`),
  });
}

/** The platform on this machine, with its memory in `folder`. */
export async function startServer({ port = 4200, keyPort = 4201, folder }: Options) {
  const file = memoryIn(folder);
  const platform = recallPlatform(folder);
  let memory: string | undefined;

  function remember() {
    const now = platform.memory();
    if (now === memory) return;
    // Renamed, so that the file is whole whenever this process ends.
    writeFileSync(`${file}.new`, now);
    renameSync(`${file}.new`, file);
    memory = now;
  }

  async function answer(request: IncomingMessage): Promise<Response> {
    if (request.method === 'OPTIONS') return new Response();
    const url = new URL(request.url ?? '/', `http://${host}`);
    const body = await text(request);
    if (url.pathname !== '/control') {
      const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
      return platform.fetch(url.href, { body, headers });
    }
    // A browser names the page that it asks for, and any page could ask.
    if (request.headers.origin) return new Response(null, { status: 403 });
    const { operation, ...how } = JSON.parse(body);
    const fault = faultIn(operation, how);
    if (fault) return new Response(`${fault}\n`, { status: 400 });
    platform.next(operation, how);
    return new Response();
  }

  /** Lets a request fail without an answer, and the platform go on. */
  function attempt(connection: Duplex, work: () => Promise<void>) {
    work()
      .catch((error: unknown) => {
        console.log(String(error));
        connection.destroy();
      })
      .finally(remember);
  }

  const web = createServer((request, response) =>
    attempt(request.socket, async () => {
      const reply = await answer(request);
      response.writeHead(reply.status, { ...Object.fromEntries(reply.headers), ...anyOrigin });
      response.end(Buffer.from(await reply.arrayBuffer()));
    }),
  );

  const keyService = createSocketServer((socket) => {
    socket.setTimeout(exchangeTime, () => socket.destroy());
    socket.on('error', () => socket.destroy());
    socket.write(`${platform.keyService.hello()}\n`);
    // The reader repeats the socket's errors, and one that nobody hears ends the process.
    const lines = createInterface({ input: socket }).on('error', () => socket.destroy());
    lines.once('line', (line) =>
      attempt(socket, async () => void socket.end(`${platform.keyService.answer(line)}\n`)),
    );
  });

  // One after the other: of two that start at a time, one gets both ports.
  await listen(web, port);
  await listen(keyService, keyPort).catch((error: unknown) => {
    web.close();
    throw error;
  });
  // Samples such as tokens are drawn by lot, and whoever recalls the platform has to find the same.
  remember();
  return {
    platform,
    stop: async () => {
      web.closeAllConnections();
      await Promise.all([web, keyService].map((server) => promisify(server.close.bind(server))()));
    },
  };
}

const listen = async (server: Server, port: number) => {
  server.listen(port, host);
  await once(server, 'listening');
};
