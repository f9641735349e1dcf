import { AppNameAndEnviroment } from '@/core/config';
import { printDebugLog } from '@/core/log';
import { writeDate } from '@/core/values/dates';
import { messageOf } from '@/core/values/errors';
import { captureView, type Shown } from '@/device/sharing/capture';
import { maySavePhotos, savePhoto } from '@/device/sharing/photos';
import { sharePicture, shareText } from '@/device/sharing/share';
import { strings } from '@/strings';
import { tell } from '@/widgets/dialogs/alerts';
import { givingWay } from '@/widgets/dialogs/givingWay';

/** The name of a picture: when it was taken. */
export const getDownloadImageName = (): string => `IMG_${writeDate(new Date(), 'YYYYMMDDHHmmss')}.png`;

/** A picture of a view, or nothing. */
const capture = (view: Shown) =>
  captureView(view).catch((error) => printDebugLog(`Capture: ${messageOf(error)}`));

/** Offers a picture of a view to other apps. */
export async function shareScreenshot(view: Shown): Promise<void> {
  const picture = await capture(view);
  if (!picture) return;
  // To think better of it is no failure.
  await givingWay(() => sharePicture(picture, getDownloadImageName(), 'Share file')).catch((error) =>
    printDebugLog(`Sharing: ${messageOf(error)}`),
  );
}

/** Offers a text to other apps. */
export async function shareMessage(message: string, title: string): Promise<void> {
  try {
    if ((await shareText(message, title)) === 'copied') await tell(strings('dummyStrings.msg_copied'));
  } catch (error) {
    printDebugLog(`Sharing: ${messageOf(error)}`);
  }
}

/** Saves a picture of a view among the phone's photos. */
export async function saveImahePhotos(view: Shown): Promise<void> {
  try {
    if (!(await requestWriteStoragePermission())) return;
    const picture = await capture(view);
    if (!picture) return;
    await savePhoto(picture, getDownloadImageName(), AppNameAndEnviroment);
    await tell(strings('globalStrings.lbl_successfully_download'));
  } catch (error) {
    await tell(messageOf(error));
  }
}

async function requestWriteStoragePermission(): Promise<boolean> {
  const isGranted = await maySavePhotos();
  if (!isGranted) {
    await tell(
      'You denied Write external storage permission. So, please allow  to write data in storage for the application',
    );
  }
  return isGranted;
}
