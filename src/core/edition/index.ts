import type { LoginRecord, PasswordRequest } from '@/net/records';
import { buildConfig } from '@/platform/config';
import { hexToString } from './hex';
import { getLogos } from './logos';
import { restPaths, serviceAddresses } from './service';

export { buildConfig, getLogos, hexToString };
export type { LogoSet } from './logos';

export const serviceConfig = {
  ...restPaths,
  ...serviceAddresses(buildConfig),
  service_k: buildConfig.webServiceKey,
  wsdlTargetNameSpace: hexToString(buildConfig.wsdlTargetNameSpace),
  appVersionNamespace: buildConfig.appVersionNamespace,
};

/** An edition with a service of its own needs no company code. */
export const isBranding = serviceConfig.custom_soap_url !== '';

/** Finds the user token in the body of a SOAP request. */
export const SOAP_TOKEN_RX = /<userToken><!\[CDATA\[(.*?)\]\]><\/userToken>/gis;

/** What is learnt while the app runs and forgotten when it ends. */
interface RunTimeValues {
  /** The request that a resend of the code repeats. */
  ssoParams?: PasswordRequest;
  /** Who gave the right password but not yet the second code. */
  tempLoginInfo?: LoginRecord;
  mobileUUID: string;
  /** 0 on iOS, 1 on Android. */
  osType: string;
  /** Stands before the relative addresses of pictures. */
  imageBaseUrl: string;
  /** The language was just changed by a sign-in or by the user. */
  languageChange: boolean;
}

const runTimeValues: RunTimeValues = {
  ssoParams: undefined,
  tempLoginInfo: undefined,
  mobileUUID: '15343',
  osType: '0',
  imageBaseUrl: '',
  languageChange: false,
};

const constants = {
  ssoCoutdownMinute: 3,
  applicationID: '4',
  /** What sign-in requests report; not the version of the app. */
  appVersion: '1.5',
  maxInputLength: 50,
  /** A home section with more items than this offers to show all. */
  seeAllLimit: 1,
  timeoutSecond: 30,
  appCode: 4,
  /** Milliseconds without typing before a search is sent. */
  searchTimeOut: 500,
  /** Seconds between two reports of the exam log. */
  examTimerInterval: 20,
  brandingAppUpdateAdress: buildConfig.updateAddresses,
} as const;

export const editionConfig = Object.assign(runTimeValues, constants, getLogos());
