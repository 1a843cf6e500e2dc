import { initialLogObject, LogPagesEnumaration } from '@/core/enumerations';
import { sendClickUserLog } from '@/net/usageLogs';

export const logResult = (ObjectID: number | undefined, ItemOrder: number): void =>
  sendClickUserLog({
    ...initialLogObject,
    ObjectID,
    ItemOrder,
    Page: LogPagesEnumaration.Katalog_Arama,
  });

export const logSuggestion = (ObjectID: number): void =>
  sendClickUserLog({
    ...initialLogObject,
    ObjectID,
    Page: LogPagesEnumaration.Arama_AutoComplete,
  });
