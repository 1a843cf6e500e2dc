import { AxiosError } from 'axios';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { restApi } from '@/net/rest';

/** A call, and the request that it makes; old servers get another where one is named. */
export type RequestCase = [call: () => Promise<unknown>, request: string, onOldServers?: string];

/** Some requests differ with the age of the company's server. */
export const chooseServer = (kind: 'old' | 'new', catalogueSearch = false) =>
  store.dispatch(
    setCustomizationAfterLogin([
      { code: 343, value: kind === 'new' ? '1' : '0' },
      { code: 324, value: catalogueSearch ? '1' : '0' },
    ]),
  );

const arrived: string[] = [];

/**
 * Notes each request as a line: the method, what isn't usual in its headers, the address, the body.
 * The body of the answer is chosen by the address; without one there is no network.
 */
export function noteRequests(answerTo: (address: string) => string | undefined): string[] {
  restApi.defaults.adapter = async (config) => {
    const { headers, url = '', method = '', data: sent } = config;
    const app = headers.get('Mobile-App');
    const version = headers.get('api-version');
    const marks = [app ? app !== '1' && `app${app}` : 'bare', version && `v${version}`];
    arrived.push([method.toUpperCase(), ...marks, url, sent].filter(Boolean).join(' '));
    const data = answerTo(url);
    if (data === undefined) throw new AxiosError('Network Error', 'ERR_NETWORK', config, {});
    return { status: 200, data, config, statusText: '', headers: {} };
  };
  beforeEach(() => {
    arrived.length = 0;
    chooseServer('new');
  });
  return arrived;
}

/** Makes a test of each call. */
export const testRequests = (cases: readonly RequestCase[]) =>
  test.each(cases.map(([call, request, old = request]) => [request, old, call] as const))(
    '%s',
    async (request, onOldServers, call) => {
      await call();
      chooseServer('old');
      await call();
      expect(arrived).toEqual([request, onOldServers]);
    },
  );
