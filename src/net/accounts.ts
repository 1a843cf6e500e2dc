import { editionConfig, serviceConfig } from '@/core/edition';
import { ownerOf, sessionOwner } from '@/core/session/owner';
import { store } from '@/core/store';
import { setRecaptchaDomain } from '@/core/store/customization';
import { setLoginInfo } from '@/core/store/loginInfo';
import { setUserId } from '@/core/store/screenTimeLog';
import {
  decryptDataWithNativeEncryption,
  encryptDataWithNativeEncryption,
  getDomainFromUrl,
} from '@/core/text';
import type { BeforeLoginCustomizations, LoginRecord } from './records';
import { setRestToken } from './rest';
import { callSoap, envelope, inCdata, setSilentSignIn, soapApi } from './soapClient';

/** The server knows no such company, user or token. */
export const notFound = 204;

export interface CompanyRecord {
  CompanyID?: number | null;
  CompanyServiceURL: string;
}

const device = () => ({
  mobileUUID: editionConfig.mobileUUID,
  applicationID: editionConfig.applicationID,
  OSType: editionConfig.osType,
  appVersion: editionConfig.appVersion,
});

/** The customer's REST address. */
export async function getApiUrl(): Promise<string> {
  const address = await callSoap('GetApiUrl', { WebServiceKey: serviceConfig.service_k });
  store.dispatch(setRecaptchaDomain(getDomainFromUrl(address)));
  return address;
}

export async function getCustomizationBeforeLogin(): Promise<BeforeLoginCustomizations> {
  const switches: BeforeLoginCustomizations | null = JSON.parse(
    await callSoap('GetCustomizationListBeforeLogin', { WebServiceKey: serviceConfig.service_k }),
  );
  // They are stored, and every way to sign in reads them.
  if (typeof switches !== 'object' || !switches) throw new Error('No switches came.');
  return switches;
}

const readUser = (result: string): LoginRecord => {
  if (result === 'recaptchaTokenError') throw notFound;
  const users: unknown = JSON.parse(result);
  if (!Array.isArray(users) || !users[0]) throw notFound;
  return users[0];
};

export async function login(
  userCode: string,
  password: string,
  recaptchaToken?: string | null,
): Promise<LoginRecord> {
  const result = await callSoap(
    'CheckIfUserExists',
    {
      WebServiceKey: serviceConfig.service_k,
      userCode,
      userPassword: password,
      ...(recaptchaToken && { recaptchaToken }),
      ...device(),
    },
    { withoutNewSignIn: true },
  );
  return readUser(result);
}

/** Signs in with the token of a link or with a one-time code. */
export const checkSSO = async (token: string): Promise<LoginRecord> =>
  readUser(
    await callSoap('CheckSSOToken', {
      WebServiceKey: serviceConfig.service_k,
      userToken: token,
      ...device(),
    }),
  );

export async function checkCompany(companyCode: string): Promise<CompanyRecord> {
  const { mobileUUID, appVersion, applicationID, OSType } = device();
  const result = await callSoap('CheckIfCompanyExists', {
    CompanyMobileCode: companyCode,
    mobileUUID,
    appVersion,
    WebServiceKey: serviceConfig.service_k,
    applicationID,
    OSType,
  });
  const company: CompanyRecord | null = JSON.parse(result);
  if (company?.CompanyID == null) throw notFound;
  return company;
}

export const setUserFcmToken = (
  pushId: string,
  userCode: number,
  userToken: string,
  appCode: number,
  ownerPassword: string,
): Promise<unknown> =>
  soapApi.post(
    '',
    envelope('UpdateUserMobilPushID', {
      newPushID: inCdata(pushId),
      OSType: inCdata(editionConfig.osType),
      OwnerPassword: inCdata(ownerPassword),
      userCode: inCdata(userCode),
      appCode: inCdata(appCode),
      userToken: inCdata(userToken),
    }),
    { inBackground: true },
  );

export function updateUserMobileAppVersion(
  userCode: number,
  userToken: string,
  appCode: number,
  appVersion: string,
  ownerPassword: string,
): void {
  const values = { OwnerPassword: ownerPassword, userCode, appCode, userToken, appVersion };
  const namespace = serviceConfig.appVersionNamespace;
  const message = envelope('UpdateUserMobileAppVersion', values, { namespace });
  void soapApi.post('', message, { inBackground: true }).catch(() => undefined);
}

export const deleteUserAccount = async (
  ownerPassword: string,
  userCode: number,
  appCode: number,
  userToken: string,
): Promise<string> => {
  const reply = await soapApi.post<string>(
    '',
    envelope('DeleteUserAccount', {
      OwnerPassword: inCdata(ownerPassword),
      userCode: inCdata(userCode),
      appCode: inCdata(appCode),
      userToken: inCdata(userToken),
      mobileUUID: editionConfig.mobileUUID,
    }),
    // The user is leaving: a token that has run out must not sign them in again.
    { withoutNewSignIn: true },
  );
  return reply.data;
};

export const updateUserMobileUUID = async (
  userCode: number,
  ownerPassword: string,
  mobileUUID: string,
  userToken: string,
  appCode: number,
): Promise<string> => {
  const reply = await soapApi.post<string>(
    '',
    envelope('UpdateUserMobileUUID', {
      OwnerPassword: inCdata(ownerPassword),
      userCode: inCdata(userCode),
      appCode: inCdata(appCode),
      userToken: inCdata(userToken),
      mobileUUID: inCdata(mobileUUID),
    }),
  );
  return reply.data;
};

/** Names the user in the screen-time log, which only knows enciphered ids. */
export async function nameUserInLog({ userID }: LoginRecord): Promise<void> {
  if (userID) store.dispatch(setUserId(await encryptDataWithNativeEncryption(String(userID))));
}

export async function keepUser(user: LoginRecord): Promise<void> {
  await nameUserInLog(user);
  store.dispatch(setLoginInfo(user));
}

let signingIn: Promise<LoginRecord> | undefined;

setSilentSignIn(() => {
  signingIn ??= (async () => {
    const owner = sessionOwner();
    const { userCode, password } = store.getState().totalInfo;
    if (!owner || !userCode || !password) throw notFound;
    const user = await login(
      await decryptDataWithNativeEncryption(userCode),
      await decryptDataWithNativeEncryption(password),
    );
    // The password may be that of somebody who tried before, or the user has left meanwhile.
    if (ownerOf(user) !== owner || owner !== sessionOwner()) throw notFound;
    setRestToken(user.userWebApiToken);
    store.dispatch(setLoginInfo(user));
    return user;
  })().finally(() => {
    signingIn = undefined;
  });
  return signingIn;
});
