import type { ComponentType } from 'react';
import { AppRegistry, type RootTag } from 'react-native';

import type { Hindrance } from './start';

const phone = { width: 390, height: 844 };

/** A page that is wider than any phone, also than one that is held sideways. */
const isDesktop = () =>
  window === window.top &&
  window.innerWidth > 600 &&
  (window.innerHeight > 600 || window.matchMedia('(pointer: fine)').matches);

/**
 * Shows the app. On a desktop it stands in a frame of a phone's size, since its own sizes are shares of a
 * phone's screen: the frame is this same page once more, so that dialogs and sizes stay inside it.
 */
export function start(name: string, notice: ComponentType<{ why: Hindrance }> = () => null) {
  AppRegistry.registerComponent('notice', () => notice);
  if (isDesktop()) showFrame();
  // Browsers keep their ciphers and locks from such a page, but on localhost.
  else if (!window.isSecureContext) explain('plainHttp', document.getElementById('root'));
  else runInOnlyTab(name);
}

/** Lets one tab at a time have the app: two would write over each other's database. */
function runInOnlyTab(name: string) {
  // Safari shows a page that somebody comes back to as they left it, but without its lock.
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) window.location.reload();
  });
  const notice = document.createElement('div');
  const hold = () => {
    notice.remove();
    run(name, document.getElementById('root'));
    return new Promise<void>(() => {}); // until the page goes
  };
  void navigator.locks.request('wallet', { ifAvailable: true }, (lock) => {
    if (lock) return hold();
    document.getElementById('root')?.replaceChildren(); // a screen reader would say that it loads
    Object.assign(notice.style, { position: 'fixed', inset: '0', display: 'flex' });
    explain('otherTab', document.body.appendChild(notice));
    void navigator.locks.request('wallet', hold);
    return undefined;
  });
}

// The toolkit's types know only the roots of a phone.
const run = (name: string, root: HTMLElement | null, initialProps = {}) =>
  AppRegistry.runApplication(name, { rootTag: root as unknown as RootTag, initialProps });

const explain = (why: Hindrance, root: HTMLElement | null) => run('notice', root, { why });

function showFrame() {
  const frame = document.createElement('iframe');
  frame.title = document.title;
  frame.src = window.location.href;
  frame.allow = 'camera; geolocation; clipboard-write';
  Object.assign(frame.style, {
    width: `${phone.width}px`,
    height: `min(${phone.height}px, calc(100vh - 32px))`,
    border: '0',
    borderRadius: '24px',
    boxShadow: '0 8px 40px rgba(0, 0, 0, 0.35)',
  });
  Object.assign(document.body.style, {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    height: '100vh',
    background: '#E8EEF3',
  });
  document.body.replaceChildren(frame);
}
