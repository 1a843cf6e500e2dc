import { legacy_createStore as createStore } from 'redux';
import type { LoginRecord } from '@/net/records';
import { beforeClosing, mayBeEnded, readVault, writeVault, type Closing } from '@/platform/vault';
import { ownerOf, type LoginInfoState } from './loginInfo';
import type { Slice } from './migrations';
import { persist, readState } from './persistence';

jest.mock('@/platform/vault');
// In the first version, the theme was dark or not.
jest.mock('./migrations', () => ({
  migrations: [
    (name: string, { isDark, ...slice }: Slice) =>
      name === 'settings' ? { ...slice, theme: Number(isDark) } : slice,
  ],
}));
const vault = {
  read: jest.mocked(readVault),
  write: jest.mocked(writeVault),
  beforeClosing: jest.mocked(beforeClosing),
};

const initial = {
  settings: { theme: 0, sounds: true },
  modal: { show: false },
  loginInfo: { data: null, isFirstLogin: true } as LoginInfoState,
};
type State = typeof initial;
type Action =
  | { type: 'theme'; theme: number }
  | { type: 'modal' }
  | { type: 'login'; loginInfo: LoginInfoState };

const person = (userID: number) => ({ companyUniqueName: 'acme', userID }) as LoginRecord;

const open = () => {
  const store = createStore((state: State = initial, action: Action): State => {
    if (action.type === 'theme')
      return { ...state, settings: { ...state.settings, theme: action.theme } };
    if (action.type === 'login') return { ...state, loginInfo: action.loginInfo };
    return action.type === 'modal' ? { ...state, modal: { show: true } } : state;
  });
  const { flush, letGo } = persist(store, ['settings', 'loginInfo'], initial);
  const { unwritten: closing } = vault.beforeClosing.mock.lastCall![0] as Closing;
  return {
    flush,
    letGo,
    closing,
    setTheme: (theme: number) => store.dispatch({ type: 'theme', theme }),
    signIn: (userID?: number) =>
      store.dispatch({
        type: 'login',
        loginInfo: userID ? { data: person(userID), isFirstLogin: false } : initial.loginInfo,
      }),
    store,
  };
};
const themeIn = (texts: Record<string, string>) =>
  texts['root:settings'] && JSON.parse(texts['root:settings']).slice.theme;

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  vault.write.mockResolvedValue([]);
});
afterEach(() => jest.useRealTimers());

test.each([
  [
    'a stored slice of an earlier version is brought along',
    '{"version":1,"slice":{"isDark":true,"sounds":false}}',
    { theme: 1, sounds: false },
  ],
  ['one without a newer field', '{"version":2,"slice":{"theme":1}}', { theme: 1, sounds: true }],
  [
    'one whose fields have changed without a step',
    '{"version":2,"slice":{"theme":"dark","isLoud":false}}',
    { theme: 'dark', isLoud: false, sounds: true },
  ],
  ['a damaged one', '{"version":2,"slice":{"the', undefined],
  ['one of a later version of the app', '{"version":99,"slice":{"theme":1}}', undefined],
  ['one that is no record', '{"version":2,"slice":[1]}', undefined],
])('%s', async (_, text, settings) => {
  vault.read.mockResolvedValue({ 'root:settings': text, 'root:modal': '{"version":1,"slice":{}}' });
  expect((await readState(initial, ['settings'])).state).toEqual(settings ? { settings } : {});
});

test('what is stored now takes no step again', async () => {
  const { setTheme, closing } = open();
  setTheme(1);
  vault.read.mockResolvedValue(closing());
  expect((await readState(initial, ['settings'])).state.settings).toEqual({
    theme: 1,
    sounds: true,
  });
});

test('a vault that cannot be read starts the app afresh', async () => {
  vault.read.mockRejectedValue(new Error('locked'));
  expect((await readState(initial, ['settings'])).state).toEqual({});
});

test('only what changed is written, soon, and the newest last', async () => {
  const { setTheme, flush, store } = open();
  store.dispatch({ type: 'modal' });
  await jest.advanceTimersByTimeAsync(1000);
  expect(vault.write).not.toHaveBeenCalled();

  let finish = () => undefined as void;
  vault.write.mockReturnValueOnce(new Promise((resolve) => (finish = () => resolve([]))));
  setTheme(1);
  setTheme(2);
  await jest.advanceTimersByTimeAsync(1000);
  setTheme(3);
  const flushed = flush();
  await jest.advanceTimersByTimeAsync(1000);
  expect(vault.write.mock.calls.map(([texts]) => themeIn(texts))).toEqual([2]);
  finish();
  await flushed;
  expect(vault.write.mock.calls.map(([texts]) => themeIn(texts))).toEqual([2, 3]);
});

test('what is not stored for sure is written when the app closes', async () => {
  const { setTheme, closing, flush } = open();
  setTheme(1);
  expect(themeIn(closing())).toBe(1);

  vault.write.mockRejectedValueOnce(new Error('full'));
  await flush();
  expect(themeIn(closing())).toBe(1);

  vault.write.mockReturnValueOnce(new Promise(() => undefined));
  void flush();
  await jest.advanceTimersByTimeAsync(0);
  expect(vault.write).toHaveBeenCalledTimes(2);
  expect(themeIn(closing())).toBe(1);
});

test('what is stored is not written again', async () => {
  const { setTheme, closing, flush } = open();
  setTheme(1);
  await flush();
  expect(closing()).toEqual({});
});

test('a page that has let go of the state overwrites nothing', async () => {
  const { setTheme, closing, flush, letGo } = open();
  setTheme(1);
  letGo();
  await flush();
  expect(vault.write).not.toHaveBeenCalled();
  expect(closing()).toEqual({});
});

test('while timers may rest, a change is written at once, and one before is not forgotten', async () => {
  const { setTheme, signIn } = open();
  signIn(7);
  jest.mocked(mayBeEnded).mockReturnValue(true);
  setTheme(1);
  setTheme(2);
  await Promise.resolve();
  expect(vault.write).toHaveBeenCalledTimes(1);
  const [texts] = vault.write.mock.lastCall!;
  expect(Object.keys(texts)).toEqual(['root:settings', 'root:loginInfo']);
  expect(themeIn(texts)).toBe(2);
});

test('what found no room is tried again, what did find some is not', async () => {
  const { setTheme, signIn, flush } = open();
  signIn(7);
  setTheme(1);
  vault.write.mockResolvedValueOnce(['root:settings']);
  await flush();
  await flush();
  expect(vault.write.mock.calls.map(([texts]) => Object.keys(texts))).toEqual([
    ['root:settings', 'root:loginInfo'],
    ['root:settings'],
  ]);
});

test('whoever leaves is gone before anything else is written, also when another follows', async () => {
  const { setTheme, signIn, flush } = open();
  signIn(7);
  setTheme(1);
  await flush();
  vault.write.mockClear();
  signIn();
  signIn(8);
  await flush();
  expect(vault.write.mock.calls[0]).toEqual([{ 'root:loginInfo': '' }]);

  const texts = vault.write.mock.lastCall![0];
  expect(JSON.parse(texts['root:loginInfo']!)).toMatchObject({ owner: ownerOf(person(8)) });
  signIn();
  await flush();
  expect(vault.write.mock.lastCall).toEqual([{ 'root:loginInfo': '' }]);
});
