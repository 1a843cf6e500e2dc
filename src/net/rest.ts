import axios, { type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { editionConfig, serviceConfig } from '@/core/edition';
import { acceptLanguage } from '@/core/language';
import { store } from '@/core/store';
import { markFailure, type RequestFailure } from './failure';
import { getRequestUrlNullVariableClear } from './query';

/** What the rest of the app does when a reply of a certain kind arrives. */
const listeners = { answered: [] as (() => void)[], invalidToken: async () => {} };

/** Runs after every successful reply: what waited for the network can go now. */
export const onAnswered = (listener: () => void) => void listeners.answered.push(listener);
export const onInvalidToken = (listener: () => Promise<void>) => {
  listeners.invalidToken = listener;
};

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
  // eslint-disable-next-line no-control-regex
  const cleaned = text.replace(/[\u0000-\u0009\u000b-\u001f\u007f-\u009f\ufeff]/g, '');
  const read = readJson(cleaned);
  return read ? read.value : cleaned;
}

export const restApi = axios.create({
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

export function setRestToken(token: string): void {
  restApi.defaults.headers.common['Access-Token'] = token;
}
export const getRestToken = (): string | undefined =>
  restApi.defaults.headers.common['Access-Token'] as string | undefined;

restApi.interceptors.request.use((request) => {
  request.url = getRequestUrlNullVariableClear(request);
  request.params = undefined;
  request.headers.set('Accept-Language', acceptLanguage(), false);
  return request;
});

/** Renews the access token. Set by the call's own module, which stands on this client. */
let renew: (() => Promise<string>) | undefined;
export const setTokenRenewal = (renewal: () => Promise<string>) => {
  renew = renewal;
};
export const renewalRoute = 'token';

let renewing: Promise<string> | undefined;

/** Calls that meet an expired token together renew it once. */
async function currentToken(expired: unknown): Promise<string> {
  const token = getRestToken();
  if (token && token !== expired) return token;
  const user = store.getState().loginInfo.data?.userID;
  if (!renew || user === undefined) throw new Error('Nobody is signed in.');
  renewing ??= renew().finally(() => {
    renewing = undefined;
  });
  const renewed = await renewing;
  if (store.getState().loginInfo.data?.userID !== user) throw new Error('The user has changed.');
  setRestToken(renewed);
  return renewed;
}

async function resend(request: InternalAxiosRequestConfig): Promise<AxiosResponse> {
  const token = await currentToken(request.headers.get('Access-Token'));
  request.headers.set('Access-Token', token);
  return axios.request(request);
}

const invalidTokenTexts: unknown[] = [
  'Required access token is not valid. You must re-login to obtain a valid access token.',
  'InvalidToken',
];

restApi.interceptors.response.use(
  (reply) => {
    // A text inside JSON may itself hold JSON.
    if (typeof reply.data === 'string') reply.data = parseToObject(reply.data);
    listeners.answered.forEach((listener) => listener());
    return reply;
  },
  async (reason: RequestFailure) => {
    const { response, config } = reason;
    if (response?.status === 500 && invalidTokenTexts.includes(response.data))
      await listeners.invalidToken();
    markFailure(reason);
    if (response?.status === 401 && config && config.url !== renewalRoute)
      return resend(config).catch(() => Promise.reject(reason));
    throw reason;
  },
);
