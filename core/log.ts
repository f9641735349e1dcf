/*
 * Output for the developer at the screen, and for nobody else: a release build prints nothing.
 * Keys, PINs and passwords never come here, in any build.
 */
const print = (write: (text: string) => void) => (text: string) => {
  if (__DEV__) write(text);
};

export const printLog = print((text) => console.log(text));
export const printInfoLog = print((text) => console.info(text));
export const printDebugLog = print((text) => console.debug(text));
