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

/** Sent without waiting; a lost log must never stop what the user does. */
export function sendClickUserLog({
  ObjectID,
  Page,
  ObjectListID,
  ObjectListType,
  SpecialList,
  ItemOrder,
  RelatedActivityID,
}: ClickLogRecord): void {
  const record = {
    ObjectID,
    Page,
    ObjectListID,
    ObjectListType,
    SpecialList,
    ItemOrder,
    RelatedActivityID,
  };
  void restApi
    .post('users/LogEvent', record, { headers: { 'api-version': '2.0' } })
    .catch(() => undefined);
}

export function sendScreenTimeLog(entries: readonly ScreenTimeLogEntry[]): void {
  void restApi.post('configuration/savedurationlog', entries).catch(() => undefined);
}
