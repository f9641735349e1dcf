import { useEffect, useEffectEvent } from 'react';

import { checkRecord } from './tagRecord';
import { isNfcOn, isNfcSupported, onNfcSwitch, releaseReader, waitForTag } from '@/device/scanning/nfc';
import type { Tag } from '@/device/scanning/nfcTypes';
import { strings, type TextKey } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';

/** Why no tag was dealt with. Of all but the first the user has been told. */
type Trouble = 'screenLeft' | 'noReader' | 'switchedOff' | 'tagFailed';
type Failure = { trouble: Trouble; message?: string };
type Tapped<Result> = Failure | { trouble?: undefined; result: Result };

interface TagSession {
  /** Waits for a tag, which stays connected during the work. The reader is released on every way out. */
  withTag: <Result>(work: (tag: Tag) => Promise<Result>) => Promise<Tapped<Result>>;
  /** Waits silently until NFC is on, or the screen has been left. */
  switchedOn: () => Promise<void>;
}

/** Runs a flow with the reader, once, when its component appears. When that goes, the waiting ends without a word. */
export function useTagSession(offText: TextKey, flow: (session: TagSession) => Promise<unknown>) {
  const begin = useEffectEvent(flow);
  useEffect(() => {
    const { close, ...session } = openSession(offText);
    void begin(session);
    return close;
  }, [offText]);
}

/** The work of a screen that only reads. */
export const readTag = async ({ id, read }: Tag) => ({
  serialNumber: id,
  record: checkRecord(id, await read()),
});

export const warnOf = (text: TextKey) => tell(strings(text), 'warning');

const textOf = (failure: unknown) =>
  (failure instanceof Error && failure.message) || strings('globalStrings.msg_global_something_went_wrong');

function openSession(offText: TextKey) {
  const switchedOff: Failure = { trouble: 'switchedOff', message: strings(offText) };
  let isOver = false;
  /** Ends what the session is busy with. */
  let stop: (() => void) | undefined;

  /** Only once, for by a second time the reader may be another screen's. */
  function letGo() {
    const now = stop;
    stop = undefined;
    now?.();
  }

  async function checkReader(): Promise<Failure | undefined> {
    if (!(await isNfcSupported()))
      return { trouble: 'noReader', message: strings('globalStrings.msg_nfc_not_supported_in_device') };
    return isNfcOn().then(
      (isOn) => (isOn ? undefined : switchedOff),
      (failure: unknown) => ({ trouble: 'noReader', message: textOf(failure) }),
    );
  }

  async function hold<Result>(work: (tag: Tag) => Promise<Result>): Promise<Tapped<Result>> {
    if (isOver) return { trouble: 'screenLeft' };
    stop = releaseReader;
    const stopListening = onNfcSwitch((isOn) => isOn || letGo());
    try {
      const tag = await waitForTag().finally(stopListening);
      return tag ? { result: await work(tag) } : switchedOff;
    } catch (failure) {
      return { trouble: 'tagFailed', message: textOf(failure) };
    } finally {
      letGo();
    }
  }

  async function withTag<Result>(work: (tag: Tag) => Promise<Result>): Promise<Tapped<Result>> {
    const tapped = (await checkReader()) ?? (await hold(work));
    if (isOver) return { trouble: 'screenLeft' };
    if (tapped.trouble && tapped.message) await tell(tapped.message, 'warning');
    return tapped;
  }

  async function switchedOn() {
    if (isOver) return;
    const switched = new Promise<void>((resolve) => (stop = resolve));
    const stopListening = onNfcSwitch((isOn) => isOn && letGo());
    // It may have been switched on under the alert.
    if ((await checkReader()) !== switchedOff) letGo();
    await switched.finally(stopListening);
  }

  function close() {
    isOver = true;
    letGo();
  }

  return { withTag, switchedOn, close };
}
