import type { Callback, Engine, System } from './engine';
import { networking } from './requests';

type Members = Record<string, unknown>;

/** Expo's modules stand elsewhere, and an edition without their services has none of Firebase. */
const absent = /^(RNFB|Expo|EX|NativeUnimoduleProxy$)/;

const version = { major: 0, minor: 86, patch: 3 };
const size = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 };
const pixels = { ...size, width: size.width * size.scale, height: size.height * size.scale };
const sizes = {
  ...{ window: size, screen: size, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
};
const platform = {
  ios: { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' },
  android: { Version: 34, Release: '14', Model: 'Phone', Brand: 'Maker', uiMode: 'normal' },
};
const online = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };

/** Short texts that outlive the app. */
function storage() {
  const texts = new Map<string, string>();
  return {
    multiGet: (keys: string[], done: Callback) =>
      done(...([null, keys.map((key) => [key, texts.get(key) ?? null])] as never[])),
    multiSet: (pairs: [string, string][], done: () => void) => {
      for (const [key, text] of pairs) texts.set(key, text);
      done();
    },
    multiRemove: (keys: string[], done: () => void) => {
      for (const key of keys) texts.delete(key);
      done();
    },
  };
}

type End = (outcome: { finished: boolean; value: number }) => void;

/** Native animations move nothing here, but take their time and tell their end. */
function animations() {
  const running = new Map<number, End>();
  const end = (id: number, finished: boolean) => {
    const tell = running.get(id);
    running.delete(id);
    tell?.({ finished, value: 0 });
  };
  return {
    startAnimatingNode: (
      id: number,
      _node: number,
      { frames = [], iterations = 1 }: { frames?: number[]; iterations?: number },
      tell: End,
    ) => {
      running.set(id, tell);
      const isEndless = iterations < 0;
      if (!isEndless) setTimeout(end, (frames.length * iterations * 1000) / 60, id, true).unref();
    },
    stopAnimation: (id: number) => end(id, false),
  };
}

/** What the app asks of React Native's own modules and those of other libraries. */
const known = (engine: Engine, system: System): Record<string, Members> => ({
  PlatformConstants: {
    getConstants: () => ({
      ...{ isTesting: false, reactNativeVersion: version },
      ...platform[system],
    }),
  },
  DeviceInfo: { getConstants: () => ({ Dimensions: sizes }) },
  SourceCode: { getConstants: () => ({ scriptURL: 'file:///main.jsbundle' }) },
  I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'en_US' }) },
  StatusBarManager: { getConstants: () => ({ HEIGHT: 47 }) },
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
  },
  Appearance: { getColorScheme: () => 'light' },
  BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }) },
  LinkingManager: { getInitialURL: async () => null },
  IntentAndroid: { getInitialURL: async () => null },
  NativeMicrotasksCxx: { queueMicrotask },
  NativeDOMCxx: { linkRootNode: () => ({}) },
  NativePerformanceCxx: { getSupportedPerformanceEntryTypes: () => ['mark'] },
  Networking: networking(engine, system),
  NativeAnimatedModule: animations(),
  NativeAnimatedTurboModule: animations(),
  RNCAsyncStorage: storage(),
  RNCNetInfo: { getCurrentState: async () => online },
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        insets: { top: 47, left: 0, right: 0, bottom: 34 },
        frame: { x: 0, y: 0, width: size.width, height: size.height },
      },
    }),
  },
  WorkletsModule: { installTurboModule: () => true },
  ReanimatedModule: { installTurboModule: () => true },
});

/** Those that nobody has described do nothing: a new library doesn't need a line here. */
const harmless = (members: Members = {}) =>
  new Proxy(members, {
    get: (_, key) => {
      if (typeof key !== 'string' || key === 'then' || key === 'toJSON') return undefined;
      return members[key] ?? (key === 'getConstants' ? () => ({}) : () => undefined);
    },
    has: () => true,
  });

/** Animations that are computed outside React stand still: whatever is asked of them is there. */
const anything = (): unknown =>
  new Proxy(() => undefined, {
    get: (_, key) => (typeof key === 'symbol' || key === 'then' ? undefined : anything()),
    apply: anything,
  });

export function installNativeModules(engine: Engine, system: System): void {
  const described = known(engine, system);
  const made = new Map<string, object>();
  const find = (name: string) => {
    if (absent.test(name)) return null;
    if (!made.has(name)) made.set(name, harmless(described[name]));
    return made.get(name);
  };
  Object.assign(engine.globals, {
    __turboModuleProxy: find,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => typeof name === 'string' && find(name) }),
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    __workletsModuleProxy: anything(),
    __reanimatedModuleProxy: anything(),
  });
}
