import { addTag, holdUp, lookAtTags, onChange, reader, setCondition } from './reader';
import { GetCurrentStageForNFCEnum } from '@/core/enums';
import type { SandboxTag } from '@/sandbox/world/tags';

/* The simulated reader for a person: a tray under the app, there while a screen waits for a tag or NFC is off. */

export { isNfcOn, isNfcSupported, onNfcSwitch, releaseReader, waitForTag } from './reader';

function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: object,
  ...children: (Node | string)[]
) {
  const made = document.createElement(name);
  Object.assign(made, properties);
  made.append(...children);
  return made;
}

const nfcSwitch = element('input', {
  type: 'checkbox',
  role: 'switch',
  onchange: () => setCondition(nfcSwitch.checked ? 'on' : 'off'),
});
const takeAwayEarly = element('input', { type: 'checkbox' });
const shelf = element('section', {});
const tray = element(
  'aside',
  { id: 'simulated-reader', ariaLabel: 'Simulated NFC reader' },
  element(
    'header',
    {},
    element('label', {}, nfcSwitch, 'NFC'),
    element('label', {}, takeAwayEarly, 'Take away early'),
    element('button', { onclick: addTag }, 'New tag'),
  ),
  shelf,
);

function tagButton(tag: SandboxTag) {
  function onclick() {
    void holdUp(tag.id, { isTakenAwayEarly: takeAwayEarly.checked });
    takeAwayEarly.checked = false;
  }
  return element('button', { onclick }, element('b', {}, tag.id), describe(tag));
}

function describe({ stage, owner, message, isLocked, isCopy }: SandboxTag) {
  const [stageName] = Object.entries(GetCurrentStageForNFCEnum).find(([, id]) => id === stage) ?? [];
  const facts = [stageName, owner, message.length === 0 && 'blank', isLocked && 'locked', isCopy && 'copied'];
  return facts.filter(Boolean).join(', ');
}

onChange((before) => {
  const { waiting, condition, tags } = reader;
  if (waiting && !before.waiting) void lookAtTags();
  // A button that is drawn anew between the press and the release gets no click.
  if (JSON.stringify(tags) !== JSON.stringify(before.tags)) shelf.replaceChildren(...tags.map(tagButton));
  nfcSwitch.checked = condition === 'on';
  shelf.hidden = !waiting;
  if (!waiting && condition === 'on') tray.remove();
  else if (!tray.isConnected) document.body.append(tray);
});

// Before the network is cut, and whenever the other phone may have changed a tag.
void lookAtTags();
window.addEventListener('focus', () => void lookAtTags());

// The app makes room for the tray, so none of its buttons is covered.
const looks = `
  body:has(#simulated-reader) { display: flex; flex-direction: column; }
  body:has(#simulated-reader) #root { min-height: 0; }
  #simulated-reader {
    display: flex; flex: none; flex-direction: column; max-height: 42%;
    font: 12px system-ui, sans-serif; color: #fff; background: #263238;
    header { display: flex; align-items: center; justify-content: space-between; padding: 6px 8px; }
    label { display: flex; align-items: center; gap: 4px; min-height: 28px; }
    section:not([hidden]) { display: grid; grid-template-columns: 1fr 1fr; gap: 4px; padding: 0 8px 8px; overflow-y: auto; }
    button { padding: 5px 8px; border: 0; border-radius: 4px; font: inherit; text-align: left; color: inherit; background: #455a64; cursor: pointer; }
    button:hover { background: #546e7a; }
    b { display: block; font-family: monospace; }
  }`;
document.head.append(element('style', {}, looks));
