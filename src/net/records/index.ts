export type * from './activity';
export type * from './attachment';
export type * from './comment';
export type * from './exam';
export type * from './home';
export type * from './news';
export type * from './profile';
export type * from './progress';
export type * from './recommendation';
export type * from './search';
export type * from './session';
export type * from './social';
export type * from './survey';
export type * from './unit';

/** A record that is kept and handed on whole; who reads more of it names its fields there. */
export interface ServerRecord {
  id: number;
  [field: string]: unknown;
}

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
