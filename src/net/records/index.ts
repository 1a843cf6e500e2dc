export type * from './activity';
export type * from './attachment';
export type * from './comment';
export type * from './exam';
export type * from './home';
export type * from './news';
export type * from './profile';
export type * from './recommendation';
export type * from './search';
export type * from './social';
export type * from './survey';
export type * from './unit';

/** A record that is kept and handed on whole; who reads more of it names its fields there. */
export interface ServerRecord {
  id: number;
  [field: string]: unknown;
}

/** What the server tells about a user who signs in. */
export interface LoginRecord {
  userID: number;
  /** The name typed at sign-in. */
  userCode: string;
  userName: string;
  userSurname: string;
  /** SOAP session token; also renews the REST token. */
  userToken: string;
  userWebApiToken: string;
  webApiURL: string;
  companyServicePassword: string;
  companyUniqueName: string;
  userLanguageCode: number;
  passwordExpired: boolean;
  /** The new password is set without asking for the old one. */
  dontAskOldPass: boolean;
  userIsBlocked: number;
  hasTwoFactorValidation: number;
  twoFactorValidationTimeoutMinute: number;
  /** The SOAP service that signed the user in, noted by the app: nobody else is to get their secrets. */
  soapAddress?: string;
}

/** Values by switch code; 1 means on. */
export type BeforeLoginCustomizations = Record<number, number>;

/** Codes and values come as numbers or as their texts. */
export interface CustomizationEntry {
  code: number | string;
  value: number | string;
}
export type SystemVariable = CustomizationEntry;

export interface ServerLanguage {
  CultureCode: string;
  /** The first two letters of the culture code, added by the app. */
  languageType: string;
}

export interface ScreenTimeLogEntry {
  /** Enciphered; null when the user was not known yet. */
  UserEncID: string | null;
  RouteName: string;
  TotalSeconds: number;
  /** Local time, "YYYY-MM-DD HH:mm:ss". */
  LeaveTime: string;
}
