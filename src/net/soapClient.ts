import { decodeXML } from 'entities';
import { XMLParser } from 'fast-xml-parser';
import axios, {
  type AxiosRequestConfig,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import { editionConfig, serviceConfig, SOAP_TOKEN_RX } from '@/core/edition';
import type { Client } from './client';
import type { LoginRecord } from './records';
import { markFailure, refuseForeignPage, type RequestFailure } from './failure';

export const soapApi: Client = axios.create({
  baseURL: serviceConfig.art_url,
  timeout: editionConfig.timeoutSecond * 1000,
  headers: { 'Content-Type': 'text/xml;charset=utf-8' },
  responseType: 'text',
  transformResponse: (body: unknown) => body,
});

/** The chosen company's service. While somebody is signed in, it is that of their session. */
export function setSoapBaseUrl(address: string): void {
  soapApi.defaults.baseURL = address;
}
export const getSoapBaseUrl = (): string => soapApi.defaults.baseURL ?? '';

type SignInAgain = (refused: LoginRecord, mayEnd?: boolean) => Promise<LoginRecord>;

/** Renews a session whose token was refused. Set by who does it, standing on this client. */
let signInAgain: SignInAgain | undefined;
export const setSilentSignIn = (signIn: SignInAgain) => {
  signInAgain = signIn;
};

/** Another sign-in doesn't help: the service refuses what is sent, not the session. */
export const refusedAnew = new Error('The new session was refused too.');

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Whose token the request holds: they are signed in again when it has run out. */
    renewFor?: LoginRecord;
    /**
     * Somebody waits for the answer, and is asked to sign in when nothing else helps. What the app
     * sends by itself would throw them out each time if it were refused with every session.
     */
    mayEndSession?: boolean;
  }
}

const cdata = (value: unknown) =>
  `<![CDATA[${String(value ?? '').replaceAll(']]>', ']]]]><![CDATA[>')}]]>`;

async function resend(request: InternalAxiosRequestConfig, signIn: Promise<LoginRecord>) {
  const { userToken, userWebApiToken } = await signIn;
  request.headers.set('Access-Token', userWebApiToken);
  request.data = String(request.data).replace(
    SOAP_TOKEN_RX,
    () => `<userToken>${cdata(userToken)}</userToken>`,
  );
  return soapApi.request({ ...request, renewFor: undefined });
}

soapApi.interceptors.response.use(refuseForeignPage);
soapApi.interceptors.response.use(
  (reply: AxiosResponse<string>) => {
    const { renewFor, mayEndSession } = reply.config;
    return renewFor && signInAgain && reply.data.includes('InvalidToken')
      ? resend(reply.config, signInAgain(renewFor, mayEndSession))
      : reply;
  },
  (failure: RequestFailure) => Promise.reject(markFailure(failure)),
);

const escape = (value: unknown) =>
  String(value ?? '')
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;');

/** A value that travels in a CDATA section. */
export const inCdata = (value: unknown) => ({ cdata: value });
type Value = string | number | boolean | null | undefined | ReturnType<typeof inCdata>;

interface EnvelopeOptions {
  namespace?: string;
  /** The course-data operation of videos is sent without it. */
  declaration?: boolean;
}

/** The request of one operation; its values go out in the order given. */
export function envelope(
  operation: string,
  values: Record<string, Value>,
  { namespace = serviceConfig.wsdlTargetNameSpace, declaration = true }: EnvelopeOptions = {},
): string {
  const children = Object.entries(values).map(([name, value]) => {
    const content =
      typeof value === 'object' && value !== null ? cdata(value.cdata) : escape(value);
    return `<${name}>${content}</${name}>`;
  });
  return [
    declaration ? '<?xml version="1.0" encoding="utf-8"?>' : '',
    '<soap:Envelope xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance"',
    ' xmlns:xsd="http://www.w3.org/2001/XMLSchema"',
    ' xmlns:soap="http://schemas.xmlsoap.org/soap/envelope/">',
    `<soap:Body><${operation} xmlns="${escape(namespace).replaceAll('"', '&quot;')}">`,
    ...children,
    `</${operation}></soap:Body></soap:Envelope>`,
  ].join('');
}

/** The service has failed, also where its status says otherwise. */
export class NoResult extends Error {}

/** The text of an operation's result. */
export async function readResult(reply: string, operation: string): Promise<string> {
  const parser = new XMLParser({
    parseTagValue: false,
    processEntities: false,
    trimValues: false,
    cdataPropName: '#cdata',
  });
  const document = parser.parse(reply);
  const result: unknown =
    document['soap:Envelope']?.['soap:Body']?.[`${operation}Response`]?.[`${operation}Result`];
  if (result === undefined) throw new NoResult(`The reply has no result of ${operation}.`);
  if (typeof result === 'string') return decodeXML(result);
  const { '#cdata': raw, '#text': text } = result as {
    '#cdata'?: string | string[];
    '#text'?: string;
  };
  return [raw ?? ''].flat().join('') + decodeXML(text?.trim() ?? '');
}

/** Asks the service at an address something that takes no session, and answers with its result. */
export async function callSoap(
  baseURL: string,
  operation: string,
  values: Record<string, Value>,
  params?: Record<string, string>,
): Promise<string> {
  const reply = await soapApi.post<string>('', envelope(operation, values), { baseURL, params });
  return readResult(reply.data, operation);
}

/**
 * Sends what only a session may send, to the service that the session belongs to, whatever company
 * the app asks meanwhile.
 */
export const postAs = (
  user: LoginRecord,
  message: string,
  config?: Pick<AxiosRequestConfig, 'renewFor' | 'mayEndSession'>,
): Promise<AxiosResponse<string>> =>
  soapApi.post<string>('', message, {
    renewFor: user,
    ...config,
    baseURL: user.soapAddress,
  });
