/*
 * A browser's Back button leaves the page. So the page keeps some entries of its own above the real one: going back
 * from one is a press of the key. Safari and Firefox pass over what a page adds by itself, and leave all the same. So
 * the user's touches add them, enough for several presses in a row.
 */
const listeners: (() => boolean)[] = [];
const STOCK = 8;

/** How many entries the page stands above the real one. Each knows its own place. */
let height = 0;
const heightOf = (state: unknown) => (typeof state === 'number' ? state : 0);

function riseTo(wanted: number) {
  while (height < wanted) window.history.pushState(++height, '');
}

function start() {
  height = heightOf(window.history.state);
  // Not at any key: the Alt of Alt+Left is no touch to Chrome, which would then leave the page too.
  for (const touch of ['click', 'keypress']) window.addEventListener(touch, () => riseTo(STOCK), true);
  window.addEventListener('popstate', ({ state }) => {
    const before = height;
    height = heightOf(state);
    if (height >= before) return; // the Forward button
    if (![...listeners].reverse().some((pressed) => pressed())) window.history.go(-height || -1);
    else if (height === 0) riseTo(1); // the next touch adds the others
  });
}

let started = false;

export function onBackKey(pressed: () => boolean): () => void {
  if (!started) start();
  started = true;
  listeners.push(pressed);
  return () => void listeners.splice(listeners.indexOf(pressed), 1);
}

export const leaveApp = () => window.close();
