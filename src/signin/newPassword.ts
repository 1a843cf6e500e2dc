import { language } from '@/core/language';
import { hide, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { triggerReGenerateReCaptchaToken } from '@/core/store/customization';
import { setFirstLogin } from '@/core/store/loginInfo';
import { removeHtmlTags } from '@/core/text';
import { StyleVariables } from '@/core/ui';
import { keepUser, login } from '@/net/accounts';
import { asFailure } from '@/net/failure';
import type { LoginRecord } from '@/net/records';
import { routeOpeningPush } from '@/net/push';
import { callRestAs } from '@/net/rest';
import { createNewPassword, getPasswordCriteria } from '@/net/system';
import { showLoading } from './panels/loading';
import { keepCredentials } from './panels/passwordLogin';

const backDropOpacity = StyleVariables.loginBackdropOpacity;
const renewReCaptcha = () => store.dispatch(triggerReGenerateReCaptchaToken(true));

export interface NewPasswordPage {
  markWrong: () => void;
  clear: () => void;
}

/** The rules for who sets a password without the old one: the last is about the old one. */
export async function getCriteria(): Promise<string[] | undefined> {
  const reply = await getPasswordCriteria().catch(() => undefined);
  const rules: unknown = reply?.data?.PasswordRequirements;
  return Array.isArray(rules) ? rules.slice(0, -1) : undefined;
}

/** What the server said of a password that it didn't take. */
function refusalOf(reason: unknown): string | undefined {
  const { data } = asFailure(reason) as { data?: { isSuccess?: boolean; message?: string } };
  return data?.isSuccess === false ? removeHtmlTags(data.message) : undefined;
}

function tellFailure(reason: unknown, page: NewPasswordPage): void {
  store.dispatch(hide());
  renewReCaptcha();
  const { sslPinError } = asFailure(reason);
  const message = refusalOf(reason);
  if (sslPinError) {
    store.dispatch(show(2, { text: language.sslPinningErrorMessage }));
  } else if (message !== undefined) {
    page.markWrong();
    store.dispatch(show(16, { text: language.invalidCriteria, message }));
  } else {
    store.dispatch(show(2, { text: language.unexpectedError }));
  }
}

async function goOnAs(user: LoginRecord, password: string): Promise<void> {
  await keepCredentials(user.userCode, password);
  callRestAs(user);
  await keepUser(user);
  store.dispatch(setFirstLogin(false));
  await NavigationService.navigate('Home');
  // Pushes had to wait for the password.
  void routeOpeningPush();
}

/** Sets the password and signs the user in with it, or tells what is wrong with it. */
export async function saveNewPassword(
  passwordOne: string,
  passwordTwo: string,
  page: NewPasswordPage,
): Promise<void> {
  if (passwordOne !== passwordTwo) {
    page.markWrong();
    store.dispatch(show(2, { text: language.reenterNewPassword }));
    return;
  }
  showLoading();
  try {
    const { data } = await createNewPassword(passwordOne);
    const { congrats: header, continue: buttonText } = language;
    store.dispatch(show(15, { header, text: data.message, buttonText, backDropOpacity }));
    page.clear();
    const { loginInfo, customization } = store.getState();
    const userCode = loginInfo.data?.userCode ?? '';
    const user = await login(userCode, passwordOne, customization.reCaptchaToken).catch(
      () => undefined,
    );
    if (user) await goOnAs(user, passwordOne);
    else renewReCaptcha();
  } catch (reason) {
    tellFailure(reason, page);
  }
}
