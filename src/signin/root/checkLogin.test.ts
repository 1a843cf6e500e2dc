import { startDevServer, type DevServer } from '../../../devserver';
import { NavigationService } from '@/core/navigation';
import { alreadyLoggedInAndStarting } from '@/core/session/start';
import { store } from '@/core/store';
import { setFirstLogin } from '@/core/store/loginInfo';
import { getRestToken } from '@/net/rest';
import { signInSomebody } from '@/testing/signIn';
import { checkLogin } from './checkLogin';

jest.mock('./serviceAddresses', () => ({ prepareCompany: () => new Promise(() => undefined) }));
jest.mock('@/core/session/start', () => ({ alreadyLoggedInAndStarting: jest.fn() }));

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

test('the stored home shows and the session starts before any server has answered', async () => {
  const { userWebApiToken } = await signInSomebody(server);
  store.dispatch(setFirstLogin(false));
  const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
  await checkLogin({
    setPage: jest.fn(),
    setStartStatus: jest.fn(),
    setLoading: jest.fn(),
    setIsInCompanyLogin: jest.fn(),
  });
  expect(replace).toHaveBeenCalledWith('App', { screen: 'Home' });
  expect(getRestToken()).toBe(userWebApiToken);
  expect(alreadyLoggedInAndStarting).toHaveBeenCalledTimes(1);
});
