import { store } from '@/core/store';
import { atMost, saveErrorToFirestore } from '@/core/text';
import { appVersion } from '@/platform/appInfo';
import { onPresenceChange } from '@/platform/appPresence';
import { onNetworkBack } from '@/platform/network';
import { getPushToken, onPushToken, requestPushPermission } from '@/platform/push';
import { setUserFcmToken, updateUserMobileAppVersion } from './accounts';

/** The token that the server has, or is being told. */
let registered: string | undefined;
/** The server doesn't know where to send pushes. */
let isTokenMissing = false;

async function registerToken(token: string): Promise<void> {
  const user = store.getState().loginInfo.data;
  // A token that was asked for is also told as an event.
  if (!user || token === registered) return;
  registered = token;
  try {
    await setUserFcmToken(token, user);
  } catch {
    registered = undefined;
    isTokenMissing = true;
    return;
  }
  // Read again: the first call may have had to sign in anew.
  updateUserMobileAppVersion(appVersion, store.getState().loginInfo.data ?? user);
}

/** A phone that can never get a token, for want of the store's services, says so once. */
let reported: string | undefined;

async function renewToken(): Promise<void> {
  isTokenMissing = false;
  registered = undefined;
  try {
    const token = await getPushToken();
    if (token) await registerToken(token);
  } catch (error) {
    isTokenMissing = true;
    if (reported === String(error)) return;
    reported = String(error);
    saveErrorToFirestore(error, 'PushToken');
  }
}

/** Without a connection some phones never answer. */
const tokenTimeout = 5000;

/** Without a token the user sees the notifications in the app. */
export const getAndSaveFcmToken = (): Promise<void> => atMost(tokenTimeout, renewToken());

const tryAgain = () => {
  if (isTokenMissing && store.getState().loginInfo.data) void renewToken();
};

export async function initFirebaseMessaging(): Promise<void> {
  onPushToken((token) => void registerToken(token));
  onNetworkBack(tryAgain);
  onPresenceChange((isPresent) => isPresent && tryAgain());
  await requestPushPermission().catch(() => false);
}
