/*
 * Reports taps in the search to the usage log; results and suggestions differ in their Page, and
 * only results carry an ItemOrder.
 */
import { LogPagesEnumaration } from '@/core/enumerations';
import { sendClickUserLog } from '@/net/usageLogs';

export const logResult = (ObjectID: number | undefined, ItemOrder: number): void =>
  sendClickUserLog({
    ObjectID,
    ItemOrder,
    Page: LogPagesEnumaration.Katalog_Arama,
  });

export const logSuggestion = (ObjectID: number): void =>
  sendClickUserLog({
    ObjectID,
    Page: LogPagesEnumaration.Arama_AutoComplete,
  });
