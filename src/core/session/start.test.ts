import { waitFor } from '@testing-library/react';
import { startDevServer, type DevServer } from '../../../devserver';
import { signInSomebody } from '@/testing/signIn';
import { videoService } from '@/net/hostedVideo';
import { catchUpOn, catchUpOnAll } from '@/net/loadedOnce';
import { getPushToken } from '@/platform/push';
import { routeOpeningPush } from '../links/tappedPushes';
import { configureInitialLanguage } from './initialLanguage';
import { store } from '../store';
import { setCustomizationAfterLogin } from '../store/customization';
import { setBackendSupportedLanguages, setTextTemplates } from '../store/settings';
import { delayedPromise } from '../text';
import { alreadyLoggedInAndStarting, handleNessessoryProcessAfterLogin } from './start';
import { isCatalogModeOpen } from '../rules/switches';

jest.mock('@/platform/push');
jest.mock('../links/tappedPushes');
jest.mock('./customerLogos', () => ({ getSplashAndAboutLogos: jest.fn() }));
jest.mocked(getPushToken).mockResolvedValue('push-token');

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());
beforeEach(() => server.reset());
// Nobody waits for some calls of a start; cut off, they would keep the test from ending.
afterEach(async () => {
  server.calm();
  const check = () => expect(server.arrivals.filter(({ status }) => status === 0)).toEqual([]);
  await waitFor(check);
  await delayedPromise(50);
});

const state = () => store.getState();

test('a tapped push waits for the switches and the notifications, and for nothing else', async () => {
  await signInSomebody(server);
  server.arrivals = [];
  server.disturb({ path: '/*/GetSystemCustomizations', delay: 200 });
  server.disturb({ path: '/*/GetNotifications', delay: 400 });
  server.disturb({ path: '/*', delay: 1500 });
  const something = expect.arrayContaining([expect.anything()]);
  const known = new Promise((resolve) =>
    jest.mocked(routeOpeningPush).mockImplementationOnce(async () => resolve(state())),
  );
  await alreadyLoggedInAndStarting();
  expect(await known).toMatchObject({
    generalDontPersist: { afterLoginCustomizationApiWorked: true },
    customization: { afterLoginCustomization: something },
    settings: { notifications: something },
  });
  const answered = server.arrivals.filter(({ status }) => status > 0);
  expect(answered).toHaveLength(2);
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

async function startInOutage() {
  const user = await signInSomebody(server);
  store.dispatch(setCustomizationAfterLogin([]));
  store.dispatch(setTextTemplates([]));
  store.dispatch(setBackendSupportedLanguages([]));
  server.disturb({ path: '/*', status: 503 });
  await Promise.all([alreadyLoggedInAndStarting(), configureInitialLanguage()]);
  await handleNessessoryProcessAfterLogin();
  server.calm();
  server.arrivals = [];
  return user;
}

test('all that an outage has kept from a start comes later, and only once', async () => {
  const { userID } = await startInOutage();
  catchUpOnAll();
  catchUpOnAll();
  const something = expect.arrayContaining([expect.anything()]);
  await waitFor(() =>
    expect(state()).toMatchObject({
      userInfo: { user: { id: userID } },
      customization: { afterLoginCustomization: something },
      systemParameters: { data: something },
      bottomAndOtherMenuItems: { bottomMenuItems: something },
      settings: {
        notifications: something,
        textTemplates: something,
        backendSupportedLanguages: something,
      },
    }),
  );
  await catchUpOn('switches', 'activityAnnouncements');
  expect(server.arrived('/*/api/system/GetSystemCustomizations')).toHaveLength(1);
  expect(server.arrived('/*/api/announcements')).toHaveLength(1);
});

test('a hosted video asks for the variables that name its service', async () => {
  await startInOutage();
  expect((await videoService()).base).toMatch(/^http/);
});

test('what one user has missed is not asked for as the next', async () => {
  await startInOutage();
  await signInSomebody(server);
  server.arrivals = [];
  await catchUpOn('user', 'switches', 'variables');
  expect(server.arrivals).toEqual([]);
});
