import { Platform } from 'react-native';
import NfcManager, { NfcEvents, NfcTech } from 'react-native-nfc-manager';

import type { Tag } from './nfcTypes';

/** Whether this phone can read tags at all. Only Android phones do. */
export const isNfcSupported = async (): Promise<boolean> =>
  Platform.OS === 'android' && NfcManager.isSupported().catch(() => false);

/** Starts the reader, and tells how its switch stands. Fails if it won't start. */
export async function isNfcOn(): Promise<boolean> {
  await NfcManager.start();
  return NfcManager.isEnabled();
}

const listeners = new Set<(isOn: boolean) => void>();

/** Calls back whenever NFC has been switched. Returns how to stop. */
export function onNfcSwitch(report: (isOn: boolean) => void): () => void {
  // The library has room for one listener, and also tells of the states in between.
  NfcManager.setEventListener(NfcEvents.StateChanged, ({ state }) => {
    if (state === 'on' || state === 'off') for (const listener of listeners) listener(state === 'on');
  });
  listeners.add(report);
  return () => void listeners.delete(report);
}

/** The latest release. A wait begins when it is finished, and is over when another has taken its place. */
let release: Promise<unknown> = Promise.resolve();

/** The next tag, which stays connected until the reader is released. Nothing if that happens first. */
export async function waitForTag(): Promise<Tag | undefined> {
  const before = release;
  const isReleased = () => release !== before;
  try {
    await before;
    // A request that has to register by itself unregisters a second after its release, in the middle of the next.
    if (!isReleased()) await NfcManager.registerTagEvent();
    return isReleased() ? undefined : await connect();
  } catch (failure) {
    // Releasing rejects the request that waits.
    if (isReleased()) return undefined;
    throw failure;
  }
}

async function connect(): Promise<Tag> {
  // A tag of another kind, such as a bank card, ends the request without a technology.
  const id = (await NfcManager.requestTechnology(NfcTech.Ndef)) && (await NfcManager.getTag())?.id;
  if (!id) throw new Error();
  return {
    id,
    async read() {
      const records = (await NfcManager.ndefHandler.getNdefMessage().catch(reword))?.ndefMessage ?? [];
      // Only iPhones give a type as text.
      return records.map(({ tnf, type, payload }) => ({ tnf, type: type as number[], payload }));
    },
    write: (message) => NfcManager.ndefHandler.writeNdefMessage([...message]).catch(reword),
  };
}

/** A failure is shown to the user. The library's begins with the name of a Java class, and often says no more. */
function reword(failure: Error): never {
  throw new Error(failure.message.replace(/^(\w+\.)+\w+Exception(: |$)/, ''));
}

/** Lets go of the tag, or ends the wait for one. */
export function releaseReader() {
  // Both at once: a request that is just on its way then finds no registration, and doesn't stay behind.
  release = Promise.allSettled([NfcManager.cancelTechnologyRequest(), NfcManager.unregisterTagEvent()]);
}
