/*
 * Tests the push module with the platform, documents and accounts modules mocked, but with the
 * real store. The handlers that the module registers are taken from the mocks' recorded calls, and
 * the tests then call them as the phone would: tap for a pressed push, change for a new token. The
 * module keeps its state from test to test, including the last push followed and the token
 * registered, so the tests use different push numbers and tokens.
 */
import { setBadgeForNotifications } from '@/core/session/notificationBadge';
import { onNotificationPressed } from '@/core/links/pushTarget';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { setNotificationReminderDate } from '@/core/store/settings';
import * as documents from '@/platform/documents';
import * as platform from '@/platform/push';
import * as accounts from './accounts';
import * as push from './push';
import type { LoginRecord } from './records';

jest.mock('@/core/links/pushTarget', () => ({ onNotificationPressed: jest.fn() }));
jest.mock('@/platform/push');
jest.mock('@/platform/documents');
jest.mock('./accounts');

const service = jest.mocked(platform);
/**
 * The module registers this handler while it is being imported, so the call is already recorded
 * here. It must be read before beforeEach clears the recorded calls.
 */
const tap = service.onPushPressed.mock.calls[0]![0];
const opened = () =>
  jest.mocked(onNotificationPressed).mock.calls.map(([{ pushUniqueID }]) => pushUniqueID);

/** As Android packs it. */
const android = (pushNo: number) => ({
  pushNotificationBody: JSON.stringify({ objectInfo: '{"pushType":2,"activityID":7}', pushNo }),
});
const user = { userID: 5, userToken: 'a', companyServicePassword: 'c' } as LoginRecord;

let change: (token: string) => void;
beforeAll(async () => {
  service.requestPushPermission.mockResolvedValue(true);
  // Registers the token handler that is read on the next line. It runs once for all tests, because
  // clearing the mocks later wipes the record of that call but leaves the handler itself usable.
  await push.initFirebaseMessaging();
  change = service.onPushToken.mock.calls[0]![0];
});
beforeEach(() => {
  jest.useFakeTimers();
  // This clears recorded calls but keeps implementations, so what one test makes getPushToken do
  // still holds in the next unless it is set again.
  jest.clearAllMocks();
  service.getOpeningPush.mockResolvedValue(null);
  jest.mocked(documents.addDocument).mockResolvedValue();
  service.requestPushPermission.mockResolvedValue(true);
  // Brings the module back to no session and no waiting push. The number of the last push followed
  // isn't reset by this.
  push.holdPushes();
  store.dispatch(setLoginInfo(user));
});
afterEach(() => jest.useRealTimers());

test('the push that opened the app waits for the session, and is followed once', async () => {
  service.getOpeningPush.mockResolvedValue(android(11));
  // No session stands yet, so the tap is only kept. The second that passes next shows that no
  // timer opens it either.
  tap(android(11));
  await jest.advanceTimersByTimeAsync(1000);
  expect(opened()).toEqual([]);

  // The kept tap and the opening push are both number 11. The kept one is taken, and it is
  // followed after a delay of 500 ms, which the next line outlasts.
  await push.routeOpeningPush();
  await jest.advanceTimersByTimeAsync(1000);
  // Number 11 was the last one followed, so this tap is dropped, while 12 goes through at once
  // because the session stands.
  tap(android(11));
  tap(android(12));
  expect(opened()).toEqual([11, 12]);
});

test('no push leads past a password that must be set, or to the next user', async () => {
  store.dispatch(setLoginInfo({ ...user, passwordExpired: true }));
  tap(android(21));
  // Returns before the session is marked as standing, so push 21 stays waiting.
  await push.routeOpeningPush();
  await jest.advanceTimersByTimeAsync(1000);

  store.dispatch(setLoginInfo(user));
  // Now 21 is taken out of waiting and its timer starts. Holding pushes before the 500 ms are over
  // makes the timer's callback do nothing.
  await push.routeOpeningPush();
  push.holdPushes();
  await jest.advanceTimersByTimeAsync(1000);
  // A new session finds nothing left: 21 was already taken out, and the opening push is null.
  await push.routeOpeningPush();
  await jest.advanceTimersByTimeAsync(1000);
  expect(opened()).toEqual([]);
});

test('the token is registered when it changes, for whoever is signed in', () => {
  // The handler runs up to the call of setUserFcmToken before it first waits, so the expectation
  // can follow without an await.
  change('new');
  expect(accounts.setUserFcmToken).toHaveBeenCalledWith('new', user);
  store.dispatch(setLoginInfo(null));
  change('newer');
  expect(accounts.setUserFcmToken).toHaveBeenCalledTimes(1);
});

test('a push service that never answers holds nothing up', async () => {
  service.getPushToken.mockReturnValue(new Promise(() => undefined));
  const registered = push.getAndSaveFcmToken();
  // The promise from getPushToken stays pending, so only the limit of 5000 ms can let the await
  // below finish.
  await jest.advanceTimersByTimeAsync(5000);
  await registered;
  expect(accounts.setUserFcmToken).not.toHaveBeenCalled();
});

test('a token is told to the server once a sign-in, although it is also an event', async () => {
  service.getPushToken.mockImplementation(async () => {
    // The event comes before the token is returned, as a platform may do it. It marks 'same' as
    // registered, so the returned copy is skipped and one call remains.
    change('same');
    return 'same';
  });
  await push.getAndSaveFcmToken();
  expect(accounts.setUserFcmToken).toHaveBeenCalledTimes(1);
  // Each renewal first forgets the registered token, which is why the same token is sent a second
  // time here.
  await push.getAndSaveFcmToken();
  expect(accounts.setUserFcmToken).toHaveBeenCalledTimes(2);
});

test('without a token the makers learn why, once, and it is asked for again', async () => {
  const comeBack = async () => {
    dispatchEvent(new Event('online'));
    // Advancing by 0 ms lets the pending promise callbacks run, so the retry is through before the
    // test goes on.
    await jest.advanceTimersByTimeAsync(0);
  };
  service.getPushToken.mockRejectedValue(new Error('no services'));
  await push.getAndSaveFcmToken();
  // This retry fails with the same error text as the one reported before, so no second document is
  // written.
  await comeBack();
  expect(documents.addDocument).toHaveBeenCalledTimes(1);
  expect(documents.addDocument).toHaveBeenCalledWith(
    'Errors',
    expect.objectContaining({ errorDetails: expect.stringContaining('no services') }),
  );

  service.getPushToken.mockResolvedValue('late');
  // The first retry gets the token but fails to register it, which leaves it marked as missing.
  // The second sends it again and succeeds, so the third has nothing to do: two calls in all.
  jest.mocked(accounts.setUserFcmToken).mockRejectedValueOnce(new Error('no answer'));
  await comeBack();
  await comeBack();
  await comeBack();
  expect(jest.mocked(accounts.setUserFcmToken).mock.calls).toEqual([
    ['late', user],
    ['late', user],
  ]);
});

test('the user is reminded every 45 days that notifications are off', async () => {
  const remind = async (days: number, allowed = false) => {
    // Days beyond the end of January roll over into the later months, so the offset can simply be
    // added.
    jest.setSystemTime(new Date(2026, 0, 1 + days, 12));
    service.requestPushPermission.mockResolvedValue(allowed);
    return push.shouldNotificationSettingPopUpShow();
  };
  store.dispatch(setNotificationReminderDate(null));
  // With no date stored, day 0 only stores one. Day 44 is too early; day 45 is due, gives true and
  // stores a new date.
  expect([await remind(0), await remind(44), await remind(45)]).toEqual([false, false, true]);
  expect([await remind(89), await remind(90, true), await remind(91)]).toEqual([
    false,
    false,
    false,
  ]);
});

// Only an explicit false counts as unseen; an undefined isSeen doesn't. An empty list still sets
// the badge, to 0.
test.each([
  [[false], 1],
  [[true, undefined, false], 1],
  [[true, undefined], 0],
  [[], 0],
])('seen %j gives the badge %i', (seen, count) => {
  setBadgeForNotifications(seen.map((isSeen) => ({ isSeen })));
  expect(platform.setIconBadge).toHaveBeenCalledWith(count);
});
