import { Platform } from 'react-native';
import { language } from '@/core/language';
import { modals } from '@/core/modal';
import { CompanyIcons, SpecialDays } from '@/core/modal/appIcons';
import { keyValue } from '@/platform/keyValue';
import { changeIcon, hasOtherIcons } from '@/platform/launcherIcon';
import { showUntilLeft } from './dialogQueue';
import { hideLoading } from './panels/loadingDialog';

const storedAs = 'CURRENT_ICON';
const defaultIcon = 'ic_launcher';

export const currentIcon = () => keyValue.getItem(storedAs);
export const hasCompanyIcon = (companyCode?: string | null): boolean =>
  Object.hasOwn(CompanyIcons, companyCode?.toLowerCase() ?? '');
const isSpecialDayIcon = (name: string | null) => Object.hasOwn(SpecialDays, name ?? '');

/** Resolves when the user is done with the offer. */
function offer(name: string, current: string | null): Promise<void> {
  const isIos = Platform.OS === 'ios';
  const change = async () => {
    // First: Android may end the app while its icon changes.
    await keyValue.setItem(storedAs, name);
    // An icon that wasn't changed is offered again.
    await changeIcon(name).catch(() => keyValue.setItem(storedAs, current ?? defaultIcon));
  };
  return showUntilLeft(modals.lockedInfo, {
    centeredItems: true,
    iconChange: name,
    text: isIos ? language.iosIconChange : language.androidIconChange,
    func: () => void change(),
  });
}

/** Offers the launcher icon of a company or, before it, that of a special day. */
export async function changeAppIcon(
  icon: string | null | undefined,
  isSpecialDay = false,
  force = false,
): Promise<void> {
  if (!icon || !hasOtherIcons()) return;
  const name = icon.toLowerCase();
  const current = await currentIcon();
  if (name === current || (isSpecialDayIcon(current) && !isSpecialDay && !force)) return;
  if (isSpecialDay || hasCompanyIcon(name)) return offer(name, current);
  hideLoading();
}

/** Offers the way back to the app's own icon. */
export async function clearAppIcon({ keepSpecialDay = false } = {}): Promise<void> {
  if (!hasOtherIcons()) return;
  const current = await currentIcon();
  if (!current) return keyValue.setItem(storedAs, defaultIcon);
  if (current === defaultIcon || (keepSpecialDay && isSpecialDayIcon(current))) return;
  return offer(defaultIcon, current);
}
