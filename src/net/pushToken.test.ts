/*
 * Tests the token module alone, with the platform, documents and accounts modules mocked and the
 * real store holding the user. The token handler is caught once from the mock after
 * initialisation, and the tests call it to play a token event. The registered token, the missing
 * mark and the last reported error live in the module and carry over between tests.
 */
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import * as documents from '@/platform/documents';
import * as platform from '@/platform/push';
import * as accounts from './accounts';
import { getAndSaveFcmToken, initFirebaseMessaging } from './pushToken';
import type { LoginRecord } from './records';

jest.mock('@/platform/push');
jest.mock('@/platform/documents');
jest.mock('./accounts');

const service = jest.mocked(platform);
const user = { userID: 5, userToken: 'a', companyServicePassword: 'c' } as LoginRecord;

let change: (token: string) => void;
beforeAll(async () => {
  // The initialisation calls catch on the result, so the mock must return a promise and not
  // undefined.
  service.requestPushPermission.mockResolvedValue(true);
  await initFirebaseMessaging();
  // Read here because beforeEach clears the recorded calls before the first test runs.
  change = service.onPushToken.mock.calls[0]![0];
});
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(documents.addDocument).mockResolvedValue();
  store.dispatch(setLoginInfo(user));
});
afterEach(() => jest.useRealTimers());

test('the token is registered when it changes, for whoever is signed in', () => {
  change('new');
  expect(accounts.setUserFcmToken).toHaveBeenCalledWith('new', user);
  // With nobody signed in, the handler returns before it sends anything, so the count stays at
  // one.
  store.dispatch(setLoginInfo(null));
  change('newer');
  expect(accounts.setUserFcmToken).toHaveBeenCalledTimes(1);
});

test('a push service that never answers holds nothing up', async () => {
  service.getPushToken.mockReturnValue(new Promise(() => undefined));
  const registered = getAndSaveFcmToken();
  await jest.advanceTimersByTimeAsync(5000);
  await registered;
  expect(accounts.setUserFcmToken).not.toHaveBeenCalled();
});

test('a token is told to the server once a sign-in, although it is also an event', async () => {
  service.getPushToken.mockImplementation(async () => {
    // Plays a platform that tells the token as an event while it is still being asked for. The
    // returned copy then equals the registered one and is not sent.
    change('same');
    return 'same';
  });
  await getAndSaveFcmToken();
  expect(accounts.setUserFcmToken).toHaveBeenCalledTimes(1);
  // Asking anew forgets the registered token first, so an unchanged token is sent again.
  await getAndSaveFcmToken();
  expect(accounts.setUserFcmToken).toHaveBeenCalledTimes(2);
});

test('without a token the makers learn why, once, and it is asked for again', async () => {
  const comeBack = async () => {
    dispatchEvent(new Event('online'));
    await jest.advanceTimersByTimeAsync(0);
  };
  service.getPushToken.mockRejectedValue(new Error('no services'));
  await getAndSaveFcmToken();
  // The online event leads to another attempt because the token is marked as missing. Its error
  // has the same text, so it isn't reported again.
  await comeBack();
  expect(documents.addDocument).toHaveBeenCalledTimes(1);
  expect(documents.addDocument).toHaveBeenCalledWith(
    'Errors',
    expect.objectContaining({ errorDetails: expect.stringContaining('no services') }),
  );

  service.getPushToken.mockResolvedValue('late');
  // Fails just the first registration. The next return sends 'late' again, and the last one finds
  // nothing missing.
  jest.mocked(accounts.setUserFcmToken).mockRejectedValueOnce(new Error('no answer'));
  await comeBack();
  await comeBack();
  await comeBack();
  expect(jest.mocked(accounts.setUserFcmToken).mock.calls).toEqual([
    ['late', user],
    ['late', user],
  ]);
});
