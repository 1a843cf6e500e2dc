import * as Notifications from 'expo-notifications';
import { Linking, Platform } from 'react-native';

/** The body of a push as its service delivers it; the two platforms pack it differently. */
export type PushBody = Record<string, unknown>;

const bodyOf = ({ notification }: Notifications.NotificationResponse): PushBody => {
  const { content, trigger } = notification.request;
  // iOS keeps fields of its own beside the texts, in the payload of the trigger.
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return { ...content.data, ...payload };
};

// A push that arrives while the app is in front is shown like any other.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

export const requestPushPermission = async (): Promise<boolean> =>
  (await Notifications.requestPermissionsAsync()).granted;

/** The address of this device at the push service: of APNs on iOS, of FCM on Android. */
export const getPushToken = async (): Promise<string | null> =>
  String((await Notifications.getDevicePushTokenAsync()).data) || null;

export const onPushToken = (listener: (token: string) => void): void =>
  void Notifications.addPushTokenListener(({ data }) => listener(String(data)));

/** The push whose tap opened the app, also while it was not running. */
export const getOpeningPush = async (): Promise<PushBody | null> => {
  const response = Notifications.getLastNotificationResponse();
  return response ? bodyOf(response) : null;
};

export const onPushPressed = (listener: (body: PushBody) => void): void =>
  void Notifications.addNotificationResponseReceivedListener((response) =>
    listener(bodyOf(response)),
  );

/** Only iOS shows a number on the launcher icon that the app sets. */
export function setIconBadge(count: number): void {
  if (Platform.OS === 'ios') void Notifications.setBadgeCountAsync(count).catch(() => undefined);
}

export const openNotificationSettings = (): Promise<void> => Linking.openSettings();
