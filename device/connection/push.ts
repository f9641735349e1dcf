import {
  addNotificationReceivedListener,
  addPushTokenListener,
  AndroidImportance,
  getDevicePushTokenAsync,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setNotificationCategoryAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { LogLevel, OneSignal, type PushSubscriptionChangedState } from 'react-native-onesignal';

export interface Notice {
  title: string;
  text: string;
}

/** Makes a kind of notification that the phone's settings list. False where the phone knows no such kinds. */
export const createChannel = async (id: string, name: string, description: string): Promise<boolean> =>
  (await setNotificationChannelAsync(id, {
    name,
    description,
    importance: AndroidImportance.DEFAULT,
    enableVibrate: true,
  })) !== null;

/** Shows a notification of the app itself. Of its answers, the first one opens the app. */
export async function notify({ title, text }: Notice, channelId: string, answers: string[] = []) {
  const actions = answers.map((answer, index) => ({
    identifier: answer,
    buttonTitle: answer,
    options: { opensAppToForeground: index === 0 },
  }));
  await setNotificationCategoryAsync(channelId, actions);
  await scheduleNotificationAsync({
    content: { title, body: text, categoryIdentifier: channelId },
    trigger: { channelId },
  });
}

export async function requestPermission(): Promise<void> {
  await requestPermissionsAsync();
}

/** The address that the phone's maker gives this phone for pushes. Rejects when it gives none. */
export const deviceToken = async (): Promise<string> => String((await getDevicePushTokenAsync()).data);

/** Reports new addresses, and the pushes that arrive while the app is open. Returns how to stop. */
export function listen(registered: (token: string) => void, notified: (notice: Notice) => void): () => void {
  const subscriptions = [
    addPushTokenListener(({ data }) => registered(String(data))),
    addNotificationReceivedListener(({ request: { content, trigger } }) => {
      const isPush = trigger && 'type' in trigger && trigger.type === 'push';
      if (isPush) notified({ title: content.title ?? '', text: content.body ?? '' });
    }),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

/**
 * Connects the phone to OneSignal, which shows by itself what it sends. Reports the phone's name there, as soon
 * as it has one, and each event. Returns how to stop the reports.
 */
export function startOneSignal(
  appId: string,
  identified: (id?: string | null) => void,
  report: (event: object) => void,
): () => void {
  const { Debug, Location, Notifications, User } = OneSignal;
  const subscribed = ({ current }: PushSubscriptionChangedState) => identified(current.id);

  // What arrives may name sums and codes, so only a developer's phone writes it down.
  if (__DEV__) Debug.setLogLevel(LogLevel.Verbose);
  OneSignal.initialize(appId);
  void Notifications.requestPermission(false);
  Location.setShared(true);
  User.pushSubscription.getIdAsync().then(identified, report);

  User.pushSubscription.addEventListener('change', subscribed);
  Notifications.addEventListener('foregroundWillDisplay', report);
  Notifications.addEventListener('click', report);
  return () => {
    User.pushSubscription.removeEventListener('change', subscribed);
    Notifications.removeEventListener('foregroundWillDisplay', report);
    Notifications.removeEventListener('click', report);
  };
}
