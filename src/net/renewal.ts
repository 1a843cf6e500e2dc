import { ownerOf, setLoginInfo } from '@/core/store/loginInfo';
import { store } from '@/core/store';
import { decryptDataWithNativeEncryption } from '@/core/text';
import { checkPassword, notFound } from './accounts';
import { asFailure, type RequestFailure } from './failure';
import type { LoginRecord } from './records';
import { endSession, refusesToken, sessionIsOver, setRestToken, setTokenRenewal } from './rest';
import { setSilentSignIn, soapAddressOf } from './soapClient';
import { renewUserToken } from './system';

/*
 * A session that has run out goes on by itself: with the token that renews the other, or else with
 * the stored password. Only when the servers themselves refuse both does it end.
 */

/** Gets reCAPTCHA's word for a sign-in that nobody sees. */
let askReCaptcha: (() => Promise<string>) | undefined;
export const setReCaptchaSource = (source: typeof askReCaptcha) => {
  askReCaptcha = source;
};

/** What isn't tried again: after some wrong passwords a service blocks the user. */
let refused: string | undefined;

const checkSilently = async (...credentials: [string, string, string]) => {
  const [userCode, password, soapAddress] = credentials;
  const user = await checkPassword(userCode, password, undefined, soapAddress);
  if (user) return user;
  if (!askReCaptcha) throw new Error('reCAPTCHA is not ready.');
  return checkPassword(userCode, password, await askReCaptcha(), soapAddress);
};

const current = () => store.getState().loginInfo.data;
const isCurrent = ({ userToken }: LoginRecord) => current()?.userToken === userToken;

/** With what the user has, or has got meanwhile: by hand, or on another page of the browser. */
function successorOf(session: LoginRecord): LoginRecord {
  const now = current();
  if (!now || ownerOf(now) !== ownerOf(session)) throw notFound;
  return now;
}

/** A text that no longer opens is as good as none: the user must type it again. */
const decipher = (text: string): Promise<string> =>
  decryptDataWithNativeEncryption(text).catch(() => {
    throw notFound;
  });

/** Signs in with the stored password; it goes only to the service that it was typed for. */
async function signInSilently(session: LoginRecord): Promise<LoginRecord> {
  const { userCode, password, credentialsFor } = store.getState().totalInfo;
  const attempt = `${session.userToken} ${password}`;
  if (!userCode || !password || attempt === refused) throw notFound;
  if ((credentialsFor ?? undefined) !== session.soapAddress) throw notFound;
  const user = await checkSilently(
    await decipher(userCode),
    await decipher(password),
    soapAddressOf(session),
  ).catch((reason: unknown) => {
    if (reason !== notFound) throw reason;
  });
  if (!isCurrent(session)) return successorOf(session);
  const next = user && { ...user, soapAddress: session.soapAddress };
  // The password may be that of somebody who tried before.
  if (!next || ownerOf(next) !== ownerOf(session) || next.userIsBlocked) {
    refused = attempt;
    // Another may have been set since.
    if (store.getState().totalInfo.password !== password) return signInSilently(session);
    throw notFound;
  }
  setRestToken(next.userWebApiToken);
  store.dispatch(setLoginInfo(next));
  return next;
}

/** Whether the REST service says itself that the session gives no more tokens. */
const isRefusal = (reason: unknown): boolean =>
  [400, 401, 403].includes(asFailure(reason).response?.status ?? 0) ||
  refusesToken(reason as RequestFailure);

/** Nothing when the service refuses. */
async function renewToken({ userID, userToken }: LoginRecord): Promise<string | undefined> {
  try {
    return (await renewUserToken(userID, userToken)).Token;
  } catch (reason) {
    if (isRefusal(reason)) return undefined;
    throw reason;
  }
}

async function signInOrEnd(session: LoginRecord): Promise<LoginRecord> {
  try {
    return await signInSilently(session);
  } catch (reason) {
    if (reason !== notFound || !isCurrent(session)) throw reason;
  }
  const token = await renewToken(session);
  if (!isCurrent(session)) return successorOf(session);
  if (token) {
    setRestToken(token);
    throw notFound;
  }
  await endSession();
  throw sessionIsOver;
}

const signingIn = new Map<string, Promise<LoginRecord>>();

/** Goes on with another session of the same user; whoever needs one at the same time gets the same. */
async function signInAgain(refused: LoginRecord): Promise<LoginRecord> {
  const owner = ownerOf(refused);
  const session = current();
  if (!session || ownerOf(session) !== owner) throw notFound;
  if (session.userToken !== refused.userToken) return session;
  const signIn =
    signingIn.get(owner) ?? signInOrEnd(session).finally(() => signingIn.delete(owner));
  signingIn.set(owner, signIn);
  return signIn;
}

setSilentSignIn(signInAgain);

setTokenRenewal(async () => {
  const session = current();
  if (!session) throw notFound;
  const token = await renewToken(session);
  // A token of the session before would take the place of the new one's.
  if (!isCurrent(session)) return successorOf(session).userWebApiToken;
  return token ?? (await signInAgain(session)).userWebApiToken;
});

/** Another page of the browser may have renewed the session for all. */
let known = current();
store.subscribe(() => {
  const before = known;
  known = current();
  if (!known || !before || known.userToken === before.userToken) return;
  if (ownerOf(known) === ownerOf(before)) setRestToken(known.userWebApiToken);
});
