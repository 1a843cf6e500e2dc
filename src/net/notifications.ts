import { store } from '@/core/store';
import { dataOf } from './calls';
import type {
  AnnouncementRecord,
  CompulsoryAnnouncementItem,
  NotificationRecord,
  TextTemplate,
} from './records';
import { isReadable, recordsOf, textOf } from './recordsOf';
import { getRestToken, restApi } from './rest';

export async function getTextTemplates(): Promise<{ data: TextTemplate[] }> {
  const { data } = await restApi.get<TextTemplate[]>('/system/GetTextTemplates');
  return { data: recordsOf(data, ({ text }) => textOf(text)) };
}

/** Whether a kind of pushes comes, in the server's spelling. */
export interface NotificationSettingItem {
  messageType: number;
  status: boolean;
  changeble?: boolean;
}

export async function getNotificationSettings(): Promise<NotificationSettingItem[]> {
  const { data } = await restApi.get<NotificationSettingItem[]>('/pushNotification/Settings');
  return recordsOf(data).map((item) => ({ ...item, status: Boolean(item.status) }));
}

export const setNotificationSettings = (setting: {
  userID?: number;
  messageType: number;
  status: 0 | 1;
}) => restApi.post('/pushNotification/SetNotifications', [setting]);
export const getNotifications = () =>
  restApi.get<NotificationRecord[]>('/pushNotification/GetNotifications');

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

export const getAnnouncements = () => restApi.get<AnnouncementRecord[]>('announcements');
export const getAnnouncementsForActivities = () =>
  restApi.get<AnnouncementRecord[]>('announcements?forActivities=true');

/** The access token with which the compulsory announcements were last asked for. */
let askedWith: string | undefined;

type CompulsoryQueue = { parameters: CompulsoryAnnouncementItem }[];

/** The first comes first. Nothing when this sign-in has already asked. */
export async function getCompulsoryAnnouncements() {
  const token = getRestToken();
  if (token !== undefined && token === askedWith) return null;
  const { data } = await restApi.get<CompulsoryQueue>('queue?include=announcement');
  askedWith = token;
  const items = recordsOf(data).map(({ parameters }) => parameters);
  return recordsOf(items, ({ annID, name }) => isReadable(annID, name));
}

export async function readAndConfirmAnnouncement(id: number) {
  const reply = await restApi.put(`notifications/${encodeURIComponent(id)}`);
  askedWith = undefined;
  return reply;
}

/** A row that the company adds to the menu; the kind is a number or its text. */
export interface MobileMenuEntry {
  menuValue: number | string;
  menuName?: string | null;
  menuStatus?: unknown;
  menuSSO?: unknown;
  menuSSOLink?: string | null;
  /** On the portal's row only. */
  menuSSOLinks?: { name?: string | null; link?: string | null }[] | null;
}

export const getOtherMenuItems = () =>
  restApi.get<{ mobileMenu?: MobileMenuEntry[] | null } | null>('mobilemenu');

/** The server lists a language as the cultures that belong to it, its own first. */
export type CultureList = { CultureCode: string }[][];

export async function getServerSupportedLanguages(): Promise<{ data: CultureList }> {
  if (getRestToken()) return restApi.get<CultureList>('system/GetCultureList/');
  return { data: store.getState().settings.backendSupportedLanguages.map((entry) => [entry]) };
}

export const getServerCurrentTime = () => dataOf(restApi.get<string>('system/GetServerTime'));
