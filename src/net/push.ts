import { mustSetPassword } from '@/core/store/owner';
import { onNotificationPressed } from '@/core/links/pushTarget';
import { store } from '@/core/store';
import { setNotificationReminderDate } from '@/core/store/settings';
import { atMost, saveErrorToFirestore } from '@/core/text';
import { logViewItem } from '@/platform/analytics';
import { appVersion } from '@/platform/appInfo';
import { onPresenceChange } from '@/platform/appPresence';
import { readCollection } from '@/platform/documents';
import { onNetworkBack } from '@/platform/network';
import {
  getOpeningPush,
  getPushToken,
  onPushPressed,
  onPushToken,
  openNotificationSettings,
  requestPushPermission,
  type PushBody,
} from '@/platform/push';
import { setUserFcmToken, updateUserMobileAppVersion } from './accounts';

/** What a push speaks of. */
export interface PushObject {
  /** 0 to 18. */
  pushType: number;
  /** Names the push in the notification list and in the report of its tap. */
  pushUniqueID: string | number;
  activityID?: number | null;
  surveyID?: number | null;
  socialGroupID?: number | null;
  groupID?: number | null;
  groupTitle?: string | null;
  objectID?: number | null;
  courseID?: number | null;
  isSeen?: boolean;
}

const record = (value: unknown): Record<string, unknown> | undefined => {
  try {
    const read: unknown = typeof value === 'string' ? JSON.parse(value) : value;
    return typeof read === 'object' && read ? { ...read } : undefined;
  } catch {
    return undefined;
  }
};

/** The servers put what a push speaks of into a parcel, or beside the texts. */
export function readPush(body: PushBody): PushObject | undefined {
  const parcel = [body.pushNotificationBody, body.aps, body]
    .map(record)
    .find((fields) => fields?.objectInfo);
  const push = record(parcel?.objectInfo);
  const pushUniqueID = parcel?.pushNo;
  if (!push || (typeof pushUniqueID !== 'number' && typeof pushUniqueID !== 'string')) return;
  return { ...push, pushUniqueID } as PushObject;
}

/** Set once a session stands: until then a tapped push waits. */
let sessionStands = false;
let waiting: PushObject | undefined;
let lastRouted: PushObject['pushUniqueID'] | undefined;

function route(push: PushObject): void {
  // The same tap can arrive as the push that opened the app and as an event.
  if (push.pushUniqueID === lastRouted) return;
  lastRouted = push.pushUniqueID;
  void onNotificationPressed(push, true);
}

onPushPressed((body) => {
  const push = readPush(body);
  if (!push) return;
  if (sessionStands) route(push);
  else waiting = push;
});

/** Time for the first screen to stand before another opens above it. */
const openingDelay = 500;

/** The session stands: the push that opened the app can be followed now. */
export async function routeOpeningPush(): Promise<void> {
  // Who must set a new password sees nothing else before.
  if (mustSetPassword()) return;
  sessionStands = true;
  const body = await getOpeningPush().catch(() => null);
  const push = waiting ?? (body ? readPush(body) : undefined);
  waiting = undefined;
  if (push) setTimeout(() => sessionStands && route(push), openingDelay);
}

/** Nobody is signed in any more: what was pushed to the last user is not the next one's. */
export function holdPushes(): void {
  sessionStands = false;
  waiting = undefined;
}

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
const tokenPatience = 5000;

/** Without a token the user sees the notifications in the app. */
export const getAndSaveFcmToken = (): Promise<void> => atMost(tokenPatience, renewToken());

const tryAgain = () => {
  if (isTokenMissing && store.getState().loginInfo.data) void renewToken();
};

export async function initFirebaseMessaging(): Promise<void> {
  onPushToken((token) => void registerToken(token));
  onNetworkBack(tryAgain);
  onPresenceChange((isPresent) => isPresent && tryAgain());
  await requestPushPermission().catch(() => false);
}

const day = 24 * 60 * 60 * 1000;
const daysBetweenReminders = 45;

/** Whether the user should be reminded that notifications are off. */
export async function shouldNotificationSettingPopUpShow(): Promise<boolean> {
  const last = store.getState().settings.notificationReminderDate;
  const passed = last === null ? 0 : Date.now() - new Date(last).getTime();
  const due = passed >= daysBetweenReminders * day;
  if (due || last === null) store.dispatch(setNotificationReminderDate(new Date().toISOString()));
  const allowed = await requestPushPermission().catch(() => false);
  return due && !allowed;
}

export const notificationSettingsOpener = { open: openNotificationSettings };

export const gaSendView = (screenName: string): void =>
  logViewItem({ item_name: screenName, item_category: 'screen', item_id: screenName });

/** The special day of today by the name of its launcher icon. */
export async function getActiveSpecialDay(): Promise<string | null> {
  const now = Date.now();
  const time = (value: unknown) => new Date(value as string).getTime();
  const days = await readCollection('SpecialDays');
  const today = days.filter(
    ({ startDate, endDate }) => time(startDate) <= now && time(endDate) > now,
  );
  return today.at(-1)?.id ?? null;
}
