/** A phone shows the registered app by itself. */
export const start = (_name: string) => {};
