import { mustSetPassword } from '@/core/session/owner';
import { onNotificationPressed } from '@/core/links/pushTarget';
import { store } from '@/core/store';
import { setNotificationReminderDate } from '@/core/store/settings';
import { atMost } from '@/core/text';
import { logViewItem } from '@/platform/analytics';
import { appVersion } from '@/platform/appInfo';
import { readCollection } from '@/platform/documents';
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

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const record = (value: unknown): Record<string, unknown> | undefined => {
  const read: unknown = typeof value === 'string' ? JSON.parse(value) : value;
  return isRecord(read) ? read : undefined;
};

/** Android packs the push into JSON texts, iOS delivers records. */
export function readPush(body: PushBody): PushObject | undefined {
  try {
    const parcel = record(body.pushNotificationBody ?? body.aps);
    const push = record(parcel?.objectInfo);
    return push && ({ ...push, pushUniqueID: parcel?.pushNo } as unknown as PushObject);
  } catch {
    return undefined;
  }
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

async function registerToken(token: string): Promise<void> {
  const user = store.getState().loginInfo.data;
  if (!user) return;
  await setUserFcmToken(token, user);
  // Read again: the first call may have had to sign in anew.
  updateUserMobileAppVersion(appVersion, store.getState().loginInfo.data ?? user);
}

/** Without a connection some phones never answer. A token that comes later is an event of its own. */
const tokenPatience = 5000;

export async function getAndSaveFcmToken(): Promise<void> {
  try {
    const token = await atMost(tokenPatience, getPushToken());
    if (token) await registerToken(token);
  } catch {
    // Without a token the user sees the notifications in the app.
  }
}

export async function initFirebaseMessaging(): Promise<void> {
  await requestPushPermission().catch(() => false);
  onPushToken((token) => void registerToken(token).catch(() => undefined));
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
