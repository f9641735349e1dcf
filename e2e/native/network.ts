import { connect, type Socket } from 'node:net';

import { idle, type Life } from './life.ts';

/** Real sockets. Bytes travel as Base64. */
export function tcp(life: Life, emit: (event: string, facts: object) => void) {
  const sockets = new Map<number, Socket>();
  life.atEnd(() => sockets.forEach((socket) => socket.destroy()));
  return idle({
    connect(id: number, host: string, port: number) {
      const socket = connect(port, host)
        .on('connect', () => emit('connect', { id, connection: {} }))
        .on('data', (data) => emit('data', { id, data: data.toString('base64') }))
        .on('end', () => emit('end', { id }))
        .on('error', ({ message }) => emit('error', { id, error: message }))
        .on('close', () => emit('close', { id }));
      sockets.set(id, socket);
    },
    write: (id: number, data: string, msgId: number) =>
      sockets.get(id)?.write(data, 'base64', () => emit('written', { id, msgId })),
    end: (id: number) => sockets.get(id)?.end(),
    destroy: (id: number) => sockets.get(id)?.destroy(),
  });
}

/** Real requests. The phone's `fetch` is Expo's, and never reaches React Native's networking. */
export function http({ later }: Life) {
  class NativeResponse {
    reply = { status: 0, content: '' };

    get status() {
      return this.reply.status;
    }
    addListener() {}
    removeListener() {}
    removeAllListeners() {}
    text() {
      return later(() => this.reply.content);
    }
  }

  class NativeRequest {
    private readonly response: NativeResponse;

    constructor(response: NativeResponse) {
      this.response = response;
    }
    async start(url: string, { method, headers }: RequestInit, body: BodyInit | null) {
      const reply = await fetch(url, { method, headers, body });
      const content = await reply.text();
      await later(() => (this.response.reply = { status: reply.status, content }));
    }
    cancel() {}
  }

  return { NativeRequest, NativeResponse };
}
