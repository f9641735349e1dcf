/** Keeps Enter and the space bar from whatever has the focus, and returns how to stop. A phone lets no script do that. */
export const holdKeys = (): (() => void) => () => {};
