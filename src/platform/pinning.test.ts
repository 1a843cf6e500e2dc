import { buildConfig } from './config';

const mockListeners = new Set<() => void>();
const mockInitialize = jest.fn(async () => undefined);
jest.mock('react-native-ssl-public-key-pinning', () => ({
  initializeSslPinning: mockInitialize,
  addSslPinningErrorListener: (listener: () => void) => {
    mockListeners.add(listener);
    return { remove: () => mockListeners.delete(listener) };
  },
}));

const [key, spare] = ['A', 'B'].map((letter) => `${letter.repeat(43)}=`) as [string, string];

/** The phones' form, in an edition with these keys. */
function load(pins: Record<string, string[]>): typeof import('./pinning') {
  buildConfig.pins = pins;
  let loaded: unknown;
  jest.isolateModules(() => {
    jest.doMock('./config', () => ({ buildConfig }));
    loaded = jest.requireActual('./pinning.ts');
  });
  return loaded as typeof import('./pinning');
}

test('an edition with keys has them checked and hears of refused servers', async () => {
  const { onPinError, pinServers } = load({ 'lms.acme.test': [key, spare] });
  await pinServers();
  expect(mockInitialize).toHaveBeenCalledWith({
    'lms.acme.test': { publicKeyHashes: [key, spare] },
  });
  const listener = jest.fn();
  const stop = onPinError(listener);
  mockListeners.forEach((tell) => tell());
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
  expect(mockListeners.size).toBe(0);
});

test('an edition without keys leaves the library alone: iOS refuses an empty list', async () => {
  mockInitialize.mockClear();
  const { onPinError, pinServers } = load({});
  await pinServers();
  onPinError(() => undefined)();
  expect(mockInitialize).not.toHaveBeenCalled();
});

describe('the setting of an edition', () => {
  function build(setting: string) {
    process.env.EDITION_PINS = setting;
    let config: { extra?: unknown } = {};
    jest.isolateModules(() => (config = jest.requireActual('../../app.config').default));
    return config.extra;
  }
  afterEach(() => delete process.env.EDITION_PINS);

  test.each([
    ['', {}],
    [JSON.stringify({ 'lms.acme.test': [key, spare] }), { 'lms.acme.test': [key, spare] }],
  ])('%s', (setting, pins) => expect(build(setting)).toMatchObject({ pins }));

  test.each([
    ['no JSON', 'lms.acme.test'],
    ['no hosts', 'null'],
    ['a list', JSON.stringify([key, spare])],
    ['an address', JSON.stringify({ 'https://lms.acme.test': [key, spare] })],
    ['one key', JSON.stringify({ 'lms.acme.test': [key] })],
    ['the same key twice', JSON.stringify({ 'lms.acme.test': [key, key] })],
    ['half a key', JSON.stringify({ 'lms.acme.test': [key, 'AAAA'] })],
    ['a key with its kind', JSON.stringify({ 'lms.acme.test': [key, `sha256/${spare}`] })],
  ])('%s keeps it from being built', (_, setting) => expect(() => build(setting)).toThrow());
});
