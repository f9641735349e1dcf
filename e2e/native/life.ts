import { setInterval, setTimeout } from 'node:timers';

/** One run of the app, from its start until it is killed. After that, nothing calls into it any more. */
export function newLife() {
  const timers = new Map<number, NodeJS.Timeout>();
  const closers: (() => void)[] = [];
  let isOver = false;

  const timer =
    (start: (run: Callback, delay?: number) => NodeJS.Timeout) => (run: Callback, delay?: number) => {
      const id = timers.size + 1;
      if (!isOver) timers.set(id, start(run, delay));
      return id;
    };
  const after = timer(setTimeout);

  return {
    after,
    every: timer(setInterval),
    cancel: (id: number) => clearTimeout(timers.get(id)),
    /** What comes from another thread of the phone, and so never at once. */
    later: <Result>(work: () => Result) => new Promise<void>((resolve) => after(resolve)).then(work),
    atEnd: (close: () => void) => void closers.push(close),
    end() {
      isOver = true;
      timers.forEach((running) => clearTimeout(running));
      for (const close of closers.splice(0)) close();
    },
  };
}

type Callback = () => void;
export type Life = ReturnType<typeof newLife>;

export const nothing = () => {};

/** A module whose other methods do nothing. */
export const idle = (known: object = {}, other: (...words: unknown[]) => unknown = nothing) =>
  new Proxy(known, {
    get: (members, key) =>
      key in members || typeof key !== 'string' || key === 'then' ? Reflect.get(members, key) : other,
  });

export const constants = (values: object, methods?: object) =>
  idle({ ...values, ...methods, getConstants: () => values });

/** Every animation has ended by the next frame. */
export const animations = ({ after }: Life) =>
  idle({
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode: (_id: number, _node: number, _how: object, ended: (how: object) => void) =>
      after(() => ended({ finished: true }), 16),
  });
