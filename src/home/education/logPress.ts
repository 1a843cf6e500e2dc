import { sendClickUserLog, type ClickLogRecord } from '@/net/usageLogs';

/** Tells the server what was pressed on one of its pages, and where in its list it stood. */
export function logPress(
  Page: number,
  pressed: { objectID?: number },
  ItemOrder?: number,
  list?: Pick<ClickLogRecord, 'ObjectListID' | 'ObjectListType'>,
): void {
  sendClickUserLog({ ItemOrder, ObjectID: pressed.objectID, Page, ...list });
}
