import { useEffect, useEffectEvent, useState } from 'react';

import { ask, type Lookup, type Road } from './lookups';
import { CurrentUserPhone } from '@/core/account/session';
import { isAccepted, type Reply } from '@/core/wire/replies';
import type { TextKey } from '@/strings';
import { lookUp } from '@/widgets/useOperation';

/** How the user is told of a lookup that failed. None closes the screen, unless the session has ended. */
const tellings = {
  silent: { refusal: 'return' },
  text: { refusal: 'text' },
  /** The text, also of an expired session. */
  textOnly: { refusal: 'text', expiry: 'refusal' },
  warning: { refusal: 'warning' },
  /** A warning, also of an expired session. */
  warningOnly: { refusal: 'warning', expiry: 'refusal' },
  /** A warning, and on the plain road too the codes that end a session lead to the login. */
  login: { refusal: 'warning' },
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

/** A screen's rules, and the lists that it has been given: paging to and fro asks for none of them again. */
export function useLookups(rules: LookupRules = {}) {
  const [results, setResults] = useState<Readonly<Record<string, unknown>>>({});
  return {
    ...rules,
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

  const send = useEffectEvent(() => lookup && ask(lookup, lookups.road));
  const receive = useEffectEvent((reply: Reply) => {
    if (!lookup) return;
    if (isAccepted(reply)) return lookups.keep(lookup, lookup.read(reply));
    setFailed(key);
    void tellOf(reply, lookups.except?.[lookup.method] ?? lookups.failure ?? 'warning');
  });
  useEffect(() => {
    let isWanted = true;
    if (awaited) void send()?.then((reply) => isWanted && receive(reply));
    return () => void (isWanted = false);
  }, [awaited]);

  return { result, isLoading: awaited !== undefined, hasFailed, retry: () => setFailed(undefined) };
}

const tellOf = (reply: Reply, telling: Telling) =>
  lookUp(async () => (telling === 'login' ? { ...reply, user: CurrentUserPhone } : reply), tellings[telling]);
