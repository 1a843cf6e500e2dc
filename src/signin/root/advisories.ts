import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { allDialogsLeft } from '@/core/navigation/arrivals';
import { store } from '@/core/store';
import { notificationSettingsOpener, shouldNotificationSettingPopUpShow } from '@/net/push';
import { hasForeignKeyboard, hasScreenLock } from '@/platform/deviceSafety';
import { keyValue } from '@/platform/keyValue';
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
