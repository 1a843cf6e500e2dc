import { editionConfig } from '@/core/edition';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { triggerReGenerateReCaptchaToken } from '@/core/store/customization';
import { StyleVariables } from '@/core/ui';
import { asFailure } from '@/net/failure';
import type { PasswordRequest } from '@/net/records';
import { sendSSO, sendSSOOneTimePassword } from '@/net/system';
import { showLoading } from './loadingDialog';
import type { ChangeStatus } from './loginStatus';

/** What the servers answer, in this spelling, when they take the user for a machine. */
export const reCaptchaError = 'Google RecaptCha Error';
const backDropOpacity = StyleVariables.loginBackdropOpacity;
const currentToken = () => store.getState().customization.reCaptchaToken;

/** A reCAPTCHA token serves once, whatever became of the request. */
const withToken = <T>(request: Promise<T>): Promise<T> =>
  request.finally(() => store.dispatch(triggerReGenerateReCaptchaToken(true)));

function tellFailure(reason: unknown, func: () => void): void {
  const { sslPinError, noInternet, response } = asFailure(reason);
  if (sslPinError) store.dispatch(show(modals.error, { text: language.sslPinningErrorMessage }));
  else if (response?.status === 403 && response.data !== reCaptchaError)
    store.dispatch(show(modals.error, { text: language.oneTimePassWasNotSend, backDropOpacity }));
  else if (noInternet) store.dispatch(show(modals.connectionError, { func, backDropOpacity }));
  else store.dispatch(show(modals.error, { text: language.unexpectedError, backDropOpacity }));
}

const sendOneTimePassword = (request: PasswordRequest) =>
  withToken(sendSSOOneTimePassword({ ...request, recaptchaToken: currentToken() }));

/** Has a one-time password sent, and leads to where it is typed. */
export async function askOneTimePassword(
  userInfo: string,
  changeStatus: ChangeStatus,
): Promise<void> {
  const { mobileUUID } = editionConfig;
  const request: PasswordRequest = { userInfo, mobileUUID, forgotPassword: false };
  showLoading();
  try {
    await sendOneTimePassword(request);
  } catch (reason) {
    tellFailure(reason, () => void askOneTimePassword(userInfo, changeStatus));
    return;
  }
  editionConfig.ssoParams = request;
  store.dispatch(show(modals.oneTimePasswordSent, { backDropOpacity }));
  changeStatus('oneTimeVal');
}

/** Has another one sent to who asked last. */
export async function repeatOneTimePassword(): Promise<void> {
  if (!editionConfig.ssoParams) throw new Error('Nobody has asked for a one-time password.');
  await sendOneTimePassword(editionConfig.ssoParams);
}

export interface ForgotPasswordForm {
  changeStatus: ChangeStatus;
  markWrong: () => void;
}

function tellResult(status: number, result: unknown, form: ForgotPasswordForm): void {
  const code = String(result);
  if (code === '9') {
    store.dispatch(show(modals.newPasswordLinkSent, { backDropOpacity }));
    form.changeStatus('normal');
  } else if (code === '3') {
    store.dispatch(show(modals.newPasswordBlocked, { backDropOpacity }));
    form.changeStatus('normal');
  } else if (code === '10') {
    store.dispatch(
      show(modals.detailedError, { text: language.passwordRememberError, backDropOpacity }),
    );
  } else if (code === '0' && status === 200) {
    store.dispatch(show(modals.forgotPasswordSuccess, { backDropOpacity }));
  } else {
    form.markWrong();
    store.dispatch(
      show(modals.threePartError, {
        text: language.newPasswordCreateInvalidMessage,
        backDropOpacity,
      }),
    );
  }
}

/** Asks for a way to a new password, and tells what comes of it. */
export async function askNewPassword(userInfo: string, form: ForgotPasswordForm): Promise<void> {
  showLoading();
  try {
    const reply = await withToken(sendSSO({ userInfo, reCaptchaToken: currentToken() }));
    tellResult(reply.status, reply.data, form);
  } catch (reason) {
    tellFailure(reason, () => void askNewPassword(userInfo, form));
  }
}
