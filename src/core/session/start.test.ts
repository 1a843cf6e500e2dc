import { waitFor } from '@testing-library/react';
import { startDevServer, type DevServer } from '../../../devserver';
import { signInSomebody } from '@/testing/signIn';
import { getOpeningPush, getPushToken } from '@/platform/push';
import { store } from '../store';
import { delayedPromise } from '../text';
import { alreadyLoggedInAndStarting } from './start';
import { isCatalogModeOpen } from '../rules/switches';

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

test('a switch without a code breaks nothing; a reply that is no list changes nothing', async () => {
  await signInSomebody(server);
  const path = '/*/api/system/GetSystemCustomizations';
  server.disturb({ path, times: 1, status: 200, reply: [null, { code: 293, value: '1' }] });
  await alreadyLoggedInAndStarting();
  expect(isCatalogModeOpen()).toBe(true);
  server.disturb({ path, times: 1, status: 200, reply: { error: 'busy' } });
  await alreadyLoggedInAndStarting();
  expect(isCatalogModeOpen()).toBe(true);
});

test('what comes late for one user is not kept for the next', async () => {
  await signInSomebody(server);
  const path = '/*/api/system/GetSystemVariables';
  server.disturb({ path, delay: 300, times: 1 });
  void alreadyLoggedInAndStarting();
  await waitFor(() => expect(server.arrived(path)).toHaveLength(1));
  await signInSomebody(server);
  await delayedPromise(600);
  expect(state().systemParameters.data).toEqual([]);
});
