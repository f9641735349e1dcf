export type Permission = 'camera' | 'contacts' | 'location';
/** What a person does with a dialog of the system; "dismiss" is a tap beside it. */
export type Reaction = 'allow' | 'once' | 'refuse' | 'dismiss';

const untouched = () => ({ grant: undefined as 'always' | 'once' | undefined, refusals: 0 });

/** The phone's permissions, as Android's system and Expo's library keep them side by side. */
export function newPermissions() {
  const states = new Map<Permission, ReturnType<typeof untouched>>();
  /** What the library has noted: whom it has asked, and which refusals it takes for final. */
  const asked = new Set<Permission>();
  const blocked = new Set<Permission>();
  /** The dialogs that have been shown. */
  const dialogs: Permission[] = [];
  /** What becomes of the next ones. Without any, the person allows it. */
  const reactions: Reaction[] = [];

  const stateOf = (permission: Permission) => {
    const state = states.get(permission) ?? untouched();
    states.set(permission, state);
    return state;
  };

  function get(permission: Permission) {
    const granted = stateOf(permission).grant !== undefined;
    const status = granted ? 'granted' : asked.has(permission) ? 'denied' : 'undetermined';
    return { status, granted, canAskAgain: status !== 'denied' || !blocked.has(permission) };
  }

  function request(permission: Permission) {
    const state = stateOf(permission);
    asked.add(permission);
    // After the second refusal there is no dialog any more.
    if (!state.grant && state.refusals < 2) {
      dialogs.push(permission);
      const reaction = reactions.shift() ?? 'allow';
      if (reaction === 'refuse') state.refusals++;
      else if (reaction !== 'dismiss') state.grant = reaction === 'once' ? 'once' : 'always';
    }
    // Only after the first refusal does Android want a reason told, and the library takes every other for final.
    if (state.grant || state.refusals === 1) blocked.delete(permission);
    else blocked.add(permission);
    return get(permission);
  }

  return {
    dialogs,
    reactions,
    get,
    request,
    /** What was allowed for one time is over, a while after the app has ended. */
    endOnce() {
      for (const state of states.values()) if (state.grant === 'once') state.grant = undefined;
    },
  };
}
