import { logViewItem } from '@/platform/analytics';
import { version2 } from './calls';
import type { ScreenTimeLogEntry } from './records';
import { restApi } from './rest';

/** What the server keeps of a tap; the names are the server's. */
export interface ClickLogRecord {
  ObjectID?: number | string;
  Page?: number;
  ObjectListID?: number | string;
  ObjectListType?: number | string;
  SpecialList?: number;
  ItemOrder?: number;
  RelatedActivityID?: number | string;
}

const clickFields = [
  'ObjectID',
  'Page',
  'ObjectListID',
  'ObjectListType',
  'SpecialList',
  'ItemOrder',
  'RelatedActivityID',
] as const satisfies (keyof ClickLogRecord)[];

/** Sent without waiting; a lost log must never stop what the user does. */
export function sendClickUserLog(click: ClickLogRecord): void {
  const record = Object.fromEntries(clickFields.map((field) => [field, click[field]]));
  void restApi.post('users/LogEvent', record, version2).catch(() => undefined);
}

export function sendScreenTimeLog(entries: readonly ScreenTimeLogEntry[]): void {
  void restApi.post('configuration/savedurationlog', entries).catch(() => undefined);
}

/** Tells the makers of the app which screens are seen. */
export const gaSendView = (screenName: string): void =>
  logViewItem({ item_name: screenName, item_category: 'screen', item_id: screenName });
