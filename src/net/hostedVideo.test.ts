/*
 * Replaces axios.post to see how the video calls treat a service that hangs, refuses a token or
 * fails, and which token the store holds afterwards.
 */
import axios, { AxiosError } from 'axios';
import { store } from '@/core/store';
import { setVideoToken } from '@/core/store/videoInfo';
import { getVideoInfoV2, getVideoToken } from './hostedVideo';

test('a video service that never answers is given up, without a dialog over the page', async () => {
  jest.spyOn(axios, 'post').mockImplementation(async (_, __, config) => {
    // Without a timeout in the request this never settles, so the test itself would run out of
    // time.
    if (!config?.timeout) return new Promise(() => undefined);
    const { ECONNABORTED } = AxiosError;
    throw new AxiosError('timeout exceeded', ECONNABORTED, config as never, {});
  });
  await expect(getVideoToken('http://video/', 'me', 1)).rejects.toMatchObject({ noInternet: true });
  expect(store.getState().modal.show).toBe(false);
});

test.each([
  [401, 'new', 2],
  [404, 'old', 1],
  [503, 'old', 1],
])('a token that was answered with %s: then it is the %s one', async (status, token, questions) => {
  // Started just now, the old token counts as fresh and is tried first.
  store.dispatch(setVideoToken({ token: 'old', startTime: Date.now() }));
  const asked: unknown[] = [];
  jest.spyOn(axios, 'post').mockImplementation(async (address, _, config) => {
    if (address.includes('auth/token')) return { data: { Token: 'new' } };
    // Only questions for the video are noted. After 401 they carry 'old', then 'new'; 404 and 503
    // end after 'old', which stays in the store.
    asked.push(config?.headers?.token);
    if (config?.headers?.token === 'new') return { data: { VideoUri: 'http://video/5.mp4' } };
    throw new AxiosError('', undefined, undefined, {}, { status, headers: {} } as never);
  });
  const isFound = await getVideoInfoV2('5').then(
    ({ VideoUri }) => VideoUri === 'http://video/5.mp4',
    () => false,
  );
  expect(isFound).toBe(token === 'new');
  expect(asked).toHaveLength(questions);
  expect(store.getState().videoInfo.videoTokenInfo?.token).toBe(token);
});
