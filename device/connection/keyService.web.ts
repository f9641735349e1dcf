import type { KeyServiceAddress } from './keyServiceTypes';

/** The same talk as on a phone's socket, over HTTP. */
export async function talkToKeyService(
  { bridge }: KeyServiceAddress,
  answer: (greeting: string) => string | undefined,
  timeout: number,
): Promise<string | undefined> {
  // An iPhone 7 has no `AbortSignal.timeout`.
  const abort = new AbortController();
  setTimeout(() => abort.abort(), timeout);
  const say = async (line?: string) => {
    const response = await fetch(bridge, { method: line ? 'POST' : 'GET', body: line, signal: abort.signal });
    if (!response.ok) throw new Error(`The key service answered ${response.status}`);
    return response.text();
  };
  const ours = answer(await say());
  return ours && say(ours);
}
