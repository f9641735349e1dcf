import TcpSocket from 'react-native-tcp-socket';

import type { KeyServiceAddress } from './keyServiceTypes';

/**
 * Talks with the key service, which speaks first: a line from it, our answer, a line from it.
 * Without an answer of ours the talk ends there. Rejects without a connection and when time runs out.
 */
export const talkToKeyService = (
  { host, port }: KeyServiceAddress,
  answer: (greeting: string) => string | undefined,
  timeout: number,
): Promise<string | undefined> =>
  new Promise((resolve, reject) => {
    const socket = TcpSocket.createConnection({ host, port }, () => {});
    const timer = setTimeout(() => end(() => reject(new Error('No answer in time'))), timeout);
    let received = '';
    let isGreeted = false;

    function end(settle: () => void) {
      clearTimeout(timer);
      socket.destroy();
      settle();
    }

    function take(line: string) {
      if (socket.destroyed) return; // it came too late
      if (isGreeted) return end(() => resolve(line));
      isGreeted = true;
      const ours = answer(line);
      if (!ours) return end(() => resolve(undefined));
      const send = () => void socket.write(`${ours}\n`);
      // A greeting can come before the socket tells that it is connected, and until then it takes nothing.
      if (socket.pending) socket.once('connect', send);
      else send();
    }

    socket.setEncoding('utf8');
    socket.on('data', (data) => {
      const lines = (received + String(data)).split('\n');
      received = lines.pop() ?? '';
      for (const line of lines) take(line);
    });
    socket.on('error', (error) => end(() => reject(error)));
    socket.on('close', () => end(() => reject(new Error('The connection broke off'))));
  });
