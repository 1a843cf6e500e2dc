/*
 * Points the service addresses of an edition at one base URL, while `satisfies` checks the keys
 * against BuildConfig.
 */
import type { BuildConfig } from '../src/platform/config';
import { edition } from './keys';

/**
 * Two digits for each UTF-8 byte: "http" becomes "68747470".
 */
const hex = (text: string) => Buffer.from(text).toString('hex');

/** The values of an edition that lead the app to a stand-in server. */
export const editionFor = (url: string) =>
  ({
    artBase: hex(`${url}/`),
    documentsUrl: `${url}/documents`,
    reCaptchaScript: `${url}/recaptcha/api.js`,
    remoteConfigUrl: `${url}/remoteConfig`,
    storeLookupUrl: `${url}/store/lookup`,
    updateAddresses: { [edition.bundleId]: `${url}/downloads/` },
    helpPageUrl: `${url}/help`,
    privacyNoticeUrl: `${url}/privacy`,
    samlLoginPage: `${url}/identity/login`,
    videoServiceUrl: `${url}/video/`,
    pushEventsUrl: `${url}/push/events`,
  }) satisfies Partial<BuildConfig>;
