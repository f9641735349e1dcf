import { URL, URLSearchParams } from 'node:url';

import type { Build } from '../builds/build';
import { open, seal } from '../core/wire/cipher.ts';
import { base64ToBytes } from '../core/wire/encoding.ts';
import * as allFeatures from './features.ts';
import { hintsFor } from './hints.ts';
import { type Keys, makeKeys } from './keys.ts';
import { answerLine, greeting, keyTable } from './keyService.ts';
import {
  judge,
  must,
  remembered,
  rowOf,
  type Feature,
  type Operation,
  type Reply,
  type State,
  type World,
} from './operation.ts';
import { journal, total } from './world/ledger.ts';
import { findPerson, samplePeople } from './world/people.ts';
import { serveReader } from './world/tags.ts';

const features: Readonly<Record<string, Feature>> = { ...allFeatures };

// Every operation is a row of one of these tables; adding that row is all it takes.
const openOperations = tableOf((feature) => feature.open);
const activated = tableOf((feature) => feature.activated);
export const signedIn = tableOf((feature) => feature.signedIn);
const keyOperations = new Map(Object.entries(keyTable));
const outside = tableOf((feature) => feature.providers);

function tableOf<Row>(part: (feature: Feature) => Readonly<Record<string, Row>> | undefined) {
  const table = new Map<string, Row>();
  for (const [name, row] of Object.values(features).flatMap((one) => Object.entries(part(one) ?? {}))) {
    if (table.has(name)) throw new Error(`Two features answer ${name}.`);
    table.set(name, row);
  }
  return table;
}

/** The names by which `next` knows the operations of all roads. */
export const operationNames = new Set([
  ...[openOperations, activated, signedIn, keyOperations].flatMap((table) => [...table.keys()]),
  ...[...outside.keys()].map((address) => address.split(' ').at(-1)),
]);

/** What happens to the next request of an operation. */
export type NextAnswer = {
  /** Answers with this code, and does nothing of what was asked. */
  readonly code?: string;
  readonly description?: string;
  /** Does what was asked, and answers with these members in place of its own. */
  readonly members?: Reply;
  /** Leaves the answer unsealed. */
  readonly plain?: boolean;
  /** Does what was asked, and answers after so many milliseconds, or when a test lets it. */
  readonly late?: number | Promise<void>;
  /** Does what was asked, but the answer gets lost. */
  readonly lost?: boolean;
  /** Does what was asked, and answers with this text instead. */
  readonly unreadable?: string;
  readonly status?: number;
};

type Options = {
  /** Told of refusals. */
  readonly says?: (line: string) => void;
  /** Told of messages to phones. */
  readonly onSms?: World['sendSms'];
  /** What `memory` gave earlier. */
  readonly memory?: string;
  /** Those that the builds of its phones were made for. */
  readonly keys?: Keys;
};

let spareKeys: Keys | undefined;

export type Platform = ReturnType<typeof createPlatform>;

/** A whole platform in this process. */
export function createPlatform({
  says,
  onSms,
  memory = '{}',
  keys = (spareKeys ??= makeKeys()),
}: Options = {}) {
  const messages: { phone: string; text: string }[] = [];
  const world: World = {
    ...recall(memory),
    sendSms(phone, text) {
      messages.push({ phone, text });
      onSms?.(phone, text);
    },
  };
  addSamples(world, keys);
  const received: Reply[] = [];
  const nextAnswers = new Map<string, NextAnswer>();
  const seen = new Set<string>();

  /** A phone repeats a request by itself when the connection breaks. What became of the first one stays its secret. */
  function isRepeated(sender: unknown, number: unknown): boolean {
    const key = JSON.stringify([sender, number]);
    const isKnown = seen.has(key);
    seen.add(key);
    return isKnown;
  }

  /** The reply to a request, and what is to become of it on its way. */
  function perform(request: Reply, work: (method: string) => Reply | void): Performed {
    const method = String(request.MethodName);
    received.push(request);
    const next = nextAnswers.get(method);
    nextAnswers.delete(method);
    const reply = next?.code
      ? { ResponseCode: next.code, ResponseDescription: next.description ?? `Answer ${next.code}` }
      : judge(() => ({ ...work(method), ...next?.members }), request.RequestLanguage);
    if (reply.ResponseCode !== '000') {
      says?.(`${method}: ${String(reply.ResponseCode)} ${String(reply.ResponseDescription)}`);
    }
    return { reply, next };
  }

  function secure({ ActivationCode = '', Data = '' }: Form): Answer {
    const terminal = world.terminals[ActivationCode];
    const me = findPerson(world, terminal?.phone);
    if (!terminal?.keys || !me) return { body: { Data: judge(() => must(false, 'notActivated')) } };
    const text = open(Data, ...terminal.keys);
    if (text === undefined) return { body: { Data: judge(() => must(false, 'notSealed')) } };

    const request: Reply = JSON.parse(text);
    if (isRepeated(ActivationCode, request.RequestUniqueID)) return conflict;
    const { reply, next } = perform(request, (method) => {
      const isLoggedIn = terminal.session !== '' && request.SessionID === terminal.session;
      must(isLoggedIn || !signedIn.has(method), 'notLoggedIn');
      return run(signedIn.get(method) ?? activated.get(method), request, { me, terminal, world });
    });
    return {
      body: { Data: next?.plain ? reply : seal(JSON.stringify(reply), ...terminal.keys, Data) },
      next,
    };
  }

  function register({ Data = '' }: Form): Answer {
    const request: Reply = JSON.parse(Data);
    const { reply, next } = perform(request, (method) => run(openOperations.get(method), request, { world }));
    return { body: { Data: JSON.stringify(reply) }, next };
  }

  function provide(address: string, { type = '', context = '', data = '' }: Form): Answer {
    const request: Reply = JSON.parse(data);
    // What names no subscriber only looks something up.
    const subscriber = request.MobileNumber ?? request.ANI;
    if (subscriber && isRepeated([context, subscriber], request.OperatorRequestID)) return conflict;
    const { reply, next } = perform({ ...request, MethodName: type }, () =>
      run(outside.get(`${address} ${context} ${type}`), request, { world }),
    );
    return { body: reply, next };
  }

  const keyService = {
    /** The line with which the service greets. */
    hello: (): string => JSON.stringify(greeting(keys.service)),
    answer: (line: string): string =>
      answerLine(
        line,
        keys.service,
        (request) => perform(request, (method) => run(keyOperations.get(method), request, { world })).reply,
      ),
  };

  function document(address: string): Response {
    const content = rowOf(world.documents, decodeURIComponent(address));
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
    if (pathname === '/simulated-tags')
      return new Response(JSON.stringify(serveReader(world, JSON.parse(body || '{}'))));

    const form = readForm(body, new Headers(init.headers));
    if (!form)
      return new Response('This is no form, or one that reads differently once decoded.', { status: 400 });
    const { body: reply, next } = roads.get(pathname)?.(form) ?? provide(pathname, form);
    if (next?.late) await (typeof next.late === 'number' ? pause(next.late, init.signal) : next.late);
    if (next?.lost) throw new Error('An answer is lost, as was asked for.');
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
    /** For what a feature has `remembered`. */
    world,
    /** The requests for an operation that have arrived, refused ones too, oldest first. */
    received: (operation: string) => received.filter(({ MethodName }) => MethodName === operation),
    /** The messages that a phone or an e-mail address was sent, oldest first. */
    messagesTo: (phone: string) => messages.filter((sent) => sent.phone === phone).map(({ text }) => text),
    /** The entries of a wallet, oldest first. */
    journalOf: ({ phone }: { phone: string }) => journal(world).filter(({ wallet }) => wallet === phone),
    total: () => total(world),
    hints: (build: Build) => hintsFor(build, world, Object.values(features)),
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

const conflict: Answer = { body: {}, next: { status: 409 } };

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
  for (const name of kept.departed ?? []) delete people[name];
  for (const [name, person] of Object.entries(kept.people ?? {})) {
    people[name] = { ...people[name], ...person };
  }
  return { departed: [], terminals: {}, oneTimePasswords: [], documents: {}, kept: {}, ...kept, people };
}

const sampled = remembered('sampled', (): string[] => []);

function addSamples(world: World, keys: Keys) {
  for (const [name, feature] of Object.entries(features)) {
    if (!feature.addSamples || sampled(world).includes(name)) continue;
    feature.addSamples(world, keys);
    sampled(world).push(name);
  }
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
