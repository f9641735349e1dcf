import { setPosition } from '@/core/account/session';
import { storeLanguage } from '@/core/data/storage';
import { printLog } from '@/core/log';
import { messageOf } from '@/core/values/errors';
import { currentPosition } from '@/device/places/location';

/** Notes where the phone is, for the requests that follow. Nobody waits for it. */
export async function recordPosition({ isStored = true } = {}): Promise<void> {
  try {
    const position = await currentPosition();
    setPosition(position);
    if (!isStored) return;
    void storeLanguage('latt', position.latitude);
    void storeLanguage('longt', position.longitude);
  } catch (error) {
    printLog(`Error in getting location = ${messageOf(error)}`);
  }
}
