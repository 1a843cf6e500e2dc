import Constants from 'expo-constants';

/** The address of a download folder, or one for each platform. */
export type UpdateAddress = string | { android?: string; ios?: string };

/** What differs between editions, fixed by app.config.ts when an edition is built. */
export interface BuildConfig {
  name: string;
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
  /** Where a browser hears of pushes during development; empty elsewhere. */
  pushEventsUrl: string;

  // Flags are set when not empty.
  apkOnFtp: string;
  appId: string;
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
