import { AppRegistry, type RootTag } from 'react-native';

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
export function start(name: string) {
  if (isDesktop()) showFrame();
  else onlyTab(() => AppRegistry.runApplication(name, { rootTag: pageRoot(), initialProps: {} }));
}

// The app's texts are not there yet, and nobody knows the reader's language.
const isElsewhere =
  'The wallet is open in another tab. Close it there to go on here. — ' +
  'Le portefeuille est ouvert dans un autre onglet. Fermez-le pour continuer ici.';

/** Lets one tab at a time have the app: two would write over each other's database. */
function onlyTab(run: () => void) {
  const root = document.getElementById('root');
  const hold = () => {
    root?.replaceChildren();
    run();
    return new Promise<void>(() => {}); // until the page goes
  };
  void navigator.locks.request('wallet', { ifAvailable: true }, (lock) => {
    if (lock) return hold();
    root?.replaceChildren(isElsewhere);
    void navigator.locks.request('wallet', hold);
    return undefined;
  });
}

// The toolkit's types know only the roots of a phone.
const pageRoot = () => document.getElementById('root') as unknown as RootTag;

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
