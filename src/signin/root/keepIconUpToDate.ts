import { Platform } from 'react-native';
import { isBranding } from '@/core/edition';
import { allDialogsLeft } from '@/core/navigation/arrivals';
import { store } from '@/core/store';
import { readCollection } from '@/platform/documents';
import { changeAppIcon, clearAppIcon, currentIcon, hasCompanyIcon } from '../appIcon';
import type { LinkParameters } from './view';

/** A company that has given its icon up. */
const formerIcon = 'morvantis';

/** The special day of today by the name of its launcher icon. */
async function getActiveSpecialDay(): Promise<string | null> {
  const now = Date.now();
  const time = (value: unknown) => new Date(value as string).getTime();
  const days = await readCollection('SpecialDays');
  const today = days.filter(
    ({ startDate, endDate }) => time(startDate) <= now && time(endDate) > now,
  );
  return today.at(-1)?.id ?? null;
}

async function chooseIcon(link: LinkParameters): Promise<void> {
  const { companyCode } = store.getState().totalInfo;
  const isFormer =
    companyCode?.toLowerCase() === formerIcon &&
    (await currentIcon())?.toLowerCase() === formerIcon;
  if (isFormer && Platform.OS !== 'ios') return clearAppIcon();
  if (Object.keys(link).length) return;
  const specialDay = await getActiveSpecialDay();
  await allDialogsLeft();
  const company = store.getState().totalInfo.companyCode;
  if (specialDay) await changeAppIcon(specialDay, true);
  else if (hasCompanyIcon(company)) await changeAppIcon(company, false, true);
  else await clearAppIcon();
}

/** At each start the launcher icon follows the day and the company. */
export async function keepIconUpToDate(link: LinkParameters): Promise<void> {
  if (!isBranding) await chooseIcon(link).catch(() => undefined);
}
