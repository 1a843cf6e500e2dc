import { NativeModules } from 'react-native';
import { keyValue } from './keyValue';

const stores = { app: ['a'], pages: ['b'] };
/** As the systems' sides do it: React Native's own module knows only the app's requests. */
const networking = {
  clearCookies(answer: (hadSome: boolean) => void) {
    stores.app = [];
    answer(true);
  },
};
const cookieManager = {
  async clearAllStores() {
    stores.app = [];
    stores.pages = [];
    return true;
  },
};
const mockModules: Record<string, unknown> = NativeModules;
// React Native for browsers has no registry.
jest.mock('react-native-web/dist/index', () => ({
  TurboModuleRegistry: {
    get: (name: string) => mockModules[name] ?? null,
    getEnforcing(name: string) {
      if (!mockModules[name]) throw new Error(`${name} could not be found`);
      return mockModules[name];
    },
  },
}));

// The tests run as a browser; this is the phones' form.
const { clearCookies }: typeof import('./cookies') = jest.requireActual('./cookies.ts');

test('nothing is left of the cookies, and an app without a module for it goes on', async () => {
  await clearCookies();
  expect(stores).toEqual({ app: ['a'], pages: ['b'] });
  mockModules.Networking = networking;
  await clearCookies();
  expect(stores).toEqual({ app: [], pages: ['b'] });
  mockModules.CookieManager = cookieManager;
  await clearCookies();
  expect(stores).toEqual({ app: [], pages: [] });
  // What the pages' scripts have stored goes too, if need be after a new start.
  expect(await keyValue.getItem('webSites')).toContain('"toErase":[""]');
});
