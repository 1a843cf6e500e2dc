import Constants from 'expo-constants';

/** The address of a download folder, or one for each platform. */
export type UpdateAddress = string | { android?: string; ios?: string };

/** What differs between editions, fixed by app.config.ts when an edition is built. */
export interface BuildConfig {
  name: string;
  /** What the stores and the system know the app by. */
  bundleId: string;
  /** The app's number in the App Store; without it an iPhone is offered no update from there. */
  appId: string;
  /** Counts the builds that went to a store. */
  buildNumber: string;
  /** Language id before a choice is stored. */
  language: string;

  // Addresses in hex text: two digits a character.
  artBase: string;
  artService: string;
  /** Empty when the edition has no service of its own. */
  custom: string;
  customService: string;
  wsdlTargetNameSpace: string;

  webServiceKey: string;
  /** Namespace of the one operation that reports the version of the app. */
  appVersionNamespace: string;
  /** Host that the reCAPTCHA page runs under until the customer's own is known. */
  reCaptchaDomain: string;
  /** Address of the script that a customer's site key is handed to. */
  reCaptchaScript: string;

  // Base64: keys of 32 bytes, shared with the edition's servers, and a vector of 16.
  cryptoKey: string;
  imageKey: string;
  imageVector: string;
  /** Where the cloud documents are; empty when the edition keeps none. */
  documentsUrl: string;
  /** Texts by name that change how the app behaves, as JSON; empty when the edition has none. */
  remoteConfigUrl: string;
  /** Answers by bundle identifier which version the store has; empty when nobody is to be asked. */
  storeLookupUrl: string;
  /** Where a browser hears of pushes during development; empty elsewhere. */
  pushEventsUrl: string;

  /** The maker's pages for whoever can't sign in. */
  helpPageUrl: string;
  privacyNoticeUrl: string;
  /** Where the customers' own sign-in takes place: the address of that page, or a part of it. */
  samlLoginPage: string;
  /** The hosted video service of the teaser; ends in "/". */
  videoServiceUrl: string;
  /** How the edition introduces itself there. */
  videoClientId: string;

  /** By host, what its key may be: SHA-256 in Base64. Hosts without any are trusted as usual. */
  pins: Record<string, string[]>;

  // Flags are set when not empty.
  apkOnFtp: string;
  hasSameBundleId: string;
  /** Set by the text "true" only. */
  skipForceUpdate: string;
  skipVersionCheck: string;
  /** The text "false" hides the Help button. */
  helpMenuVisibility: string;
  showBrowseButton: string;

  /** Download folders by bundle identifier; each address ends in "/". */
  updateAddresses: Record<string, UpdateAddress>;
}

export const buildConfig = Constants.expoConfig?.extra as BuildConfig;
