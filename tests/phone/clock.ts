/*
 * The phone's clock stands still until a test moves it: no test depends on the day it runs on, and two taps are as far
 * apart on a busy machine as on an idle one. Timers are real.
 */

const timers = new Set<Parameters<typeof clearTimeout>[0]>();
const { setTimeout: start } = globalThis;
globalThis.setTimeout = ((...words: Parameters<typeof start>) => {
  const timer = start(...words);
  timers.add(timer);
  return timer;
}) as typeof start;

export function setClock() {
  jest.useFakeTimers({
    now: new Date('2026-06-17T12:00'),
    doNotFake: [
      'nextTick',
      'queueMicrotask',
      'setImmediate',
      'clearImmediate',
      'setTimeout',
      'clearTimeout',
      'setInterval',
      'clearInterval',
      'requestAnimationFrame',
      'cancelAnimationFrame',
    ],
  });
}

/** What the app has put off, an alert or another try at a save, would reach into the next test or keep jest open. */
export function dropTimers() {
  jest.useRealTimers();
  for (const timer of timers) clearTimeout(timer);
  timers.clear();
}
