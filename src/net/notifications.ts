import { store } from '@/core/store';
import { dataOf, filled } from './calls';
import {
  activityAnnouncement,
  listedAnnouncement,
  notification,
  queued,
  textTemplate,
} from './records/news';
import { getRestToken, restApi } from './rest';
import {
  flag,
  list,
  needed,
  number,
  optionalList,
  or,
  readAs,
  record,
  text,
  title,
  type RecordOf,
} from './schema';

export const getTextTemplates = () =>
  readAs(list(textTemplate), restApi.get('/system/GetTextTemplates'));

/** Whether a kind of pushes comes, in the server's spelling. */
const notificationSetting = record({
  messageType: needed(number),
  status: or(flag, false),
  changeble: flag,
});
export type NotificationSettingItem = RecordOf<typeof notificationSetting>;

export const getNotificationSettings = () =>
  dataOf(readAs(list(notificationSetting), restApi.get('/pushNotification/Settings')));

export const setNotificationSettings = (setting: {
  userID?: number;
  messageType: number;
  status: 0 | 1;
}) => restApi.post('/pushNotification/SetNotifications', [setting]);
/** Without a list when the server is busy; so are the announcements. */
export const getNotifications = () =>
  readAs(optionalList(notification), restApi.get('/pushNotification/GetNotifications'));

/** One budget for the whole run: a server that is down must not be flooded. */
let clickReportRetries = 10;

export async function postNotification(pushUniqueID: string | number): Promise<void> {
  const id = encodeURIComponent(pushUniqueID);
  try {
    const route = `/pushNotification/UpdateClickTime?pushNotificationID=${id}`;
    await restApi.post(route);
  } catch {
    if (clickReportRetries === 0) return;
    clickReportRetries -= 1;
    void postNotification(pushUniqueID);
  }
}

export const getAnnouncements = () =>
  readAs(optionalList(listedAnnouncement), restApi.get('announcements'));
export const getAnnouncementsForActivities = () =>
  readAs(list(activityAnnouncement), restApi.get('announcements?forActivities=true'));

/** The access token with which the compulsory announcements were last asked for. */
let askedWith: string | undefined;

/** All that must be read, the first first. */
export async function getAnnouncementQueue() {
  const token = getRestToken();
  const { data } = await readAs(list(queued), restApi.get('queue?include=announcement'));
  askedWith = token;
  return data.map(({ parameters }) => parameters);
}

/** Nothing when this sign-in has already asked, which doesn't say that nothing is left. */
export async function getCompulsoryAnnouncements() {
  const token = getRestToken();
  return token !== undefined && token === askedWith ? null : getAnnouncementQueue();
}

export async function readAndConfirmAnnouncement(id: number) {
  const reply = await restApi.put(`notifications/${encodeURIComponent(id)}`);
  askedWith = undefined;
  return reply;
}

/** A row that the company adds to the menu. */
const mobileMenuEntry = record({
  /** Its kind. */
  menuValue: number,
  menuName: text,
  menuStatus: flag,
  menuSSO: flag,
  menuSSOLink: text,
  /** On the portal's row only. */
  menuSSOLinks: list(record({ name: text, link: text })),
});
export type MobileMenuEntry = RecordOf<typeof mobileMenuEntry>;
export const mobileMenu = list(mobileMenuEntry);

export const getOtherMenuItems = () =>
  dataOf(readAs(record({ mobileMenu }), restApi.get('mobilemenu')));

const cultureList = optionalList(list(record({ CultureCode: title })));
/** The server lists a language as the cultures that belong to it, its own first. */
export type CultureList = NonNullable<RecordOf<typeof cultureList>>;

export async function getServerSupportedLanguages(): Promise<{ data: CultureList }> {
  if (getRestToken()) return filled(readAs(cultureList, restApi.get('system/GetCultureList/')));
  return { data: store.getState().settings.backendSupportedLanguages.map((entry) => [entry]) };
}

export const getServerCurrentTime = () =>
  dataOf(readAs(or(text, ''), restApi.get('system/GetServerTime')));
