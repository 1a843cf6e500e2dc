import type { ExpoConfig } from 'expo/config';
import permissionTexts from './src/l10n/permissionTexts.json';
import type { BuildConfig } from './src/platform/config';

/**
 * An edition is built by setting EDITION_... variables; a variable set to nothing is an empty value.
 */
const setting = (name: string, usual = ''): string => process.env[`EDITION_${name}`] ?? usual;

const missing: string[] = [];
/** What each edition has of its own. The development values belong to the stand-in servers. */
function own(name: string, development: string, { canBeEmpty = false } = {}): string {
  const value = setting(name, development);
  const isSet = canBeEmpty ? process.env[`EDITION_${name}`] !== undefined : setting(name) !== '';
  if (!isSet) missing.push(`EDITION_${name}`);
  return value;
}

const hex = (text: string) => Buffer.from(text, 'latin1').toString('hex');

/**
 * Which keys the servers of an edition may have, as {"host": ["SHA-256 in Base64", "another"]}. A
 * mistake would shut users out, and iOS wants a second key to fall back on.
 */
function pins(): Record<string, string[]> {
  const hosts: unknown = JSON.parse(setting('PINS') || '{}');
  const isValid = ([host, keys]: [string, unknown]) =>
    /^([a-z\d-]+\.)+[a-z][a-z\d-]+$/.test(host) &&
    Array.isArray(keys) &&
    keys.every((key) => /^[A-Za-z\d+/]{43}=$/.test(key)) &&
    new Set(keys).size > 1;
  if (typeof hosts !== 'object' || !Object.entries(hosts ?? { null: null }).every(isValid))
    throw new Error('EDITION_PINS needs two or more keys for each host: {"host": ["…=", "…="]}');
  return hosts as Record<string, string[]>;
}

const bundleId = own('BUNDLE_ID', 'com.example.pordexclient');

const edition: BuildConfig = {
  name: setting('NAME', 'ravokeplus'),
  bundleId,
  buildNumber: own('BUILD_NUMBER', '1'),
  language: setting('LANGUAGE', '0'),
  artBase: own('ART_BASE', hex('http://localhost:4700/'), { canBeEmpty: true }),
  artService: setting('ART_SERVICE', hex('rudidozu50_service/lms_mobileservice.asmx')),
  custom: setting('CUSTOM'),
  customService: setting('CUSTOM_SERVICE'),
  wsdlTargetNameSpace: setting('WSDL_TARGET_NAMESPACE', hex('http://tempuri.org/')),
  webServiceKey: own('WEB_SERVICE_KEY', 'devkey00'),
  appVersionNamespace: own('APP_VERSION_NAMESPACE', 'http://localhost:4700/'),
  reCaptchaDomain: own('RECAPTCHA_DOMAIN', 'localhost'),
  reCaptchaScript: own('RECAPTCHA_SCRIPT', 'http://localhost:4700/recaptcha/api.js'),
  cryptoKey: own('CRYPTO_KEY', '/nwTPG+i78FDns1HtFbdyWCNwLKnc6rbtw/9Aa3mcKk='),
  imageKey: own('IMAGE_KEY', 'gwdss6HmYG+0NGypLxh5l8wxlvMrda4X6izG0RP6byk='),
  imageVector: own('IMAGE_VECTOR', '2rAIt/RDYALn/JRtryXlvg=='),
  documentsUrl: own('DOCUMENTS_URL', 'http://localhost:4700/documents', { canBeEmpty: true }),
  remoteConfigUrl: own('REMOTE_CONFIG_URL', 'http://localhost:4700/remoteConfig', {
    canBeEmpty: true,
  }),
  storeLookupUrl: own('STORE_LOOKUP_URL', 'http://localhost:4700/store/lookup', {
    canBeEmpty: true,
  }),
  pushEventsUrl: setting('PUSH_EVENTS_URL'),
  helpPageUrl: own('HELP_PAGE_URL', 'http://localhost:4700/help'),
  privacyNoticeUrl: own('PRIVACY_NOTICE_URL', 'http://localhost:4700/privacy'),
  samlLoginPage: own('SAML_LOGIN_PAGE', 'http://localhost:4700/identity/login', {
    canBeEmpty: true,
  }),
  videoServiceUrl: own('VIDEO_SERVICE_URL', 'http://localhost:4700/video/'),
  videoClientId: setting('VIDEO_CLIENT_ID', 'cam-akademi'),
  apkOnFtp: setting('APK_ON_FTP'),
  appId: setting('APP_ID'),
  hasSameBundleId: setting('HAS_SAME_BUNDLE_ID'),
  skipForceUpdate: setting('SKIP_FORCE_UPDATE'),
  skipVersionCheck: setting('SKIP_VERSION_CHECK'),
  helpMenuVisibility: setting('HELP_MENU_VISIBILITY'),
  showBrowseButton: setting('SHOW_BROWSE_BUTTON'),
  pins: pins(),
  updateAddresses: JSON.parse(setting('UPDATE_ADDRESSES') || '{}'),
};

/** A file of the edition: its path from here, or a whole one. */
const file = (name: string) => setting(name) || undefined;

const ownIcon = file('ICON');
const splash = { image: file('SPLASH') ?? './assets/splash.png', imageWidth: 160 };
const color = setting('ICON_COLOR') || '#0D7ABA';

/** What companies and special days bring along, as CompanyIcons and SpecialDays name them. */
const launcherIcons = [
  ...['ivqa', 'borvique', 'kalmetegitim'],
  ...['first', 'second', 'third', 'fourth', 'fifth'].map((day) => `specialday${day}`),
];

/** Collects views and crashes; react-native.config.js takes the libraries along on the same terms. */
const collecting: ExpoConfig['plugins'] =
  file('GOOGLE_SERVICES_FILE') && file('GOOGLE_SERVICES_INFO_FILE')
    ? [
        ['@react-native-firebase/app', { ios: { disableSPM: true } }],
        ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
        '@react-native-firebase/crashlytics',
      ]
    : [];

/** All in one entry of its plugin: a second one would empty `forceStaticLinking`. */
const iosBuild = {
  // Apps built with the SDK of iOS 27 don't start without.
  enableSceneSupport: true,
  ...(collecting.length && {
    useFrameworks: 'static',
    forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics'],
  }),
};

const config: ExpoConfig = {
  name: own('DISPLAY_NAME', 'pordex_client'),
  slug: 'pordex_client',
  version: own('VERSION', '1.0.0'),
  scheme: ['zivovezizi', 'ravoke', 'ravokewu', 'ravokefi', 'daduzezuziruz'],
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: ownIcon ?? './assets/icon.png',
  ios: {
    bundleIdentifier: bundleId,
    buildNumber: edition.buildNumber,
    supportsTablet: true,
    // Without it, iPads turn the app whatever it asks for.
    requireFullScreen: true,
    infoPlist: {
      ...permissionTexts.en,
      'UISupportedInterfaceOrientations~ipad': [
        'UIInterfaceOrientationPortrait',
        'UIInterfaceOrientationPortraitUpsideDown',
      ],
    },
    googleServicesFile: file('GOOGLE_SERVICES_INFO_FILE'),
  },
  android: {
    package: bundleId,
    versionCode: Number(edition.buildNumber),
    // Android cuts its shape out of the middle of a picture made for that; any other it shrinks.
    adaptiveIcon:
      ownIcon && !file('ADAPTIVE_ICON')
        ? undefined
        : {
            foregroundImage: file('ADAPTIVE_ICON') ?? './assets/adaptiveIcon.png',
            backgroundColor: color,
          },
    googleServicesFile: file('GOOGLE_SERVICES_FILE'),
    // Libraries and the template bring them along. Pages film with the phone's own camera app.
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    'expo-asset',
    ['expo-camera', { recordAudioAndroid: false }],
    'expo-image-picker',
    // It links the motion sensors in any case: without a text for them the App Store refuses the app.
    [
      'expo-location',
      { locationAlwaysAndWhenInUsePermission: false, locationAlwaysPermission: false },
    ],
    [
      'expo-notifications',
      { icon: file('NOTIFICATION_ICON') ?? './assets/notificationIcon.png', color },
    ],
    'expo-font',
    'expo-image',
    'expo-localization',
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT' }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-splash-screen',
      { ...splash, backgroundColor: '#FFFFFF', dark: { ...splash, backgroundColor: '#121212' } },
    ],
    'expo-status-bar',
    ['./plugins/wholeEdition', missing],
    './plugins/permissionTexts',
    './plugins/uprightTablets',
    './plugins/steadyActivity',
    './plugins/linksOnce',
    // Only asks whether there is a lock.
    ['expo-local-authentication', { faceIDPermission: false }],
    ['./plugins/launcherIcons', edition.custom ? [] : launcherIcons],
    ['expo-video', { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
    ...collecting,
    ['expo-build-properties', { ios: iosBuild }],
  ],
  extra: { ...edition },
};

export default config;
