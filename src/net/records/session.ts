import { flag, needed, number, or, record, text, textOrNumber, type RecordOf } from '../schema';

/** What the server tells about a user who signs in. */
export const loginRecord = record({
  userID: needed(number),
  /** The name typed at sign-in. */
  userCode: or(text, ''),
  userName: text,
  userSurname: text,
  /** SOAP session token; also renews the REST token. */
  userToken: or(text, ''),
  userWebApiToken: or(text, ''),
  webApiURL: or(text, ''),
  companyServicePassword: or(text, ''),
  companyUniqueName: or(text, ''),
  /** No language has the code -1. */
  userLanguageCode: or(number, -1),
  passwordExpired: flag,
  /** The new password is set without asking for the old one. */
  dontAskOldPass: flag,
  userIsBlocked: flag,
  hasTwoFactorValidation: flag,
  twoFactorValidationTimeoutMinute: or(number, 0),
});
export type LoginRecord = RecordOf<typeof loginRecord> & {
  /** The SOAP service that signed the user in, noted by the app: nobody else is to get their secrets. */
  soapAddress: string;
};

/** A password that was forgotten or is wanted once. */
export interface PasswordRequest {
  userInfo: string;
  reCaptchaToken?: string | null;
  [field: string]: unknown;
}

/** What the company has switched before anybody signs in, by code; kept as it came. */
export const beforeLoginCustomizations = record({});
export type BeforeLoginCustomizations = Record<number, unknown>;

/** Some switches tell 1 from "1". */
export const customizationEntry = record({ code: needed(textOrNumber), value: textOrNumber });
export type CustomizationEntry = RecordOf<typeof customizationEntry>;
export type SystemVariable = CustomizationEntry;
