const handlers: (() => boolean)[] = [];

/** The latest to ask is told first, until one has dealt with it. */
export const tellBackKey = () => [...handlers].reverse().some((pressed) => pressed());

export function onBackKey(pressed: () => boolean) {
  handlers.push(pressed);
  return () => void handlers.splice(handlers.indexOf(pressed), 1);
}

export const leaveApp = () => {};
