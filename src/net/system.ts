import { editionConfig, serviceConfig } from '@/core/edition';
import { askedCodes, backendVersionIsOld } from '@/core/session/switches';
import { store } from '@/core/store';
import { handleSurveyBlacklist } from '@/core/store/survey';
import { dataOf } from './calls';
import type { CustomizationEntry, SystemVariable } from './records';
import { routeAddQueryParamater } from './query';
import { recordsOf } from './recordsOf';
import { restApi, setTokenRenewal } from './rest';

const noCache = { 'Cache-Control': 'no-cache', Pragma: 'no-cache', Expires: '0' };

const samlTemplates = [253, 254, 255];

export const sendValidationCode = () => restApi.get(serviceConfig.send_validate);

export const validateCode = (code: string) =>
  restApi.get(routeAddQueryParamater(serviceConfig.validate_code, { code }));

/** A password that was forgotten or is wanted once. */
export interface PasswordRequest {
  userInfo: string;
  reCaptchaToken?: string | null;
  [field: string]: unknown;
}

export const sendSSOOneTimePassword = (request: PasswordRequest) =>
  restApi.post(serviceConfig.send_SSO_one_time_password, {
    ...request,
    apiKey: serviceConfig.service_k,
  });

export const sendSSO = ({ userInfo, reCaptchaToken }: PasswordRequest) =>
  restApi.post(serviceConfig.send_SSO, {
    apiKey: serviceConfig.service_k,
    userInfo,
    recaptchaToken: reCaptchaToken,
  });

export const getPasswordCriteria = () =>
  restApi.get<{ PasswordRequirements?: unknown; CanUpdatePassword?: unknown } | null>(
    serviceConfig.get_password_criteria,
  );

interface Checked {
  isSuccess?: boolean;
  message?: string;
}

/** Resolves only when the server says that it did what was asked. */
async function checked(route: string, body: object) {
  const reply = await restApi.post<Checked>(route, body);
  if (reply.data?.isSuccess === true) return reply;
  throw { ...reply, data: { ...reply.data, isSuccess: false } };
}

export const createNewPassword = (newPassword: string) =>
  checked(serviceConfig.create_password, { NewPassword: newPassword });

export const createNewPasswordUsingValidPassword = (
  oldPassword: string,
  newPassword: string,
  MobileToken: string,
) =>
  checked(backendVersionIsOld() ? '/users' : '/users/UpdatePassword', {
    oldPassword,
    newPassword,
    MobileToken,
  });

/** What the server has switched. A reply that is no list is a failure: what is known stays. */
async function switchesOf<T>(reply: Promise<{ data: T[] }>) {
  const { data } = await reply;
  if (!Array.isArray(data)) throw new Error('The server sent no list.');
  return recordsOf(data);
}

const getVariables = (codes: number[]) =>
  switchesOf(
    restApi.post<SystemVariable[]>(serviceConfig.system_parameters, codes, { headers: noCache }),
  );

export const getSystemParameters = () => getVariables(askedCodes.variables);
export const getSystemParametersForLogos = () => getVariables(askedCodes.logos);

export const getSystemCustomization = () =>
  switchesOf(
    restApi.post<CustomizationEntry[]>('system/GetSystemCustomizations', askedCodes.customizations),
  );

interface TokenReply {
  Token: string;
}

export async function renewUserToken(userID: number, userToken: string): Promise<TokenReply> {
  const request = {
    appCode: editionConfig.appCode,
    RefreshToken: { UserToken: userToken, UserId: userID, MobileUUID: editionConfig.mobileUUID },
  };
  const { data } = await restApi.post<TokenReply>('token', request, { withoutRenewal: true });
  // With a new token the postponed surveys are asked for again.
  store.dispatch(handleSurveyBlacklist({ type: 'removeAll' }));
  return data;
}

setTokenRenewal(async () => {
  const user = store.getState().loginInfo.data;
  if (!user) throw new Error('Nobody is signed in.');
  return (await renewUserToken(user.userID, user.userToken)).Token;
});

export const deleteWebToken = () => restApi.delete('/token', { withoutRenewal: true });

export const acknowledgeLogin = (isLogin: boolean, sessionID: string) =>
  restApi.put(routeAddQueryParamater(serviceConfig.acknowledge_login, { isLogin, sessionID }));

export interface SamlText {
  TemplateID: number;
  TemplateText: string;
}
export const getSamlLoginText = () =>
  dataOf(restApi.post<SamlText[]>('Configuration/GetSystemTemplates', samlTemplates));

export const getReCaptchaVariables = () =>
  restApi.post<Record<string, string>>('Configuration/VariableListBeforeLogin', {
    apiKey: serviceConfig.service_k,
  });

/** The site key that reCAPTCHA knows this customer by. */
export const getReCaptchaSiteKey = async (): Promise<string | null> => {
  try {
    return (await getReCaptchaVariables()).data[177] ?? null;
  } catch {
    return null;
  }
};

export interface HelpMail {
  NameSurname: string;
  Text: string;
  Mail: string;
  /** The server's own spelling. */
  RecapthchaToken: string | null;
}
export const sendHelpMailForCompanyCodeAvaliable = (form: HelpMail) =>
  restApi.post('configuration/SendHelpMail', form);
