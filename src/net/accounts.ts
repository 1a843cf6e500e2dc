import { editionConfig, serviceConfig } from '@/core/edition';
import { setLoginInfo } from '@/core/store/loginInfo';
import { store } from '@/core/store';
import { setUserId } from '@/core/store/screenTimeLog';
import { encryptDataWithNativeEncryption } from '@/core/text';
import type { BeforeLoginCustomizations, LoginRecord } from './records';
import { beforeLoginCustomizations, loginRecord } from './records/session';
import { reCaptchaRefused } from './reCaptcha';
import { callRestAs } from './rest';
import { anything, list, needed, read, record, text, type RecordOf } from './schema';
import { callSoap, envelope, getSoapBaseUrl, inCdata, postAs } from './soapClient';

/** The server knows no such company, user or token. */
export const notFound = 204;

/** Only a company that there is has an id. */
const companyRecord = record({ CompanyID: needed(anything), CompanyServiceURL: text });

const device = () => ({
  mobileUUID: editionConfig.mobileUUID,
  applicationID: editionConfig.applicationID,
  OSType: editionConfig.osType,
  appVersion: editionConfig.appVersion,
});

/** The customer's REST address, as their SOAP service tells it. */
export const getApiUrl = (soapAddress = getSoapBaseUrl()): Promise<string> =>
  callSoap(soapAddress, 'GetApiUrl', { WebServiceKey: serviceConfig.service_k });

export async function getCustomizationBeforeLogin(
  soapAddress = getSoapBaseUrl(),
): Promise<BeforeLoginCustomizations> {
  const switches = await callSoap(soapAddress, 'GetCustomizationListBeforeLogin', {
    WebServiceKey: serviceConfig.service_k,
  });
  const known = read(beforeLoginCustomizations, JSON.parse(switches));
  // They are stored, and every way to sign in reads them.
  if (!known) throw new Error('No switches came.');
  return known;
}

/** Whom a server's list of users names; nobody when it is empty. */
export const readUser = (users: string): RecordOf<typeof loginRecord> | undefined =>
  read(list(loginRecord), JSON.parse(users))?.[0];

/** Only an empty list says that there is no such user; "locked", say, is no word on the password. */
const saysNobody = (users: string): boolean => ['[]', 'null'].includes(users.trim());

function userOf(result: string, soapAddress: string): LoginRecord {
  if (saysNobody(result)) throw notFound;
  const user = readUser(result);
  if (!user) throw new Error('The service names no user.');
  return { ...user, soapAddress };
}

/** Whose password this is; the service looks at it only when it takes the reCAPTCHA token. */
export async function login(
  userCode: string,
  password: string,
  recaptchaToken?: string | null,
  soapAddress = getSoapBaseUrl(),
): Promise<LoginRecord> {
  const result = await callSoap(soapAddress, 'CheckIfUserExists', {
    WebServiceKey: serviceConfig.service_k,
    userCode,
    userPassword: password,
    ...(recaptchaToken && { recaptchaToken }),
    ...device(),
  });
  if (result === 'recaptchaTokenError') throw reCaptchaRefused;
  return userOf(result, soapAddress);
}

/** Signs in with the token of a link or with a one-time code. */
export const checkSSO = async (
  token: string,
  soapAddress = getSoapBaseUrl(),
): Promise<LoginRecord> =>
  userOf(
    await callSoap(soapAddress, 'CheckSSOToken', {
      WebServiceKey: serviceConfig.service_k,
      userToken: token,
      ...device(),
    }),
    soapAddress,
  );

/** The common service knows where every company's own is. */
export async function checkCompany(companyCode: string): Promise<{ CompanyServiceURL: string }> {
  const { mobileUUID, appVersion, applicationID, OSType } = device();
  const result = await callSoap(serviceConfig.art_url, 'CheckIfCompanyExists', {
    CompanyMobileCode: companyCode,
    mobileUUID,
    appVersion,
    WebServiceKey: serviceConfig.service_k,
    applicationID,
    OSType,
  });
  const company = read(companyRecord, JSON.parse(result));
  if (!company) throw notFound;
  const { CompanyServiceURL } = company;
  if (!CompanyServiceURL) throw new Error('The company has no service.');
  return { CompanyServiceURL };
}

export const setUserFcmToken = (pushId: string, user: LoginRecord): Promise<unknown> =>
  postAs(
    user,
    envelope('UpdateUserMobilPushID', {
      newPushID: inCdata(pushId),
      OSType: inCdata(editionConfig.osType),
      OwnerPassword: inCdata(user.companyServicePassword),
      userCode: inCdata(user.userID),
      appCode: inCdata(editionConfig.appCode),
      userToken: inCdata(user.userToken),
    }),
  );

export function updateUserMobileAppVersion(appVersion: string, user: LoginRecord): void {
  const { companyServicePassword: OwnerPassword, userID: userCode, userToken } = user;
  const { appCode } = editionConfig;
  const values = { OwnerPassword, userCode, appCode, userToken, appVersion };
  const namespace = serviceConfig.appVersionNamespace;
  const message = envelope('UpdateUserMobileAppVersion', values, { namespace });
  void postAs(user, message).catch(() => undefined);
}

export const deleteUserAccount = async (user: LoginRecord): Promise<string> => {
  const message = envelope('DeleteUserAccount', {
    OwnerPassword: inCdata(user.companyServicePassword),
    userCode: inCdata(user.userID),
    appCode: inCdata(editionConfig.appCode),
    userToken: inCdata(user.userToken),
    mobileUUID: editionConfig.mobileUUID,
  });
  // The user is leaving: a token that has run out must not sign them in again.
  return (await postAs(user, message, { renewFor: undefined })).data;
};

export const updateUserMobileUUID = async (
  mobileUUID: string,
  user: LoginRecord,
): Promise<string> => {
  const message = envelope('UpdateUserMobileUUID', {
    OwnerPassword: inCdata(user.companyServicePassword),
    userCode: inCdata(user.userID),
    appCode: inCdata(editionConfig.appCode),
    userToken: inCdata(user.userToken),
    mobileUUID: inCdata(mobileUUID),
  });
  return (await postAs(user, message)).data;
};

/** Names the user in the screen-time log, which only knows enciphered ids. */
export async function nameUserInLog({ userID }: LoginRecord): Promise<void> {
  if (userID) store.dispatch(setUserId(await encryptDataWithNativeEncryption(String(userID))));
}

/** The session begins; its calls go to its own servers from the same moment. */
export async function keepUser(user: LoginRecord): Promise<void> {
  await nameUserInLog(user);
  callRestAs(user);
  store.dispatch(setLoginInfo(user));
}
