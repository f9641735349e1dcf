import { useEffect, useEffectEvent, useState } from 'react';

import { ask, type Lookup, type Road } from './lookups';
import { CurrentUserPhone } from '@/core/account/session';
import { isAccepted, type Reply } from '@/core/wire/replies';
import type { TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { lookUp } from '@/widgets/platform';
import { warn } from '@/widgets/verdict';

/** How the user is told of a lookup that failed. None closes the screen, unless the session has ended. */
const tellings = {
  silent: {},
  /** The description, also of an expired session. */
  textOnly: { say: (reply: Reply) => tell(reply.ResponseDescription), expiry: 'refusal' },
  warning: { say: warn },
  /** A warning, also of an expired session. */
  warningOnly: { say: warn, expiry: 'refusal' },
  /** A warning, and on the plain road too the codes that end a session lead to the login. */
  login: { say: warn },
} as const;
type Telling = keyof typeof tellings;

/** How a screen looks things up. */
export interface LookupRules {
  road?: Road;
  failure?: Telling;
  /** The operations whose failure is told otherwise. */
  except?: { readonly [method: string]: Telling };
  /** Whose categories a "CategoryID" field offers. Without it, the field offers its own options. */
  userTypeID?: string;
  countryLabel?: TextKey;
  stateLabel?: TextKey;
}

export type Lookups = ReturnType<typeof useLookups>;

type Results = Readonly<Record<string, unknown>>;

/**
 * A screen's rules, and the lists that it has been given: paging to and fro asks for none of them again. It may start
 * with those of the screen that opened it.
 */
export function useLookups(rules: LookupRules = {}, opener?: { results: Results }) {
  const [results, setResults] = useState(opener?.results ?? {});
  const [unread] = useState(() => new Set<string>());
  return {
    ...rules,
    results,
    report: ({ method }: Lookup<unknown>, reply: Reply) =>
      void tellOf(reply, rules.except?.[method] ?? rules.failure ?? 'warning', unread),
    known: <Result>(lookup: Lookup<Result>) => results[keyOf(lookup)] as Result | undefined,
    keep: <Result>(lookup: Lookup<Result>, result: Result) =>
      setResults((others) => ({ [keyOf(lookup)]: result, ...others })),
  };
}

const keyOf = ({ method, members }: Lookup<unknown>) => JSON.stringify([method, members]);

/** Asks for something in the background, for as long as it is wanted: a reply that comes later than that is dropped. */
export function useLookup<Result>(lookups: Lookups, lookup: Lookup<Result> | undefined) {
  const [failed, setFailed] = useState<string>();
  const key = lookup && keyOf(lookup);
  if (failed !== undefined && failed !== key) setFailed(undefined);
  const result = lookup && lookups.known(lookup);
  const hasFailed = result === undefined && failed !== undefined;
  const awaited = result === undefined && !hasFailed ? key : undefined;

  // A reply that ends the registration has wiped the keys, so it leads to the login even when nobody wants it any more.
  const send = useEffectEvent(() => lookup && lookUp(() => ask(lookup, lookups.road), { expiry: 'refusal' }));
  const receive = useEffectEvent((reply: Reply) => {
    if (!lookup) return;
    if (isAccepted(reply)) return lookups.keep(lookup, lookup.read(reply));
    setFailed(key);
    lookups.report(lookup, reply);
  });
  useEffect(() => {
    let isWanted = true;
    if (awaited) void send()?.then((reply) => reply && isWanted && receive(reply));
    return () => void (isWanted = false);
  }, [awaited]);

  return { result, isLoading: awaited !== undefined, hasFailed, retry: () => setFailed(undefined) };
}

/** For a `Select` or a screen that needs all of these lists: asks again for those that have failed, if any has. */
export function retryOf(...lists: readonly { hasFailed: boolean; retry: () => void }[]) {
  const failed = lists.filter(({ hasFailed }) => hasFailed);
  return failed.length > 0 ? () => failed.forEach(({ retry }) => retry()) : undefined;
}

/** The lists of a page fail together when the network does, and one alert says it for all of them. */
async function tellOf(reply: Reply, telling: Telling, unread: Set<string>) {
  const { say, expiry }: { say?: typeof warn; expiry?: 'refusal' } = tellings[telling];
  const judged = telling === 'login' ? { ...reply, user: CurrentUserPhone } : reply;
  const refused = await lookUp(async () => judged, { expiry });
  if (!refused || !say || unread.has(refused.ResponseCode)) return;
  unread.add(refused.ResponseCode);
  await say(refused);
  unread.delete(refused.ResponseCode);
}
