import { language } from '@/core/language';
import { show } from '@/core/modal';
import { store } from '@/core/store';
import { notificationSettingsOpener, shouldNotificationSettingPopUpShow } from '@/net/push';
import { hasForeignKeyboard, hasScreenLock } from '@/platform/deviceSafety';
import { keyValue } from '@/platform/keyValue';

const seenKey = 'HAS_LOCK_MESSAGE_BEEN_SEEN';

/** Resolves when the user has pressed the button, or another dialog has taken this one's place. */
const advise = (text: string): Promise<void> =>
  new Promise((resolve) => {
    store.dispatch(show(43, { header: language.securityWarning, text }));
    const { request } = store.getState().modal;
    const stop = store.subscribe(() => {
      if (store.getState().modal.request === request) return;
      stop();
      resolve();
    });
  });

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
  store.dispatch(
    show(15, {
      header: language.warning,
      text: language.notificationSettingReminderPopUpText,
      func: () => void notificationSettingsOpener.open(),
    }),
  );
}
