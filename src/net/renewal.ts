import { ownerOf, setLoginInfo } from '@/core/store/loginInfo';
import { sessionOwner } from '@/core/store/owner';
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

/** Signs in with the stored password; it goes only to the service that it was typed for. */
async function signInSilently(session: LoginRecord): Promise<LoginRecord> {
  const { userCode, password, credentialsFor } = store.getState().totalInfo;
  const attempt = `${session.userToken} ${password}`;
  if (!userCode || !password || attempt === refused) throw notFound;
  if ((credentialsFor ?? undefined) !== session.soapAddress) throw notFound;
  const user = await checkSilently(
    await decryptDataWithNativeEncryption(userCode),
    await decryptDataWithNativeEncryption(password),
    soapAddressOf(session),
  ).catch((reason: unknown) => {
    if (reason !== notFound) throw reason;
  });
  const next = user && { ...user, soapAddress: session.soapAddress };
  // The password may be that of somebody who tried before.
  if (!next || ownerOf(next) !== ownerOf(session) || next.userIsBlocked) {
    refused = attempt;
    throw notFound;
  }
  // The user has left meanwhile.
  if (ownerOf(next) !== sessionOwner()) throw notFound;
  setRestToken(next.userWebApiToken);
  store.dispatch(setLoginInfo(next));
  return next;
}

const current = () => store.getState().loginInfo.data;

/** Whether the REST service says itself that the session gives no more tokens. */
const isRefusal = (reason: unknown): boolean =>
  [400, 401, 403].includes(asFailure(reason).response?.status ?? 0) ||
  refusesToken(reason as RequestFailure);

async function renewToken({ userID, userToken }: LoginRecord): Promise<string> {
  return (await renewUserToken(userID, userToken)).Token;
}

async function signInOrEnd(session: LoginRecord): Promise<LoginRecord> {
  try {
    return await signInSilently(session);
  } catch (reason) {
    const now = current();
    if (reason !== notFound || !now || ownerOf(now) !== ownerOf(session)) throw reason;
    // Somebody has signed in by hand or set a new password meanwhile.
    if (now.userToken !== session.userToken) return now;
    const isOver = await renewToken(session).then((token) => {
      setRestToken(token);
      return false;
    }, isRefusal);
    if (!isOver || current()?.userToken !== session.userToken) throw reason;
    await endSession();
    throw sessionIsOver;
  }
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
  try {
    return await renewToken(session);
  } catch (reason) {
    if (!isRefusal(reason)) throw reason;
    return (await signInAgain(session)).userWebApiToken;
  }
});
