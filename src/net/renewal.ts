import { ownerOf, setLoginInfo } from '@/core/store/loginInfo';
import { persistence, store } from '@/core/store';
import { setCridentials } from '@/core/store/totalInfo';
import { decryptDataWithNativeEncryption } from '@/core/text';
import { inTurn } from '@/platform/commonTask';
import { login, notFound } from './accounts';
import { asFailure, type RequestFailure } from './failure';
import { refusesReCaptcha, withReCaptcha } from './reCaptcha';
import type { LoginRecord } from './records';
import {
  endSession,
  refusesToken,
  sessionIsOver,
  setRestToken,
  setTokenRenewal,
  userHasLeft,
} from './rest';
import { Rests } from './rests';
import { NoResult, setSilentSignIn } from './soapClient';
import { renewUserToken } from './system';

/*
 * What becomes of a session that a service refuses:
 *
 *   REST: 401 ──► a new token? ── yes ──► goes on
 *                      │ no
 *   SOAP: InvalidToken ┴► a stored password? ── none ──────────────► ends: the user signs in
 *                              │                                        ▲
 *                              └► is it right? ── no: it is forgotten ──┘
 *                                   ├ yes ──► goes on with another session
 *                                   └ no word on it ──► stays as it is, and the password rests
 *
 * Where nobody answers, all stays as it is and the next request tries again.
 * SOAP ends a session only for the sake of what somebody waits for.
 */

const current = () => store.getState().loginInfo.data;
const isCurrent = ({ userToken }: LoginRecord) => current()?.userToken === userToken;

/** What the user of a session has now: they may have signed in by hand, or on another page. */
function latestOf(session: LoginRecord): LoginRecord {
  const now = current();
  if (!now || ownerOf(now) !== ownerOf(session)) throw userHasLeft;
  return now;
}

/** The stored passwords, still enciphered, on which a service had no word. */
const resting = new Rests();

/** Milliseconds. A service that fails is soon well again, and nothing loads while the password rests. */
const longestAfterFault = 2 * 60_000;

/** Where a service has answered something else than it was asked: a fault, or "locked". */
function restAfter(reason: unknown, password: string): void {
  if (reason === notFound || refusesReCaptcha(reason)) return;
  const { noInternet, sslPinError, response } = asFailure(reason);
  if (noInternet || sslPinError) return;
  const isFault = reason instanceof NoResult || String(response?.data).includes('Fault>');
  if (isFault) resting.begin(password, longestAfterFault);
  else if (!response) resting.begin(password);
}

/** Whose password it is; nothing when it is wrong. */
async function checkStored(
  userCode: string,
  password: string,
  soapAddress: string,
): Promise<LoginRecord | undefined> {
  if (resting.has(password)) throw new Error('The service had no word on the password.');
  const typed = await Promise.all([userCode, password].map(decryptDataWithNativeEncryption)).catch(
    () => undefined,
  );
  const [name, secret] = typed ?? [];
  // What no longer opens is as good as wrong.
  if (!name || !secret) return undefined;
  const ask = (token: string | null) =>
    login(name, secret, token, soapAddress).catch((reason: unknown) => {
      restAfter(reason, password);
      throw reason;
    });
  const user = await withReCaptcha(ask).catch((reason: unknown) => {
    if (reason !== notFound) throw reason;
  });
  resting.end(password);
  return user ?? undefined;
}

/** Nothing without a password that helps. */
async function signInSilently(session: LoginRecord): Promise<LoginRecord | undefined> {
  // Another page may have done it while this one waited for its turn.
  if (!isCurrent(session)) return latestOf(session);
  const { userCode, password, credentialsFor } = store.getState().totalInfo;
  // It goes only to the service that it was typed for.
  const isForThis = credentialsFor === session.soapAddress;
  if (!userCode || !password || !isForThis) return undefined;
  const user = await checkStored(userCode, password, session.soapAddress);
  if (!isCurrent(session)) return latestOf(session);
  // The password may be that of somebody who tried before.
  if (user && ownerOf(user) === ownerOf(session) && !user.userIsBlocked) {
    setRestToken(user.userWebApiToken);
    store.dispatch(setLoginInfo(user));
    return user;
  }
  // Another may have been typed since.
  if (store.getState().totalInfo.password !== password) return signInSilently(session);
  // Services block a user after some wrong ones: neither another page nor the next start sends it.
  store.dispatch(setCridentials(null, null));
  await persistence.flush();
  return undefined;
}

const signingIn = new Map<string, ReturnType<typeof signInSilently>>();

/** Goes on with another session of the same user; whoever needs one at the same time gets the same. */
async function signInAgain(old: LoginRecord, mayEnd = false): Promise<LoginRecord> {
  const session = latestOf(old);
  if (session.userToken !== old.userToken) return session;
  const owner = ownerOf(session);
  const signIn =
    signingIn.get(owner) ??
    inTurn('sign-in', () => signInSilently(session)).finally(() => signingIn.delete(owner));
  signingIn.set(owner, signIn);
  const next = await signIn;
  if (next) return next;
  if (!isCurrent(session)) return latestOf(session);
  if (mayEnd) await endSession();
  throw sessionIsOver;
}

setSilentSignIn(signInAgain);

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

setTokenRenewal(async () => {
  const session = current();
  if (!session) throw userHasLeft;
  const token = await renewToken(session);
  // A token of the session before would take the place of the new one's.
  if (!isCurrent(session)) return latestOf(session).userWebApiToken;
  return token ?? (await signInAgain(session, true)).userWebApiToken;
});

/** Another page of the browser may have renewed the session for all. */
let known = current();
store.subscribe(() => {
  const before = known;
  known = current();
  if (!known || !before || known.userToken === before.userToken) return;
  if (ownerOf(known) === ownerOf(before)) setRestToken(known.userWebApiToken);
});
