import { buildValue, conditionForQuorelDeployment } from './config';
import { printDebugLog } from './log';
import { retrieveDataInAsyncStorage, storeDataInAsyncStorage } from '@/core/data/storage';
import * as phone from '@/device/connection/push';
import { keyValue } from '@/device/storage/keyValue';

const FCM_TOKEN = 'fcmToken';
const ONE_SIGNAL_TOKEN = 'OneSignalToken';
const defaultChannel = '4545';

/** Where the platform's pushes reach this phone, to be sent as `RefreshedToken`; empty while nothing does. */
export const pushToken = async (): Promise<string> =>
  (await retrieveDataInAsyncStorage(conditionForQuorelDeployment() ? ONE_SIGNAL_TOKEN : FCM_TOKEN)) ?? '';

export async function createDefaultChannel(): Promise<void> {
  const isCreated = await phone.createChannel(defaultChannel, 'Default channel', 'A default channel');
  printDebugLog(`Notification channel created: ${isCreated}`);
}

/** Connects the Quorel editions to their push service. A build without an account there starts without. */
export function startOneSignal(): (() => void) | undefined {
  const appId = buildValue('ONE_SIGNAL_APP_ID');
  if (!appId) return undefined;
  return phone.startOneSignal(
    appId,
    (id) => void keepOneSignalToken(id),
    (event) => printDebugLog(JSON.stringify(event)),
  );
}

/** The platform goes on knowing a phone by the first name that it had at the push service. */
export async function keepOneSignalToken(id?: string | null): Promise<void> {
  try {
    if (id && !(await keyValue.getItem(ONE_SIGNAL_TOKEN))) await keyValue.setItem(ONE_SIGNAL_TOKEN, id);
  } catch (error) {
    printDebugLog(`Error: ${String(error)}`);
  }
}

type Registered = (token: string) => void;
type Notified = (notice: phone.Notice) => void;

const keepToken = (token: string) => void storeDataInAsyncStorage(FCM_TOKEN, token);
const showOn = (channel: string) => (notice: phone.Notice) => void phone.notify(notice, channel);
let stopListening = () => {};

/** The push facility of the phone itself. Until something calls `configure`, the phone has no token there. */
export const PushNotificationSetup = {
  requestUserPermission: phone.requestPermission,
  /** A build without an account at the phone's maker gets no token, and goes on without. */
  onGetFCMToken: () => phone.deviceToken().then(keepToken, (error) => printDebugLog(String(error))),
  async configure() {
    PushNotificationSetup.setCallbacks(keepToken, () => {});
    await PushNotificationSetup.requestUserPermission();
    await PushNotificationSetup.onGetFCMToken();
  },
  setCallbacks(registered: Registered, notified: Notified) {
    stopListening();
    stopListening = phone.listen(registered, notified);
  },
  /** Shows a push that arrives while the app is open like any other notification. */
  onNotification: showOn(defaultChannel),
};

/** The same facility with a channel of its own, and a sample notification to try it. */
export const NotificationHandler = {
  configure(registered: Registered) {
    const keepAndTell = (token: string) => {
      keepToken(token);
      registered(token);
    };
    PushNotificationSetup.setCallbacks(keepAndTell, showOn('12131'));
  },
  showSample: () => phone.notify({ title: 'Notification', text: 'Did it arrive?' }, '1212', ['Yes', 'No']),
};
