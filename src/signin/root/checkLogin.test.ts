import { startDevServer, type DevServer } from '../../../devserver';
import { NavigationService } from '@/core/navigation';
import { alreadyLoggedInAndStarting } from '@/core/session/start';
import { store } from '@/core/store';
import { setFirstLogin, setLoginInfo } from '@/core/store/loginInfo';
import { getRestToken } from '@/net/rest';
import { signInSomebody } from '@/testing/signIn';
import { endedSessionNote } from '@/core/session/logout';
import { modals } from '@/core/modal';
import { userLoggedOut } from '@/core/store/reducer';
import { keyValue } from '@/platform/keyValue';
import { checkLogin } from './checkLogin';

jest.mock('./serviceAddresses', () => ({ prepareCompany: () => new Promise(() => undefined) }));
jest.mock('@/core/session/start', () => ({ alreadyLoggedInAndStarting: jest.fn() }));

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

const view = {
  setPage: jest.fn(),
  setStartStatus: jest.fn(),
  setLoading: jest.fn(),
  setIsInCompanyLogin: jest.fn(),
};

test('the stored home shows and the session starts before any server has answered', async () => {
  const { userWebApiToken } = await signInSomebody(server);
  store.dispatch(setFirstLogin(false));
  const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
  await checkLogin(view);
  expect(replace).toHaveBeenCalledWith('App', { screen: 'Home' });
  expect(getRestToken()).toBe(userWebApiToken);
  expect(alreadyLoggedInAndStarting).toHaveBeenCalledTimes(1);
});

test.each([
  [false, 'SettingsPassword'],
  [true, 'Home'],
])(
  'a start with an expired password (old one not asked: %s) opens %s',
  async (dontAskOldPass, screen) => {
    const user = await signInSomebody(server);
    store.dispatch(setLoginInfo({ ...user, passwordExpired: true, dontAskOldPass }));
    store.dispatch(setFirstLogin(false));
    const replace = jest.spyOn(NavigationService, 'replace').mockClear().mockReturnValue();
    await checkLogin(view);
    expect(replace.mock.calls).toEqual([['App', expect.objectContaining({ screen })]]);
  },
);

test('only the start after it tells that a session has ended', async () => {
  const isTold = () => store.getState().modal.modalType === modals.error;
  store.dispatch(userLoggedOut());
  await keyValue.setItem(endedSessionNote, 'yes');
  // Somebody signs in by a link before they could be told.
  await checkLogin(view, { token: 'a' });
  await checkLogin(view);
  expect(isTold()).toBe(false);
  await keyValue.setItem(endedSessionNote, 'yes');
  await checkLogin(view);
  expect(isTold()).toBe(true);
});
