import * as Notifications from 'expo-notifications';
import { Linking, Platform } from 'react-native';
import { noteFollowed } from './followed';

/** The fields of a push as its service delivers them. */
export type PushBody = Record<string, unknown>;

/**
 * iOS has all fields in the payload. Android has them in the data, unless one of them, `body`,
 * is JSON: then that alone is the data, and the message holds the rest.
 */
const bodyOf = ({ notification }: Notifications.NotificationResponse): PushBody => {
  const { content, trigger } = notification.request;
  const message = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : undefined;
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return { ...message, ...content.data, ...payload };
};

// A push that arrives while the app is in front is shown like any other, if it has a text.
Notifications.setNotificationHandler({
  handleNotification: async ({ request: { content } }) => {
    const isShown = Boolean(content.title || content.body);
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      // Android lets nothing pop up that is silent.
      shouldPlaySound: isShown && Platform.OS === 'android',
      shouldSetBadge: false,
    };
  },
});

export const requestPushPermission = async (): Promise<boolean> =>
  (await Notifications.requestPermissionsAsync()).granted;

/** Whether the user has turned pushes off, so that the system won't ask again. Asks nobody. */
export async function arePushesRefused(): Promise<boolean> {
  const { granted, canAskAgain } = await Notifications.getPermissionsAsync();
  return !granted && !canAskAgain;
}

/** The address of this device at the push service: of APNs on iOS, of FCM on Android. */
export const getPushToken = async (): Promise<string | null> =>
  String((await Notifications.getDevicePushTokenAsync()).data) || null;

export const onPushToken = (listener: (token: string) => void): void =>
  void Notifications.addPushTokenListener(({ data }) => listener(String(data)));

/** Hears of each tap once, also of the one that opened the app before anybody listened. */
export function onPushPressed(listener: (body: PushBody) => void): void {
  const tell = async (response: Notifications.NotificationResponse | null) => {
    if (!response) return;
    // The system would keep it as the last one, also for the next user.
    Notifications.clearLastNotificationResponse();
    const { date, request } = response.notification;
    // A push that takes the place of another on an iPhone has its name.
    if (await noteFollowed(`${request.identifier} ${date}`)) listener(bodyOf(response));
  };
  Notifications.addNotificationResponseReceivedListener(tell);
  void tell(Notifications.getLastNotificationResponse());
}

/** Takes what nobody has tapped yet out of the system's list. */
export const removeShownPushes = (): void =>
  void Notifications.dismissAllNotificationsAsync().catch(() => undefined);

/** Only iOS shows a number on the launcher icon that the app sets. */
export function setIconBadge(count: number): void {
  if (Platform.OS === 'ios') void Notifications.setBadgeCountAsync(count).catch(() => undefined);
}

export const openNotificationSettings = (): Promise<void> => Linking.openSettings();
