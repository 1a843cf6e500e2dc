import type { NotificationBehavior, NotificationHandler } from 'expo-notifications';
import { Platform } from 'react-native';

let mockHandler: NotificationHandler;
const mockPermission = jest.fn();
jest.mock('expo-notifications', () => ({
  setNotificationHandler: (handler: NotificationHandler) => void (mockHandler = handler),
  getPermissionsAsync: mockPermission,
}));

// The tests run as a browser; this is the phones' form.
const { arePushesRefused }: typeof import('./push') = jest.requireActual('./push.ts');

/** Android shows what is silent in its drawer only, and sounds also for what it doesn't show. */
const onAndroid = ({
  shouldShowBanner,
  shouldShowList,
  shouldPlaySound,
}: NotificationBehavior) => ({
  popsUp: (shouldShowBanner || shouldShowList) && shouldPlaySound,
  sounds: shouldPlaySound,
});
const onIPhone = ({ shouldShowBanner, shouldPlaySound }: NotificationBehavior) => ({
  popsUp: shouldShowBanner,
  sounds: shouldPlaySound,
});

test.each([
  ['android', 'New course', onAndroid, { popsUp: true, sounds: true }],
  ['android', null, onAndroid, { popsUp: false, sounds: false }],
  ['ios', 'New course', onIPhone, { popsUp: true, sounds: false }],
  ['ios', null, onIPhone, { popsUp: false, sounds: false }],
] as const)('in front on %s, a push with the title %s', async (system, title, show, seen) => {
  Object.defineProperty(Platform, 'OS', { value: system, configurable: true });
  const push = { request: { content: { title, body: null } } };
  expect(show(await mockHandler.handleNotification(push as never))).toEqual(seen);
});

test.each([
  ['is still being asked', { granted: false, canAskAgain: true }, false],
  ['has refused', { granted: false, canAskAgain: false }, true],
  ['has allowed them', { granted: true, canAskAgain: true }, false],
])('pushes count as refused, or not, by a user who %s', async (_, permission, isRefused) => {
  mockPermission.mockResolvedValue(permission);
  expect(await arePushesRefused()).toBe(isRefused);
});
