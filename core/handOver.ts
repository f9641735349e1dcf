import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsCovered } from './navigation';

/*
 * Navigation state can be logged and stored, so it holds neither a secret nor a function. A route's parameter holds
 * an empty ticket in their place, and what the ticket stands for stays in memory as long as some screen has it.
 */

declare const content: unique symbol;

/** The ticket for a value. */
export interface Concealed<Value> {
  readonly [content]: Value;
}

const kept = new WeakMap<object, unknown>();

/** Hands a secret on to the next screen: `open('Redeem', { voucher: conceal(code) })`. */
export function conceal<Value>(value: Value): Concealed<Value> {
  const ticket = {} as Concealed<Value>;
  kept.set(ticket, value);
  return ticket;
}

export const reveal = <Value>(ticket: Concealed<Value>) => kept.get(ticket) as Value;

/** The way back to a screen that waits for a result. Without a result it is only a signal. */
export type ReturnData<Result = void> = Concealed<(result: Result) => void>;

/** Hands a result back to the opener. It closes nothing. */
export const handBack = <Result = void>(to: ReturnData<Result>, ...[result]: Given<Result>) =>
  reveal(to)(result as Result);

type Given<Result> = [Result] extends [void] ? [] : [result: Result];

/**
 * Waits for a result of the screens that this one opens: `open('Plans', { returnData })`. They may pass the way back
 * on. The latest result arrives once, when this screen shows again.
 */
export function useReturnData<Result = void>(receive: (result: Result) => unknown): ReturnData<Result> {
  const isCovered = useIsCovered();
  const [latest, setLatest] = useState<{ result: Result }>();
  const [returnData] = useState(() => conceal((result: Result) => setLatest({ result })));
  const delivered = useRef(latest);
  const deliver = useEffectEvent(receive);
  useEffect(() => {
    if (isCovered || !latest || latest === delivered.current) return;
    delivered.current = latest;
    deliver(latest.result);
  }, [isCovered, latest]);
  return returnData;
}
