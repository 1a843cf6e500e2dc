import { store } from '@/core/store';
import { setNotificationReminderDate } from '@/core/store/settings';
import { arePushesRefused, requestPushPermission } from '@/platform/push';
import { shouldNotificationSettingPopUpShow } from './advisories';

jest.mock('@/platform/push');

test('who refused notifications is reminded of it every 45 days, and never asked again', async () => {
  jest.useFakeTimers();
  const remind = async (days: number, isRefused = true) => {
    jest.setSystemTime(new Date(2026, 0, 1 + days, 12));
    jest.mocked(arePushesRefused).mockResolvedValue(isRefused);
    return shouldNotificationSettingPopUpShow();
  };
  store.dispatch(setNotificationReminderDate(null));
  expect([await remind(0), await remind(44), await remind(45)]).toEqual([false, false, true]);
  expect([await remind(89), await remind(90, false), await remind(91)]).toEqual([
    false,
    false,
    false,
  ]);
  expect(requestPushPermission).not.toHaveBeenCalled();
});
