import axios, { AxiosError } from 'axios';
import { store } from '@/core/store';
import { getVideoToken } from './hostedVideo';

test('a video service that never answers is given up, without a dialog over the page', async () => {
  jest.spyOn(axios, 'post').mockImplementation(async (_, __, config) => {
    if (!config?.timeout) return new Promise(() => undefined);
    const { ECONNABORTED } = AxiosError;
    throw new AxiosError('timeout exceeded', ECONNABORTED, config as never, {});
  });
  await expect(getVideoToken('http://video/', 'me', 1)).rejects.toMatchObject({ noInternet: true });
  expect(store.getState().modal.show).toBe(false);
});
