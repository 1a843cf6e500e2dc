import { store } from '@/core/store';
import { setNotificationReminderDate } from '@/core/store/settings';
import { requestPushPermission } from '@/platform/push';
import { shouldNotificationSettingPopUpShow } from './advisories';

jest.mock('@/platform/push');

test('the user is reminded every 45 days that notifications are off', async () => {
  jest.useFakeTimers();
  const remind = async (days: number, allowed = false) => {
    jest.setSystemTime(new Date(2026, 0, 1 + days, 12));
    jest.mocked(requestPushPermission).mockResolvedValue(allowed);
    return shouldNotificationSettingPopUpShow();
  };
  store.dispatch(setNotificationReminderDate(null));
  expect([await remind(0), await remind(44), await remind(45)]).toEqual([false, false, true]);
  expect([await remind(89), await remind(90, true), await remind(91)]).toEqual([
    false,
    false,
    false,
  ]);
});
