import { startDevServer, type DevServer } from '../../../devserver';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setFirstLogin } from '@/core/store/loginInfo';
import { getRestToken } from '@/net/rest';
import { signInSomebody } from '@/testing/signIn';
import { checkLogin } from './checkLogin';

jest.mock('./serviceAddresses', () => ({ prepareCompany: () => new Promise(() => undefined) }));

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

test('the stored home shows before any server has answered, with the stored token', async () => {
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
});
