import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { allDialogsLeft } from '@/core/navigation/arrivals';
import { store } from '@/core/store';
import { setNotificationReminderDate } from '@/core/store/settings';
import { hasForeignKeyboard, hasScreenLock } from '@/platform/deviceSafety';
import { keyValue } from '@/platform/keyValue';
import { arePushesRefused, openNotificationSettings } from '@/platform/push';
import { showUntilLeft } from '../dialogQueue';

const seenKey = 'HAS_LOCK_MESSAGE_BEEN_SEEN';

const advise = (text: string) =>
  showUntilLeft(modals.lockedInfo, { header: language.securityWarning, text });

/** Warns of a device without a lock, once, and of a foreign keyboard, at every start. */
export async function adviseOnDevice(): Promise<void> {
  const seen = await keyValue.getItem(seenKey).catch(() => null);
  if (!seen) {
    if (!(await hasScreenLock())) await advise(language.securityDeviceLockMessage);
    await keyValue.setItem(seenKey, 'true').catch(() => undefined);
  }
  if (await hasForeignKeyboard()) await advise(language.security3rdPartyKeyboardMessage);
}

const day = 24 * 60 * 60 * 1000;
const daysBetweenReminders = 45;

/** Whether the user should be reminded that notifications are off. */
export async function shouldNotificationSettingPopUpShow(): Promise<boolean> {
  const last = store.getState().settings.notificationReminderDate;
  const passed = last === null ? 0 : Date.now() - new Date(last).getTime();
  const due = passed >= daysBetweenReminders * day;
  if (due || last === null) store.dispatch(setNotificationReminderDate(new Date().toISOString()));
  return due && (await arePushesRefused().catch(() => false));
}

const notificationSettingsOpener = { open: openNotificationSettings };

export async function remindOfNotifications(): Promise<void> {
  if (!(await shouldNotificationSettingPopUpShow())) return;
  await allDialogsLeft();
  store.dispatch(
    show(modals.info, {
      header: language.warning,
      text: language.notificationSettingReminderPopUpText,
      func: () => void notificationSettingsOpener.open(),
    }),
  );
}
