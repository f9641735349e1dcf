import { URL, URLSearchParams } from 'node:url';

import { open, seal } from '../core/wire/cipher.ts';
import { base64ToBytes } from '../core/wire/encoding.ts';
import { makeServiceKey } from './keys.ts';
import { answerLine, fingerprintOf, greeting, keyTable } from './keyService.ts';
import { judge, must, type Operation, type Reply, type State, type World } from './operation.ts';
import * as access from './operations/access.ts';
import { providers } from './operations/providers.ts';
import * as reports from './operations/reports.ts';
import { samplePeople } from './world/people.ts';

// Every operation is a row of one of these tables; adding that row is all it takes.
const openOperations = new Map(Object.entries(access.open));
const activated = new Map(Object.entries(access.activated));
const signedIn = new Map(Object.entries({ ...access.signedIn, ...reports.signedIn }));
const keyOperations = new Map(Object.entries(keyTable));
const outside = new Map(Object.entries(providers));

/** What happens to the next request of an operation. */
export type NextAnswer = {
  /** Answers with this code, and does nothing of what was asked. */
  readonly code?: string;
  readonly description?: string;
  /** Leaves the answer unsealed. */
  readonly plain?: boolean;
  /** Does what was asked, and answers after so many milliseconds. */
  readonly late?: number;
  /** Does what was asked, but the answer gets lost. */
  readonly lost?: boolean;
  /** Does what was asked, and answers with this text instead. */
  readonly unreadable?: string;
  readonly status?: number;
};

type Options = {
  /** Told what a developer wants to see: messages to phones, and refusals. */
  readonly says?: (line: string) => void;
  /** What `memory` gave earlier. */
  readonly memory?: string;
  /** The private key of the key service, as PEM. */
  readonly serviceKey?: string;
};

let spareKey: string | undefined;

/** A whole platform in this process. */
export function createPlatform({
  says,
  memory = '{}',
  serviceKey = (spareKey ??= makeServiceKey()),
}: Options = {}) {
  const world: World = {
    ...recall(memory),
    sendSms: (phone, text) => says?.(`To ${phone}: ${text}`),
  };
  const nextAnswers = new Map<string, NextAnswer>();
  const seen = new Set<string>();

  /** The reply to a request, and what is to become of it on its way. */
  function perform(request: Reply, work: (method: string) => Reply | void): Performed {
    const method = String(request.MethodName);
    const next = nextAnswers.get(method);
    nextAnswers.delete(method);
    const reply = next?.code
      ? { ResponseCode: next.code, ResponseDescription: next.description ?? `Answer ${next.code}` }
      : judge(() => work(method), request.RequestLanguage);
    if (reply.ResponseCode !== '000') {
      says?.(`${method}: ${String(reply.ResponseCode)} ${String(reply.ResponseDescription)}`);
    }
    return { reply, next };
  }

  function secure({ ActivationCode = '', Data = '' }: Form): Answer {
    const terminal = world.terminals[ActivationCode];
    const me = Object.values(world.people).find(({ phone }) => phone === terminal?.phone);
    if (!terminal?.keys || !me) return { body: { Data: judge(() => must(false, 'notActivated')) } };
    const text = open(Data, ...terminal.keys);
    if (text === undefined) return { body: { Data: judge(() => must(false, 'notSealed')) } };

    const request: Reply = JSON.parse(text);
    // A phone repeats a request by itself when the connection breaks. What became of the first one stays its secret.
    const number = `${ActivationCode} ${String(request.RequestUniqueID)}`;
    if (seen.has(number)) return { body: {}, next: { status: 409 } };
    seen.add(number);
    const { reply, next } = perform(request, (method) => {
      const isLoggedIn = terminal.session !== '' && request.SessionID === terminal.session;
      must(isLoggedIn || !signedIn.has(method), 'notLoggedIn');
      return run(signedIn.get(method) ?? activated.get(method), request, { me, terminal, world });
    });
    return { body: { Data: next?.plain ? reply : seal(JSON.stringify(reply), ...terminal.keys) }, next };
  }

  function register({ Data = '' }: Form): Answer {
    const request: Reply = JSON.parse(Data);
    const { reply, next } = perform(request, (method) => run(openOperations.get(method), request, { world }));
    return { body: { Data: JSON.stringify(reply) }, next };
  }

  function provide(address: string, { type = '', context = '', data = '' }: Form): Answer {
    const { reply, next } = perform({ MethodName: type }, () =>
      run(outside.get(`${address} ${context} ${type}`), JSON.parse(data), { world }),
    );
    return { body: reply, next };
  }

  const keyService = {
    fingerprint: fingerprintOf(serviceKey),
    /** The line with which the service greets. */
    hello: (): string => JSON.stringify(greeting(serviceKey)),
    answer: (line: string): string =>
      answerLine(
        line,
        serviceKey,
        (request) => perform(request, (method) => run(keyOperations.get(method), request, { world })).reply,
      ),
  };

  function document(address: string): Response {
    const content = world.documents[decodeURIComponent(address)];
    return content === undefined
      ? new Response(null, { status: 404 })
      : new Response(base64ToBytes(content), { headers: { 'Content-Type': typeOf(address) } });
  }

  const roads = new Map([
    ['/securerest', secure],
    ['/selfregistration', register],
  ]);

  /** Every address of the platform. A test lets it take the place of the real `fetch`. */
  async function fetch(url: string, init: RequestInit = {}): Promise<Response> {
    const { pathname } = new URL(url);
    const body = typeof init.body === 'string' ? init.body : '';
    if (pathname.startsWith('/documents/')) return document(pathname.slice('/documents/'.length));
    if (pathname === '/keyservice') return new Response(body ? keyService.answer(body) : keyService.hello());

    const form = readForm(body, new Headers(init.headers));
    if (!form)
      return new Response('This is no form, or one that reads differently once decoded.', { status: 400 });
    const { body: reply, next } = roads.get(pathname)?.(form) ?? provide(pathname, form);
    if (next?.late) await pause(next.late, init.signal);
    if (next?.lost) throw new TypeError('Network request failed');
    return new Response(next?.unreadable ?? JSON.stringify(reply), {
      status: next?.status ?? 200,
      headers: { 'Content-Type': 'application/json' },
    });
  }

  return {
    fetch,
    keyService,
    next: (operation: string, how: NextAnswer) => void nextAnswers.set(operation, how),
    people: world.people,
    /** The latest one-time password that a phone was sent. */
    otpOf: (phone: string): string =>
      world.oneTimePasswords.filter((sent) => sent.phone === phone).at(-1)?.code ?? '',
    /** What is to outlive this process. */
    memory: (): string => JSON.stringify(world),
  };
}

type Form = Partial<Record<string, string>>;
type Performed = { readonly reply: Reply; readonly next: NextAnswer | undefined };
type Answer = { readonly body: unknown; readonly next?: NextAnswer | undefined };

function run<Context>(
  operation: Operation<Context> | undefined,
  request: Reply,
  context: Context,
): Reply | void {
  must(operation, 'unknownOperation');
  return operation(request, context);
}

/** The sample accounts, with what has happened to them since. */
function recall(memory: string): State {
  const kept: Partial<State> = JSON.parse(memory);
  const people = samplePeople();
  for (const [name, person] of Object.entries(kept.people ?? {})) {
    people[name] = { ...people[name], ...person };
  }
  return { terminals: {}, oneTimePasswords: [], documents: {}, ...kept, people };
}

/** Some servers decode a form's values and others don't, so both have to read the same. */
function readForm(body: string, headers: Headers): Form | undefined {
  if (headers.get('Content-Type') !== 'application/x-www-form-urlencoded') return undefined;
  const plain = Object.fromEntries(body.split('&').map((pair) => pair.split(/=(.*)/s, 2)));
  const decoded = Object.fromEntries(new URLSearchParams(body));
  return JSON.stringify(plain) === JSON.stringify(decoded) ? decoded : undefined;
}

const types: Readonly<Record<string, string>> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  pdf: 'application/pdf',
};
const typeOf = (name: string) =>
  types[name.split('.').at(-1)?.toLowerCase() ?? ''] ?? 'application/octet-stream';

const pause = (time: number, signal?: AbortSignal | null) =>
  new Promise<void>((resolve, reject) => {
    const timer = setTimeout(resolve, time);
    signal?.addEventListener('abort', () => {
      clearTimeout(timer);
      reject(signal.reason);
    });
  });
