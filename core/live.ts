import { useSyncExternalStore } from 'react';

/** A value that lives outside the component tree, and that components follow. */
export function liveValue<Value>(initial: Value) {
  let value = initial;
  const followers = new Set<() => void>();
  const get = () => value;
  const follow = (follower: () => void) => {
    followers.add(follower);
    return () => void followers.delete(follower);
  };
  return {
    get,
    set(next: Value) {
      value = next;
      for (const follower of followers) follower();
    },
    use: () => useSyncExternalStore(follow, get),
  };
}
