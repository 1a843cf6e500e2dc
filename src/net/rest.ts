import axios, { CanceledError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { editionConfig, serviceConfig } from '@/core/edition';
import { acceptLanguage } from '@/core/language';
import { store } from '@/core/store';
import { sessionOwner } from '@/core/store/owner';
import type { Client } from './client';
import { asFailure, markFailure, refuseForeignPage, type RequestFailure } from './failure';
import { getRequestUrlNullVariableClear } from './query';

/** What the rest of the app does when a reply of a certain kind arrives. */
const listeners = { answered: [] as (() => void)[], invalidToken: async () => {} };

/** Runs after every successful reply: what waited for the network can go now. */
export const onAnswered = (listener: () => void) => void listeners.answered.push(listener);
export const onInvalidToken = (listener: () => Promise<void>) => {
  listeners.invalidToken = listener;
};
/** The server knows the current session no longer. */
export const endSession = (): Promise<void> => listeners.invalidToken();

const readJson = (text: string): { value: unknown } | undefined => {
  try {
    return { value: JSON.parse(text) };
  } catch {
    return undefined;
  }
};

/** Reads a body; some servers leave control characters in their JSON. */
export function parseToObject(text: string): unknown {
  const whole = readJson(text);
  if (whole) return whole.value;
  const cleaned = text.replace(/[\u0000-\u0009\u000b-\u001f\u007f-\u009f\ufeff]/g, '');
  const read = readJson(cleaned);
  return read ? read.value : cleaned;
}

export const restApi: Client = axios.create({
  baseURL: serviceConfig.art_url,
  timeout: editionConfig.timeoutSecond * 1000,
  headers: { common: { 'Mobile-App': '1' } },
  transformResponse: (body: unknown) => (typeof body === 'string' ? parseToObject(body) : body),
});
for (const method of ['post', 'put', 'delete'] as const)
  restApi.defaults.headers[method]['Content-Type'] = 'application/json';

export function setRestBaseUrl(address: string): void {
  restApi.defaults.baseURL = address;
}
export const getRestBaseUrl = (): string => restApi.defaults.baseURL ?? '';

export function setRestToken(token: string | undefined): void {
  if (token) restApi.defaults.headers.common['Access-Token'] = token;
  else delete restApi.defaults.headers.common['Access-Token'];
}
/** From now on the calls go to this user's server, in their name. */
export function callRestAs(user: { webApiURL: string; userWebApiToken: string }): void {
  setRestBaseUrl(user.webApiURL);
  setRestToken(user.userWebApiToken);
}
export const getRestToken = (): string | undefined =>
  restApi.defaults.headers.common['Access-Token'] as string | undefined;

const sessionToken = () => store.getState().loginInfo.data?.userToken;

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Who was signed in when the request was made. */
    owner?: string;
    /** The token of their session, which the body may name. */
    userToken?: string;
    /** The token is not renewed for this request. */
    withoutRenewal?: boolean;
  }
}

restApi.interceptors.request.use(
  (request) => {
    request.url = getRequestUrlNullVariableClear(request);
    request.params = undefined;
    request.headers.set('Accept-Language', acceptLanguage(), false);
    request.owner = sessionOwner();
    request.userToken = sessionToken();
    return request;
  },
  null,
  // At once: whoever makes a request and then signs out has made it as that user.
  { synchronous: true },
);

/** Renews the access token. Set by the call's own module, which stands on this client. */
let renew: (() => Promise<string>) | undefined;
export const setTokenRenewal = (renewal: () => Promise<string>) => {
  renew = renewal;
};

/** Whoever waited for a session of theirs gets none: it would be the next user's. */
export const userHasLeft = new Error('The user has left.');

const renewals = new Map<string, Promise<string>>();

/** Gets a new token; whoever needs one at the same time gets the same. */
export async function renewSession(): Promise<string> {
  const owner = sessionOwner();
  if (!renew || !owner) throw new Error('Nobody is signed in.');
  const renewal = renewals.get(owner) ?? renew().finally(() => renewals.delete(owner));
  renewals.set(owner, renewal);
  const renewed = await renewal;
  if (owner !== sessionOwner()) throw userHasLeft;
  setRestToken(renewed);
  return renewed;
}

/** Requests that a new token didn't open either, and since when. */
const closed = new Map<string, number>();
const nameOf = ({ owner, method, url }: InternalAxiosRequestConfig) => `${owner} ${method} ${url}`;

/** When the server last took a token. */
let acceptedAt = 0;
/** Milliseconds. An open app asks for its notifications more often. */
const longestSilence = 20 * 60_000;

/** Where the server has taken a token for something else since, what it refuses is not the token. */
const isClosed = (request: InternalAxiosRequestConfig): boolean =>
  acceptedAt > (closed.get(nameOf(request)) ?? Infinity) &&
  Math.abs(Date.now() - acceptedAt) < longestSilence;

async function currentToken(request: InternalAxiosRequestConfig): Promise<string> {
  const { owner } = request;
  // What one user asked for never goes out as another's.
  if (!owner || owner !== sessionOwner()) throw new Error('This user is not signed in.');
  const token = getRestToken();
  if (token && token !== request.headers.get('Access-Token')) return token;
  if (isClosed(request) && !renewals.has(owner)) throw new Error('A new token would not open it.');
  return renewSession();
}

/** The session has run out, and only its user can begin another. */
export const sessionIsOver = Object.assign(new Error('The session is over.'), {
  sessionHasEnded: true,
});

/** Why there is no new token says more than that the old one was refused. */
function explain(refusal: RequestFailure, reason: unknown): RequestFailure {
  const { noInternet, sslPinError, sessionHasEnded, code, message } = asFailure(reason);
  if (sessionHasEnded) refusal.sessionHasEnded = true;
  if (sslPinError) refusal.sslPinError = true;
  if (noInternet) Object.assign(refusal, { noInternet, code, message });
  return refusal;
}

async function resend(
  request: InternalAxiosRequestConfig,
  refusal: RequestFailure,
): Promise<AxiosResponse> {
  const token = await currentToken(request).catch((reason) => {
    throw explain(refusal, reason);
  });
  request.headers.set('Access-Token', token);
  if (typeof request.data === 'string' && request.userToken)
    request.data = request.data.replace(JSON.stringify(request.userToken), () =>
      JSON.stringify(sessionToken()),
    );
  return restApi.request({ ...request, withoutRenewal: true }).catch((reason: unknown) => {
    const name = nameOf(request);
    if (asFailure(reason).response?.status === 401 && !closed.has(name))
      closed.set(name, Date.now());
    throw reason;
  });
}

const invalidTokenTexts: unknown[] = [
  'Required access token is not valid. You must re-login to obtain a valid access token.',
  'InvalidToken',
];

export const refusesToken = ({ response }: RequestFailure): boolean =>
  response?.status === 500 && invalidTokenTexts.includes(response.data);

/** An older token may be refused while the session goes on with a newer one, or is getting it. */
async function hasNewerToken({ config }: RequestFailure): Promise<boolean> {
  if (!config?.withoutRenewal) await renewals.get(config?.owner ?? '')?.catch(() => undefined);
  return config?.headers.get('Access-Token') !== getRestToken();
}

/** What was read for a user who has left is nobody's to see. */
const isForNobody = ({ method, owner }: InternalAxiosRequestConfig): boolean =>
  method === 'get' && owner !== undefined && owner !== sessionOwner();

restApi.interceptors.response.use(refuseForeignPage);
restApi.interceptors.response.use(
  (reply) => {
    // That a token was renewed doesn't tell yet that the new one opens anything.
    if (!reply.config.withoutRenewal) acceptedAt = Date.now();
    closed.delete(nameOf(reply.config));
    // A text inside JSON may itself hold JSON.
    if (typeof reply.data === 'string') reply.data = parseToObject(reply.data);
    listeners.answered.forEach((listener) => listener());
    if (isForNobody(reply.config)) throw new CanceledError('The user has left.');
    return reply;
  },
  async (reason: RequestFailure) => {
    const { response, config } = reason;
    const mayRenew = config && !config.withoutRenewal;
    const isOutdated = refusesToken(reason) && (await hasNewerToken(reason));
    if (refusesToken(reason) && !isOutdated && mayRenew) {
      reason.sessionHasEnded = true;
      await endSession();
    }
    markFailure(reason);
    if ((response?.status === 401 || isOutdated) && mayRenew) return resend(config, reason);
    throw reason;
  },
);
