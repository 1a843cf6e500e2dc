import { createHash, randomUUID, webcrypto } from 'node:crypto';
import appConfig from '../app.config';
import type { UploadOptions } from 'expo-file-system';
import type { BuildConfig } from '../src/platform/config';
import type { Engine } from './engine';
import { EventEmitter, SharedObject } from './shared';
import type { Sheets } from './windows';

type Members = Record<string, unknown>;

/** Parts of Expo that only some apps have; they change how the others behave. */
const absent = /^(ExpoObserve|ExpoAppMetrics|ExpoUpdates|ExpoGo|ExpoDev|ExpoDomWebView)/;

/** Of every file. */
const content = 'photo';

/** Native objects whose members do nothing, and folders in which there is nothing. */
class Thing {
  readonly uri: string;
  readonly exists = false;
  readonly size = content.length;
  constructor(uri: unknown) {
    this.uri = typeof uri === 'string' ? uri : 'file:///';
  }
  list = () => [];
}
Object.setPrototypeOf(
  Thing.prototype,
  new Proxy(SharedObject.prototype, {
    get: (known, key, thing) =>
      key in known || typeof key !== 'string' || key === 'then'
        ? Reflect.get(known, key, thing)
        : () => undefined,
  }),
);

/** Sends a file as the only part of a form. */
class UploadTask extends SharedObject {
  async start(url: string, { uri }: Thing, options: UploadOptions) {
    const { headers, fieldName = '', mimeType: type } = options;
    const form = new FormData();
    form.append(fieldName, new Blob([content], { type }), uri.split('/').at(-1)!);
    const reply = await fetch(url, { method: 'POST', headers, body: form });
    return { status: reply.status, headers: {}, body: await reply.text() };
  }
}

/** Modules that nobody has described do nothing: a new library doesn't need a line here. */
const harmless = (members: Members = {}) =>
  new Proxy(Object.assign(new EventEmitter(), members) as unknown as Members, {
    get(target, key) {
      if (typeof key !== 'string' || key === 'then' || key === 'toJSON') return undefined;
      if (key in target) return target[key];
      if (/^[A-Z][a-z]/.test(key)) return (target[key] = class extends Thing {});
      return key.endsWith('Async') ? async () => null : () => undefined;
    },
  });

export function installExpoModules(
  engine: Engine,
  edition: Partial<BuildConfig>,
  VideoPlayer: unknown,
  sheets: Sheets,
): void {
  const manifest = { ...appConfig, extra: { ...appConfig.extra, ...edition } };
  const secrets = new Map<string, string>();
  const known: Record<string, Members> = {
    ExponentConstants: { manifest, executionEnvironment: 'bare', statusBarHeight: 47 },
    ExpoLocalization: {
      getLocales: () => [{ languageCode: 'en', languageTag: 'en-US' }],
      getCalendars: () => [],
    },
    ExpoCrypto: {
      getRandomValues: (bytes: Uint8Array) => webcrypto.getRandomValues(bytes),
      randomUUID,
      digestStringAsync: async (algorithm: string, text: string) =>
        createHash(algorithm.replace('-', '')).update(text).digest('hex'),
    },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (text: string, key: string) => void secrets.set(key, text),
    },
    ExpoVideo: { VideoPlayer },
    ExponentImagePicker: {
      getMediaLibraryPermissionsAsync: async () => ({ granted: true, accessPrivileges: 'all' }),
      launchImageLibraryAsync: sheets.ask,
    },
    ExpoDocumentPicker: { getDocumentAsync: sheets.ask },
    FileSystem: {
      ...{ documentDirectory: 'file:///documents/', cacheDirectory: 'file:///cache/' },
      FileSystemUploadTask: UploadTask,
    },
  };
  const made = new Map<string, Members>();
  const find = (name: string) => {
    if (absent.test(name)) return undefined;
    if (!made.has(name)) made.set(name, harmless(known[name]));
    return made.get(name);
  };
  engine.globals.expo = {
    ...{ EventEmitter, SharedObject },
    SharedRef: class extends SharedObject {},
    NativeModule: class extends EventEmitter {},
    uuidv4: randomUUID,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: new Proxy(
      {},
      { get: (_, name) => (typeof name === 'string' ? find(name) : undefined) },
    ),
  };
}
