import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { restApi } from '@/net/rest';
import { soapApi } from '@/net/soapClient';

export type Answer = string | { status: number; body?: string } | 'noAnswer' | 'timeOut';

/** What the servers answer by SOAP operation or REST path, also later, and what arrived there. */
export interface FakeServers {
  answers: Record<string, Answer | Promise<Answer>>;
  arrived: { name: string; address: string; body: string }[];
}

const wrap = (operation: string, result: string) =>
  `<soap:Envelope><soap:Body><${operation}Response><${operation}Result><![CDATA[${result}]]>` +
  `</${operation}Result></${operation}Response></soap:Body></soap:Envelope>`;

/** Stands in for the network under the app's real clients. */
export function fakeServers(answers: FakeServers['answers']): FakeServers {
  const servers: FakeServers = { answers, arrived: [] };
  const adapter = async (config: InternalAxiosRequestConfig): Promise<AxiosResponse> => {
    const body = String(config.data ?? '');
    const operation = /<soap:Body><(\w+)/.exec(body)?.[1];
    const name = operation ?? config.url ?? '';
    servers.arrived.push({ name, address: config.baseURL ?? '', body });
    const known = servers.answers[name] ?? 'noAnswer';
    const answer = known instanceof Promise ? await known : known;
    if (answer === 'noAnswer') throw new AxiosError('Network Error', 'ERR_NETWORK', config, {});
    if (answer === 'timeOut') throw new AxiosError('timeout', 'ECONNABORTED', config, {});
    const { status, body: text = '' } =
      typeof answer === 'string' ? { status: 200, body: answer } : answer;
    const data = operation && status === 200 ? wrap(operation, text) : text;
    const response = { status, data, config, statusText: '', headers: {}, request: {} };
    if (status >= 400) throw new AxiosError('refused', undefined, config, {}, response);
    return response;
  };
  soapApi.defaults.adapter = adapter;
  restApi.defaults.adapter = adapter;
  return servers;
}
