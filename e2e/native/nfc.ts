import { idle, type Life, nothing } from './life.ts';

type Reply = (error?: string | null, result?: unknown) => void;
type Tag = {
  readonly id: string;
  message: readonly number[];
  /** The exception with which reading and writing end. */
  readonly fails?: string;
};

/** The phone's NFC reader, which is as strict about the order of calls as the native module. */
export function newNfc(life: Life) {
  let isOn = true;
  let isRegistered = false;
  let request: { waiting?: Reply; tag?: Tag } | undefined;
  let tellState: (event: { state: string }) => void = nothing;
  const answer = (reply: Reply, error: string | null = null, result?: unknown) =>
    life.after(() => reply(error, result));

  /** A method that needs a connected tag. */
  const onTag = (reply: Reply, work: (tag: Tag) => unknown) =>
    request?.tag ? answer(reply, null, work(request.tag)) : answer(reply, 'no tech request available');
  /** One that talks to it. */
  const withTag: typeof onTag = (reply, work) =>
    request?.tag?.fails ? answer(reply, request.tag.fails) : onTag(reply, work);

  const module = idle({
    onStateChanged: (listener: typeof tellState) => (tellState = listener),
    isSupported: (_kind: string, reply: Reply) => answer(reply, null, true),
    start: (reply: Reply) => answer(reply),
    isEnabled: (reply: Reply) => answer(reply, null, isOn),
    hasTagEventRegistration: (reply: Reply) => answer(reply, null, isRegistered),
    registerTagEvent(_options: object, reply: Reply) {
      isRegistered = true;
      answer(reply);
    },
    unregisterTagEvent(reply: Reply) {
      isRegistered = false;
      answer(reply);
    },
    requestTechnology(_kinds: string[], _options: object, reply: Reply) {
      if (!isRegistered || request) answer(reply, request ? 'One request at a time' : 'Not registered');
      else request = { waiting: reply };
    },
    cancelTechnologyRequest(reply: Reply) {
      if (request?.waiting) answer(request.waiting, 'cancelled');
      request = undefined;
      answer(reply);
    },
    getTag: (_reads: boolean, reply: Reply) => onTag(reply, ({ id }) => ({ id })),
    getNdefMessage: (reply: Reply) =>
      withTag(reply, ({ message: [header, , , type, ...payload] }) =>
        header ? { ndefMessage: [{ tnf: header & 0b111, type: [type], id: '', payload }] } : {},
      ),
    writeNdefMessage: (bytes: number[], _options: object, reply: Reply) =>
      withTag(reply, (tag) => void (tag.message = Array.from(bytes))),
  });

  return {
    module,
    isWaiting: () => isOn && isRegistered && request?.waiting !== undefined,
    /** Nothing stands for a tag that has no NDEF, such as a bank card. */
    holdUp(tag?: Tag) {
      if (request?.waiting) answer(request.waiting, null, tag ? 'Ndef' : null);
      request = { tag };
    },
    turn(on: boolean) {
      isOn = on;
      for (const state of on ? ['turning_on', 'on'] : ['turning_off', 'off'])
        life.after(() => tellState({ state }));
    },
  };
}

export type Nfc = ReturnType<typeof newNfc>;
