/*
 * A browser's Back button leaves the page. So the page keeps one entry of its own above the real one: going
 * back from it is the press of the key, and while somebody deals with the presses it is put back.
 */
const listeners: (() => boolean)[] = [];
const ours = 'wallet';

const stand = () => window.history.pushState(ours, '');

function start() {
  if (window.history.state !== ours) stand();
  window.addEventListener('popstate', () => {
    if ([...listeners].reverse().some((pressed) => pressed())) stand();
    else window.history.back();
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
