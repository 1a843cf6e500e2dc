/*
 * Runs Expo's prebuild for two editions, one on development defaults and one with a customer's
 * settings, and checks the iOS and Android files that come out. Both are generated once, before
 * the tests, and shared by most of them; a test only looks files up through the readers that
 * `generate` returns. Two tests also run tools of their own: the script that writes the app's
 * config, and the autolinking command. Each project copy is a temporary folder, noted in a list so
 * that it is removed at the end.
 */
import { execFile } from 'node:child_process';
import * as fs from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { languages } from '@/core/language/languages';
import permissionTexts from '@/l10n/permissionTexts.json';

const folders: string[] = [];
// Removing a folder deletes the symbolic links in it, not what they point to, so the real sources,
// assets and node_modules stay.
afterAll(() => folders.forEach((folder) => fs.rmSync(folder, { recursive: true, force: true })));

/** A copy of the project, as far as builds read it, with more files. */
function copyProject(files: Record<string, string>): string {
  // The random ending keeps copies apart, as two editions are generated at the same time.
  const folder = fs.mkdtempSync(join(tmpdir(), 'edition-'));
  folders.push(folder);
  // These land beside package.json, so a name can't contain a folder, and a name that is linked
  // below would make `symlinkSync` throw.
  for (const [name, text] of Object.entries(files)) fs.writeFileSync(join(folder, name), text);
  // Scaled pictures are kept for the next time.
  const cache = join(__dirname, 'node_modules/.cache/nativeProjects');
  // With `recursive`, a folder that is already there is no error.
  fs.mkdirSync(cache, { recursive: true });
  fs.symlinkSync(cache, join(folder, '.expo'));
  for (const name of ['app.config.ts', 'assets', 'node_modules', 'plugins', 'src'])
    fs.symlinkSync(join(__dirname, name), join(folder, name));
  // It is rewritten.
  fs.cpSync(join(__dirname, 'package.json'), join(folder, 'package.json'));
  return folder;
}

/**
 * What the child processes inherit. A variable that is already set wins over .env.local, and Jest
 * sets NODE_ENV to "test", so either could change what an edition gets.
 */
const ownEnvironment = Object.fromEntries(
  Object.entries(process.env).filter(([name]) => !/^(EDITION_|EXPO_NO_DOTENV|NODE_ENV)/.test(name)),
) as NodeJS.ProcessEnv;

/** Generates the native projects of an edition, outside the tree; answers what reads their files. */
async function generate(settings: Record<string, string>, files: Record<string, string> = {}) {
  const folder = copyProject(files);
  // The caller's settings come last and so can override DEVELOPMENT. VERSION: '2.3.1' becomes
  // EDITION_VERSION=2.3.1.
  const edition = Object.entries({ DEVELOPMENT: '1', ...settings }).map(([name, value]) => [
    `EDITION_${name}`,
    value,
  ]);
  const env = { ...ownEnvironment, ...Object.fromEntries(edition), CI: '1', EXPO_OFFLINE: '1' };
  const cli = join(__dirname, 'node_modules/expo/bin/cli');
  // Rejects when prebuild exits with an error, so `beforeAll` fails before any test reads half a
  // project. `--no-install` leaves packages and pods alone.
  await promisify(execFile)(process.execPath, [cli, 'prebuild', '--no-install'], {
    cwd: folder,
    env: { ...env, EXPO_NO_TELEMETRY: '1' },
  });

  // Prebuild derives the name of the Xcode project from the app's name, so it is looked up here
  // and not assumed.
  const [project = ''] = fs
    .readdirSync(join(folder, 'ios'))
    .filter((name) => name.endsWith('.xcodeproj'))
    .map((name) => name.replace('.xcodeproj', ''));
  // A string pattern replaces its first match only, so a path may have PROJECT in it once.
  const pathOf = (path: string) => join(folder, path.replace('PROJECT', project));
  return {
    has: (path: string) => fs.existsSync(pathOf(path)),
    // As Base64, two pictures can be compared as plain strings.
    bytes: (path: string) => fs.readFileSync(pathOf(path), 'base64'),
    text: (path: string) => fs.readFileSync(pathOf(path), 'utf8'),
  };
}
type Projects = Awaited<ReturnType<typeof generate>>;

/**
 * Answers the first group of every match. The pattern needs the g flag: `matchAll` throws without
 * it.
 */
const all = (text: string, pattern: RegExp) =>
  [...text.matchAll(pattern)].map(([, found]) => found);

const infoPlist = 'ios/PROJECT/Info.plist';
const manifest = 'android/app/src/main/AndroidManifest.xml';
const resources = 'android/app/src/main/res';
/**
 * The files that each picture setting ends up in; one size stands for the others.
 */
const pictures = {
  icon: ['ios/PROJECT/Images.xcassets/AppIcon.appiconset/App-Icon-1024x1024@1x.png'],
  launcher: [`${resources}/mipmap-hdpi/ic_launcher.webp`],
  splash: [
    'ios/PROJECT/Images.xcassets/SplashScreenLogo.imageset/image.png',
    `${resources}/drawable-hdpi/splashscreen_logo.png`,
  ],
  notification: [`${resources}/drawable-hdpi/notification_icon.png`],
};

/** The list or the value that a property list has under a key. */
const valuesOf = (projects: Projects, key: string) => {
  // Without the key there is no second part, and the answer is an empty list.
  const [, list = ''] = projects.text(infoPlist).split(`<key>${key}</key>`);
  // Right after the key comes either an array, read up to its first closing tag, or one value on
  // the next line. The second pattern takes the text out of <string>audio</string> as "audio" and
  // turns <true/> into "true".
  return all(
    /^\s*<array>.*?<\/array>|^.*?\n.*?\n/s.exec(list)?.[0] ?? '',
    /<(?:string>)?([^<>]+?)(?:<\/string>|\/>)/g,
  );
};

let development: Projects;
let customer: Projects;
beforeAll(async () => {
  // The customer sets both Google files, on which app.config.ts adds the Firebase plugins. It sets
  // ICON without ADAPTIVE_ICON, which leaves the adaptive icon out, so Android's launcher picture
  // has to come from ICON.
  [development, customer] = await Promise.all([
    generate({}),
    generate(
      {
        DISPLAY_NAME: 'Çınar Akademi',
        BUNDLE_ID: 'com.example.cinar',
        VERSION: '2.3.1',
        CUSTOM: '687474703a2f2f6c6f63616c686f73742f',
        ICON: './assets/favicon.png',
        SPLASH: './assets/icon.png',
        NOTIFICATION_ICON: './assets/adaptiveIcon.png',
        GOOGLE_SERVICES_FILE: './services.json',
        GOOGLE_SERVICES_INFO_FILE: './services.plist',
      },
      {
        'services.json': '{"project_info":{"project_number":"1"}}',
        'services.plist':
          '<plist version="1.0"><dict><key>GCM_SENDER_ID</key><string>1</string></dict></plist>',
      },
    ),
  ]);
}, 240_000);

// Expo generates the native projects anew for each edition.
jest.setTimeout(240_000);

test('an edition has its own name, identity and pictures', () => {
  for (const [projects, name, id, version] of [
    [development, 'pordex_client', 'com.example.pordexclient', '1.0.0'],
    [customer, 'Çınar Akademi', 'com.example.cinar', '2.3.1'],
  ] as const) {
    expect(valuesOf(projects, 'CFBundleShortVersionString')).toEqual([version]);
    expect(projects.text('android/app/build.gradle')).toContain(`versionName "${version}"`);
    expect(valuesOf(projects, 'CFBundleDisplayName')).toEqual([name]);
    expect(projects.text(`${resources}/values/strings.xml`)).toContain(`"app_name">${name}<`);
    expect(projects.text('ios/PROJECT.xcodeproj/project.pbxproj')).toContain(`= "${id}";`);
    expect(projects.text('android/app/build.gradle')).toContain(`applicationId '${id}'`);
  }
  // The path stands on both sides only so that a failure names the picture; being equal, it leaves
  // the bytes to make the difference.
  for (const path of Object.values(pictures).flat())
    expect([path, customer.bytes(path)]).not.toEqual([path, development.bytes(path)]);
});

test('what Xcode and Gradle build has the servers and keys of .env.local, or fails', async () => {
  /** What both run to write the edition into the app. */
  const build = async (settings: string) => {
    // As `ownEnvironment` has no EDITION_ variables, .env.local is the only source of settings
    // here.
    const folder = copyProject({ '.env.local': settings });
    const script = join(__dirname, 'node_modules/expo-constants/scripts/getAppConfig.js');
    const run = promisify(execFile);
    // The folder is given twice: as the project to read and as the place to write app.config to.
    await run(process.execPath, [script, folder, folder], { cwd: folder, env: ownEnvironment });
    return JSON.parse(fs.readFileSync(join(folder, 'app.config'), 'utf8'));
  };
  // An empty key counts as missing, since `own` accepts an empty value only with `canBeEmpty`.
  // Should the build succeed, `error` would be the parsed config, which has no message, and the
  // next check would fail.
  const error: Error = await build('EDITION_CRYPTO_KEY=').catch((reason) => reason);
  expect(error.message).toMatch(/The edition lacks .*EDITION_ART_BASE,.* EDITION_CRYPTO_KEY,/);

  // Takes the names between "lacks" and the first colon and numbers them: the first gets 1, the
  // second 2. As each value differs, a setting that reached the wrong field would show below.
  const [, list = ''] = /lacks (.*?):/.exec(error.message) ?? [];
  const settings = list.split(', ').map((name, index) => `${name}=${index + 1}`);
  const { extra, version } = await build(settings.join('\n'));
  expect(settings).toContain(`EDITION_CRYPTO_KEY=${extra.cryptoKey}`);
  expect(settings).toContain(`EDITION_VERSION=${version}`);
  // The plain-text development addresses name localhost, so one that was left over anywhere in
  // `extra` would be found.
  expect(JSON.stringify(extra)).not.toContain('localhost');
});

test('only an edition with an account at the push service brings its files', () => {
  const files = ['ios/PROJECT/GoogleService-Info.plist', 'android/app/google-services.json'];
  // `has` can be handed over bare because it is a closure that doesn't use `this`; it ignores the
  // index that `map` passes along.
  expect(files.map(customer.has)).toEqual([true, true]);
  expect(files.map(development.has)).toEqual([false, false]);
});

test('only an edition with both files starts and links what collects views and crashes', async () => {
  const starts = ({ text }: Projects) => [
    text('ios/PROJECT/AppDelegate.swift').includes('FirebaseApp.configure()'),
    text('android/app/build.gradle').includes('com.google.firebase.crashlytics'),
  ];
  expect([starts(customer), starts(development)]).toEqual([
    [true, true],
    [false, false],
  ]);

  const linker = 'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js';
  const links = async (platform: string, both: string) => {
    // The values are no real paths: what counts is whether both are filled in. An empty second one
    // has to switch off all three libraries.
    const settings = {
      EDITION_GOOGLE_SERVICES_FILE: 'a',
      EDITION_GOOGLE_SERVICES_INFO_FILE: both,
    };
    const { stdout } = await promisify(execFile)(
      process.execPath,
      [linker, 'react-native-config', '-p', platform, '--json'],
      { cwd: __dirname, env: { ...process.env, ...settings } },
    );
    const names = Object.keys(JSON.parse(stdout).dependencies);
    // Proves that the linker listed libraries at all, so that a count of 0 means Firebase was left
    // out and not that the output was empty.
    expect(names).toContain('react-native-webview');
    return names.filter((name) => name.startsWith('@react-native-firebase/')).length;
  };
  for (const platform of ['ios', 'android'])
    expect([await links(platform, 'b'), await links(platform, '')]).toEqual([3, 0]);
});

test('every edition takes the links, stands upright, and plays on in the background', () => {
  const schemes = ['zivovezizi', 'ravoke', 'ravokewu', 'ravokefi', 'daduzezuziruz'];
  const upright = ['UIInterfaceOrientationPortrait', 'UIInterfaceOrientationPortraitUpsideDown'];
  for (const projects of [development, customer]) {
    // iOS may list further schemes beside these; Android, below, must have exactly these in this
    // order.
    expect(valuesOf(projects, 'CFBundleURLSchemes')).toEqual(expect.arrayContaining(schemes));
    expect(valuesOf(projects, 'UISupportedInterfaceOrientations')).toEqual(upright);
    expect(valuesOf(projects, 'UISupportedInterfaceOrientations~ipad')).toEqual(upright);
    expect(valuesOf(projects, 'UIRequiresFullScreen')).toEqual(['true']);
    // An exact list, so a plugin that brings another background mode along fails here.
    expect(valuesOf(projects, 'UIBackgroundModes')).toEqual(['audio']);

    // The first activity of the manifest, up to its closing tag. If none is found, the text is
    // empty and the checks on it fail.
    const [main = ''] = /<activity .*?<\/activity>/s.exec(projects.text(manifest)) ?? [];
    expect(all(main, /android:scheme="(.*?)"/g)).toEqual(schemes);
    expect(main).toContain('android:screenOrientation="portrait"');
    expect(projects.text(manifest)).toMatch(/<property [^>]*RESTRICTED_RESIZABILITY" \S+="true"/);
    expect(projects.text(manifest)).toContain('FOREGROUND_SERVICE_MEDIA_PLAYBACK');
  }
});

test('every edition starts by a scene on iOS, and its frameworks are linked as they need', () => {
  for (const [projects, linked] of [
    [development, []],
    [customer, ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics']],
  ] as const) {
    expect(valuesOf(projects, 'UISceneDelegateClassName')).toEqual(['EXExpoAppSceneDelegate']);
    const appDelegate = projects.text('ios/PROJECT/AppDelegate.swift');
    expect(appDelegate).toContain('ExpoReactNativeFactoryProvider {');
    expect(appDelegate).not.toContain('startReactNative');
    const build = JSON.parse(projects.text('ios/Podfile.properties.json'));
    // The properties file keeps the list as a string, so it is JSON within JSON and parsed twice.
    // An edition without Firebase must have "[]" there: a missing property would make the parsing
    // throw.
    expect(JSON.parse(build['ios.forceStaticLinking'])).toEqual(linked);
  }
});

test('no keyboard, display or setting makes the Android activity anew', () => {
  const [, changes = ''] = /configChanges="(.*?)"/.exec(development.text(manifest)) ?? [];
  // Android recreates an activity on a change that isn't listed here. Order means nothing in the
  // manifest, so the names are sorted; these must be in alphabetical order, too.
  expect(changes.split('|').sort()).toEqual([
    ...['assetsPaths', 'colorMode', 'density', 'fontScale', 'fontWeightAdjustment', 'keyboard'],
    ...['keyboardHidden', 'layoutDirection', 'locale', 'navigation', 'orientation'],
    ...['screenLayout', 'screenSize', 'smallestScreenSize', 'touchscreen', 'uiMode'],
  ]);
});

test('Android forgets an old link or push before anything reads it', () => {
  const activity = development.text(
    'android/app/src/main/java/com/example/pordexclient/MainActivity.kt',
  );
  // Both lines must stand in a block that closes before `super.onCreate`, with no other closing
  // brace between. After that call the old intent could already have been read.
  expect(activity).toMatch(
    /intent\.data = null\s+intent\.removeExtra\("google\.message_id"\)\s+}[^}]*super\.onCreate\(/,
  );
});

test('permissions are asked for what features use, in the language of the phone', () => {
  for (const projects of [development, customer]) {
    expect(all(projects.text(infoPlist), /<key>(NS\w+UsageDescription)/g).sort()).toEqual(
      Object.keys(permissionTexts.en).sort(),
    );
    // The App Store asks for it, as a library links the sensors.
    expect(valuesOf(projects, 'NSMotionUsageDescription')).toHaveLength(1);
    // Plugins would put their own English words there.
    for (const [key, text] of Object.entries(permissionTexts.en))
      expect(valuesOf(projects, key)).toEqual([text]);
    // Takes the last part of each name: android.permission.CAMERA gives CAMERA. The lookahead
    // skips a tag that goes on to say "remove", which is how a blocked permission stands in the
    // manifest.
    const held = all(projects.text(manifest), /permission\.(\w+)"(?![^>]*"remove")/g);
    expect(held).toEqual(expect.arrayContaining(['CAMERA', 'ACCESS_FINE_LOCATION']));
    // Joined, the names are searched at once, and parts of names suffice: AUDIO finds
    // RECORD_AUDIO, too.
    expect(held.join()).not.toMatch(/AUDIO|BACKGROUND|ACTIVITY|ALERT|AD_ID/);
  }
  // iOS calls the language zh-Hans. Comparing whole lists catches a language without texts as well
  // as texts without a language.
  const codes = Object.values(languages).map(({ code }) => code.replace('zh', 'zh-Hans'));
  expect(Object.keys(permissionTexts).sort()).toEqual(codes.sort());
  const greek = customer.text('ios/PROJECT/Supporting/el.lproj/InfoPlist.strings');
  for (const [key, text] of Object.entries(permissionTexts.el))
    expect(greek).toContain(`${key} = "${text}";`);
});
