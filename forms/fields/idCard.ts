import { readsIdCards } from '@/core/config';
import { SetDOB, SetFatherName, SetIDNumber, SetMotherName, SetName, store } from '@/core/data/store';
import { accessType, AccessTypeEnum } from '@/core/enums';
import { OCRReader } from '@/device/scanning/ocr';

const ID_CARD_KEY = '21';

/** Whether a gallery picture for this field is read as a national ID card. */
export const takesIdCard = (fieldKey: string): boolean =>
  fieldKey === ID_CARD_KEY && accessType() === AccessTypeEnum.subscriber && readsIdCards();

/** What is printed on a card, and where its value stands: after the colon, or in the next line. */
const captions = [
  { caption: 'নাম', set: SetName },
  { caption: 'পিতা', set: SetFatherName, isBelow: true },
  { caption: 'মাতা', set: SetMotherName },
  { caption: 'ID NO', set: SetIDNumber },
  { caption: 'Date of Birth', set: SetDOB },
];

/** The picture of the card that counts. Another one may still be read. */
let current: string | undefined;

/** Reads a card into the store, where the sign-up finds its values. Resolves when its file is no longer needed. */
export function readIdCard(uri: string): Promise<void> {
  current = uri;
  return OCRReader.runTextRecog(uri, (text) => {
    if (current !== uri) return;
    const lines = text.split('\n');
    for (const [index, line] of lines.entries()) {
      for (const { caption, set, isBelow } of captions) {
        const value = isBelow ? lines[index + 1] : line.split(`${caption}:`)[1];
        if (line.includes(caption)) store.dispatch(set(value ?? ''));
      }
    }
  });
}

/** Whoever signs up next on this phone is somebody else. */
export function forgetIdCard() {
  current = undefined;
  for (const { set } of captions) store.dispatch(set(''));
}
