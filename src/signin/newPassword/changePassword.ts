import { language } from '@/core/language';
import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { serverText } from '@/core/text/htmlWords';
import { keepUser, login } from '@/net/accounts';
import { asFailure, failureText } from '@/net/failure';
import type { LoginRecord } from '@/net/records';
import { withReCaptcha } from '@/net/reCaptcha';
import { makeOnce } from '@/net/repeats';
import { callRestAs } from '@/net/rest';
import { hideLoading, showLoading } from '../panels/loadingDialog';
import { keepCredentials } from '../panels/passwordLogin';

/** The password is changed, but the sign-in with it has failed. */
export interface OpenSignIn {
  message: string;
  reason: string;
  repeat: () => void;
}

export interface PasswordPage {
  markWrong: () => void;
  clear: () => void;
  /** Nothing: the user is signed in. */
  askToSignIn: (open: OpenSignIn | undefined) => void;
}

export interface PasswordChange {
  newPassword: string;
  send: () => Promise<{ data: { message?: string } }>;
  /** The user is signed in with the new password; the message is the server's. */
  goOn: (message: string) => void;
  /** Shows what to do when no answer came. */
  tellNoAnswer?: (repeat: () => void) => void;
}

/** What the server said of a password that it didn't take. */
function refusalOf(reason: unknown): string | undefined {
  const { data } = asFailure(reason) as { data?: { isSuccess?: boolean; message?: string } };
  return data?.isSuccess === false ? (serverText(data.message) ?? '') : undefined;
}

function tellFailure(reason: unknown, change: PasswordChange, page: PasswordPage): void {
  store.dispatch(hide());
  const { sslPinError, noInternet } = asFailure(reason);
  const message = refusalOf(reason);
  if (sslPinError) {
    store.dispatch(show(modals.error, { text: language.sslPinningErrorMessage }));
  } else if (message !== undefined) {
    page.markWrong();
    store.dispatch(show(modals.detailedError, { text: language.invalidCriteria, message }));
  } else if (noInternet && change.tellNoAnswer) {
    change.tellNoAnswer(() => void changePassword(change, page));
  } else {
    store.dispatch(show(modals.error, { text: failureText(reason) }));
  }
}

/** From now on only the new password signs in, whatever becomes of the next steps. */
async function keepNewPassword(newPassword: string): Promise<void> {
  const user = store.getState().loginInfo.data;
  if (!user) return;
  await keepCredentials(user.userCode, newPassword, user);
  store.dispatch(setLoginInfo({ ...user, passwordExpired: false, dontAskOldPass: false }));
}

function signInWith(newPassword: string): Promise<LoginRecord> {
  const { userCode = '', soapAddress } = store.getState().loginInfo.data ?? {};
  return withReCaptcha((token) => login(userCode, newPassword, token, soapAddress));
}

interface Changed {
  message: string;
  /** Signed in already. */
  user?: LoginRecord;
}

/** After a change without an answer, only a sign-in tells whether the new password holds. */
const sendOnce = ({ newPassword, send }: PasswordChange): Promise<Changed> =>
  makeOnce<Changed>(
    ['password', newPassword],
    async () => ({ message: serverText((await send()).data.message) ?? '' }),
    async () => {
      const user = await signInWith(newPassword);
      // What was typed is the old password, which the server wants changed.
      if (user.passwordExpired || user.dontAskOldPass) return undefined;
      return { message: '', user };
    },
  );

async function signInAgain(change: PasswordChange, changed: Changed, page: PasswordPage) {
  const { message } = changed;
  showLoading();
  try {
    const user = changed.user ?? (await signInWith(change.newPassword));
    callRestAs(user);
    await keepUser(user);
  } catch (reason) {
    hideLoading();
    const repeat = () => void signInAgain(change, { message }, page);
    return page.askToSignIn({ message, reason: failureText(reason), repeat });
  }
  page.askToSignIn(undefined);
  change.goOn(message);
}

/** Changes the password and signs the user in with it, or tells what is wrong. */
export async function changePassword(change: PasswordChange, page: PasswordPage): Promise<void> {
  showLoading();
  let changed: Changed;
  try {
    changed = await sendOnce(change);
  } catch (reason) {
    return tellFailure(reason, change, page);
  }
  page.clear();
  await keepNewPassword(change.newPassword);
  await signInAgain(change, changed, page);
}
