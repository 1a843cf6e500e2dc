import type { ExpoConfig } from 'expo/config';
import type { BuildConfig } from './src/platform/config';

/**
 * An edition is built by setting EDITION_... variables. What is not set has its development
 * value, which belongs to the stand-in server; a variable set to nothing is an empty value.
 */
const setting = (name: string, development = ''): string =>
  process.env[`EDITION_${name}`] ?? development;

const hex = (text: string) => Buffer.from(text, 'latin1').toString('hex');

const bundleId = setting('BUNDLE_ID', 'com.example.pordexclient');

const edition: BuildConfig = {
  name: setting('NAME', 'ravokeplus'),
  bundleId,
  buildNumber: setting('BUILD_NUMBER', '1'),
  language: setting('LANGUAGE', '0'),
  artBase: setting('ART_BASE', hex('http://localhost:4700/')),
  artService: setting('ART_SERVICE', hex('rudidozu50_service/lms_mobileservice.asmx')),
  custom: setting('CUSTOM'),
  customService: setting('CUSTOM_SERVICE'),
  wsdlTargetNameSpace: setting('WSDL_TARGET_NAMESPACE', hex('http://tempuri.org/')),
  webServiceKey: setting('WEB_SERVICE_KEY', 'devkey00'),
  appVersionNamespace: setting('APP_VERSION_NAMESPACE', 'http://localhost:4700/'),
  reCaptchaDomain: setting('RECAPTCHA_DOMAIN', 'localhost'),
  reCaptchaScript: setting('RECAPTCHA_SCRIPT', 'http://localhost:4700/recaptcha/api.js'),
  cryptoKey: setting('CRYPTO_KEY', '/nwTPG+i78FDns1HtFbdyWCNwLKnc6rbtw/9Aa3mcKk='),
  imageKey: setting('IMAGE_KEY', 'gwdss6HmYG+0NGypLxh5l8wxlvMrda4X6izG0RP6byk='),
  imageVector: setting('IMAGE_VECTOR', '2rAIt/RDYALn/JRtryXlvg=='),
  documentsUrl: setting('DOCUMENTS_URL', 'http://localhost:4700/documents'),
  remoteConfigUrl: setting('REMOTE_CONFIG_URL', 'http://localhost:4700/remoteConfig'),
  storeLookupUrl: setting('STORE_LOOKUP_URL', 'http://localhost:4700/store/lookup'),
  pushEventsUrl: setting('PUSH_EVENTS_URL', 'http://localhost:4700/push/events'),
  helpPageUrl: setting('HELP_PAGE_URL', 'http://localhost:4700/help'),
  privacyNoticeUrl: setting('PRIVACY_NOTICE_URL', 'http://localhost:4700/privacy'),
  samlLoginPage: setting('SAML_LOGIN_PAGE', 'http://localhost:4700/identity/login'),
  videoServiceUrl: setting('VIDEO_SERVICE_URL', 'http://localhost:4700/video/'),
  videoClientId: setting('VIDEO_CLIENT_ID', 'cam-akademi'),
  apkOnFtp: setting('APK_ON_FTP'),
  appId: setting('APP_ID'),
  hasSameBundleId: setting('HAS_SAME_BUNDLE_ID'),
  skipForceUpdate: setting('SKIP_FORCE_UPDATE'),
  skipVersionCheck: setting('SKIP_VERSION_CHECK'),
  helpMenuVisibility: setting('HELP_MENU_VISIBILITY'),
  showBrowseButton: setting('SHOW_BROWSE_BUTTON'),
  updateAddresses: JSON.parse(setting('UPDATE_ADDRESSES') || '{}'),
};

const splash = { image: './assets/splash.png', imageWidth: 160 };

const config: ExpoConfig = {
  name: 'pordex_client',
  slug: 'pordex_client',
  version: '1.0.0',
  scheme: ['zivovezizi', 'ravoke', 'ravokewu', 'ravokefi', 'daduzezuziruz'],
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: bundleId,
    buildNumber: edition.buildNumber,
    supportsTablet: true,
  },
  android: {
    package: bundleId,
    versionCode: Number(edition.buildNumber),
    adaptiveIcon: { foregroundImage: './assets/adaptiveIcon.png', backgroundColor: '#0D7ABA' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    'expo-asset',
    ['expo-camera', { cameraPermission: 'Photos for your posts, and codes that check you in.' }],
    ['expo-image-picker', { photosPermission: 'Photos for your posts and your profile.' }],
    [
      'expo-location',
      { locationWhenInUsePermission: 'Shows that you are where a session takes place.' },
    ],
    'expo-notifications',
    'expo-font',
    'expo-image',
    ['expo-localization', { supportsRTL: true }],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT' }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-splash-screen',
      { ...splash, backgroundColor: '#FFFFFF', dark: { ...splash, backgroundColor: '#121212' } },
    ],
    'expo-status-bar',
    ['expo-video', { supportsBackgroundPlayback: true, supportsPictureInPicture: true }],
  ],
  extra: { ...edition },
};

export default config;
