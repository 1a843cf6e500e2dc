import { startDevServer, type DevServer } from '../../../devserver';
import { signInSomebody } from '@/testing/signIn';
import { getOpeningPush, getPushToken } from '@/platform/push';
import { store } from '../store';
import { alreadyLoggedInAndStarting } from './start';

jest.mock('@/platform/push');
jest.mock('./customerLogos', () => ({ getSplashAndAboutLogos: jest.fn() }));
jest.mocked(getPushToken).mockResolvedValue('push-token');
jest.mocked(getOpeningPush).mockResolvedValue(null);

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());
beforeEach(() => server.reset());

const state = () => store.getState();
const operation = /<soap:Body><(\w+)/;

test('the steps of a session follow one another', async () => {
  await signInSomebody(server);
  server.arrivals = [];
  await alreadyLoggedInAndStarting();
  const steps = server.arrivals.map(
    ({ path, body }) => operation.exec(String(body))?.[1] ?? path.split('/').at(-1),
  );
  expect(steps.filter((step) => step !== 'GetSystemVariables')).toEqual([
    'UpdateUserMobilPushID',
    'UpdateUserMobileAppVersion',
    'GetMenuObjectIDForLogEvent',
    'GetNotifications',
    'GetSystemCustomizations',
  ]);
  expect(state().generalDontPersist.afterLoginCustomizationApiWorked).toBe(true);
  expect(state().customization.afterLoginCustomization).not.toEqual([]);
});

test('a session stands although every call of its start fails', async () => {
  const user = await signInSomebody(server);
  expect(state().generalDontPersist.afterLoginCustomizationApiWorked).toBe(false);
  server.disturb({ path: '/*', status: 500 });
  await alreadyLoggedInAndStarting();
  expect(state().generalDontPersist.afterLoginCustomizationApiWorked).toBe(true);
  expect(state().loginInfo.data).toEqual(user);
});
