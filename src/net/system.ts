import { editionConfig, serviceConfig } from '@/core/edition';
import { askedCodes, backendVersionIsOld } from '@/core/rules/switches';
import { store } from '@/core/store';
import { handleSurveyBlacklist } from '@/core/store/survey';
import { succeeded } from './answers';
import { dataOf, filled } from './calls';
import { catchUpOn } from './loadedOnce';
import { routeAddQueryParamater } from './query';
import { customizationEntry, type PasswordRequest } from './records/session';
import { restApi } from './rest';
import { flag, needed, number, optionalList, readAs, record, text, type RecordOf } from './schema';

const noCache = { 'Cache-Control': 'no-cache', Pragma: 'no-cache', Expires: '0' };

const samlTemplates = [253, 254, 255];

/** Until somebody is signed in, only the company's SOAP service tells where these calls go. */
async function postBeforeLogin(...request: Parameters<typeof restApi.post>) {
  if (!store.getState().url.restApiUrl) await catchUpOn('restAddress');
  return restApi.post(...request);
}

export const sendValidationCode = () => restApi.get(serviceConfig.send_validate);

/** Whether the code is right. */
export const validateCode = (code: string) =>
  dataOf(readAs(flag, restApi.get(routeAddQueryParamater(serviceConfig.validate_code, { code }))));

export const sendSSOOneTimePassword = (request: PasswordRequest) =>
  postBeforeLogin(serviceConfig.send_SSO_one_time_password, {
    ...request,
    apiKey: serviceConfig.service_k,
  });

/** Answers with a code that tells what comes of it. */
export const sendSSO = ({ userInfo, reCaptchaToken }: PasswordRequest) =>
  readAs(
    text,
    postBeforeLogin(serviceConfig.send_SSO, {
      apiKey: serviceConfig.service_k,
      userInfo,
      recaptchaToken: reCaptchaToken,
    }),
  );

const passwordCriteria = record({
  PasswordRequirements: optionalList(needed(text)),
  CanUpdatePassword: flag,
});
export const getPasswordCriteria = () =>
  dataOf(readAs(passwordCriteria, restApi.get(serviceConfig.get_password_criteria)));

export const createNewPassword = (newPassword: string) =>
  succeeded(restApi.post(serviceConfig.create_password, { NewPassword: newPassword }));

export const createNewPasswordUsingValidPassword = (
  oldPassword: string,
  newPassword: string,
  MobileToken: string,
) =>
  succeeded(
    restApi.post(backendVersionIsOld() ? '/users' : '/users/UpdatePassword', {
      oldPassword,
      newPassword,
      MobileToken,
    }),
  );

/** What the server has switched. A reply that is no list is a failure: what is known stays. */
const switchesOf = (call: ReturnType<typeof restApi.post>) =>
  dataOf(filled(readAs(optionalList(customizationEntry), call)));

const getVariables = (codes: number[]) =>
  switchesOf(restApi.post(serviceConfig.system_parameters, codes, { headers: noCache }));

export const getSystemParameters = () => getVariables(askedCodes.variables);
export const getSystemParametersForLogos = () => getVariables(askedCodes.logos);

export const getSystemCustomization = () =>
  switchesOf(restApi.post('system/GetSystemCustomizations', askedCodes.customizations));

const tokenReply = record({ Token: needed(text) });

export async function renewUserToken(userID: number, userToken: string) {
  const request = {
    appCode: editionConfig.appCode,
    RefreshToken: { UserToken: userToken, UserId: userID, MobileUUID: editionConfig.mobileUUID },
  };
  const call = restApi.post('token', request, { withoutRenewal: true });
  const { data } = await readAs(tokenReply, call);
  // With a new token the postponed surveys are asked for again.
  store.dispatch(handleSurveyBlacklist({ type: 'removeAll' }));
  return data;
}

export const deleteWebToken = () => restApi.delete('/token', { withoutRenewal: true });

export const acknowledgeLogin = (isLogin: boolean, sessionID: string) =>
  restApi.put(routeAddQueryParamater(serviceConfig.acknowledge_login, { isLogin, sessionID }));

const samlText = record({ TemplateID: needed(number), TemplateText: text });
export type SamlText = RecordOf<typeof samlText>;

/** Fails when the reply is no list. */
export const getSamlLoginText = () =>
  dataOf(
    filled(
      readAs(
        optionalList(samlText),
        postBeforeLogin('Configuration/GetSystemTemplates', samlTemplates),
      ),
    ),
  );

/** By their codes. */
const variablesBeforeLogin = record({ 177: text });

/** The site key that reCAPTCHA knows this customer by. */
export const getReCaptchaSiteKey = async (): Promise<string | null> => {
  try {
    const call = postBeforeLogin(
      'Configuration/VariableListBeforeLogin',
      { apiKey: serviceConfig.service_k },
      // The renewal of a session may itself wait for this answer.
      { withoutRenewal: true, headers: { 'Access-Token': false } },
    );
    return (await readAs(variablesBeforeLogin, call)).data[177] ?? null;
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
  postBeforeLogin('configuration/SendHelpMail', form);
