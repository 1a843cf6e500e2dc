import { setIconBadge } from '@/platform/push';
import { setBadgeForNotifications } from './notificationBadge';

jest.mock('@/platform/push');

test.each([
  [[false], 1],
  [[true, undefined, false], 1],
  [[true, undefined], 0],
  [[], 0],
])('seen %j gives the badge %i', (seen, count) => {
  setBadgeForNotifications(seen.map((isSeen) => ({ isSeen })));
  expect(setIconBadge).toHaveBeenCalledWith(count);
});
