import { editionConfig } from '@/core/edition';
import { store } from '@/core/store';
import { setFirstLogin, setLoginInfo } from '@/core/store/loginInfo';
import type { LoginRecord } from '@/net/records';
import { fakeServers } from '@/testing/fakeServers';
import { loginCompleted } from './loginCompleted';

test.each([
  ['Persian', 10, true],
  ['German', 3, false],
  ['Arabic', 4, true],
])('the layout turns as a first sign-in in %s needs it', async (_, userLanguageCode, isRTL) => {
  fakeServers({});
  editionConfig.languageChange = false;
  store.dispatch(setLoginInfo({ userID: 1, userLanguageCode } as LoginRecord));
  store.dispatch(setFirstLogin(true));
  await loginCompleted();
  expect(store.getState().settings.languageIsRTL).toBe(isRTL);
});
