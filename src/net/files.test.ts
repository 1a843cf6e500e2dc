/*
 * Sends files to a local development server and checks what the caller gets: an id, the server's
 * refusal, a cancellation or a time-out. One server serves the whole run, and its state and the
 * modal are reset before each test. Most tests sign in, upload, and then look at the result or at
 * the requests that arrived. The last one replaces the sending function for a single call, to
 * control progress and time itself.
 */
import { startDevServer, type DevServer } from '../../devserver';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { hide } from '@/core/store/modal';
import type { PickedFile } from '@/platform/pickFile';
import { sendFile, type UploadRequest } from '@/platform/upload';
import { signInSomebody } from '@/testing/signIn';
import { failureText } from './failure';
import { checkFileCanUpload, fileUpload, refusalOf, uploadFile } from './files';
import './system';
import { getAttachmentInfo } from './tasks';

// The mock still calls the real function, so uploads really travel unless a test replaces one
// call. Jest hoists this above the imports, hence the real module is fetched inside.
jest.mock('@/platform/upload', () => {
  const { sendFile } = jest.requireActual<typeof import('@/platform/upload')>('@/platform/upload');
  return { sendFile: jest.fn(sendFile) };
});

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());
beforeEach(() => {
  server.reset();
  store.dispatch(hide());
});

const pick = (name: string, content: string, type = 'text/plain'): PickedFile => {
  const file = new File([content], name, { type });
  return { name, type, size: file.size, uri: 'blob:', content: file };
};
/**
 * Announcement and upload share one address; only the announcement has a fileName in its query.
 */
const sent = () => server.arrived('/anadolucam/api/files').filter(({ query }) => !query.fileName);
/**
 * Both handlers belong to one `then`, so the failed expectation for an upload that succeeds is not
 * taken for its reason.
 */
const reasonOf = (upload: Promise<unknown>) =>
  upload.then(
    () => expect(undefined).toBe('a failure'),
    (reason: unknown) => reason,
  );

test('a file arrives whole, under its name, and can be fetched again', async () => {
  await signInSomebody(server);
  // Four characters but five bytes in UTF-8, as ç takes two: 300,000 times 5 gives the 1,500,000
  // expected below, where counting characters would give 1,200,000.
  const content = 'çay '.repeat(300_000);
  const id = await uploadFile(pick('Rapor & özet #1.txt', content));
  const { attachment } = await getAttachmentInfo(Number(id));
  expect(attachment).toMatchObject({ attachmentName: 'Rapor & özet #1.txt', size: 1_500_000 });
  const again = await fetch(attachment.fileUrl!);
  expect(await again.text()).toBe(content);
});

test('a token that has run out meanwhile is renewed, and the file sent again', async () => {
  const { userID } = await signInSomebody(server);
  const file = pick('a.txt', 'tea');
  await checkFileCanUpload(file);
  // Expiring only after the announcement makes the file itself meet the 401.
  server.expireTokens({ user: userID, service: 'rest' });
  expect(await fileUpload(file)).toMatch(/^\d+$/);
  expect(sent().map(({ status }) => status)).toEqual([401, 200]);
});

test("a refused file tells the server's reason and is not sent", async () => {
  await signInSomebody(server);
  const reason = await reasonOf(uploadFile(pick('virus.exe', 'x')));
  expect(refusalOf(reason)).toBe('Program dosyaları yüklenemez.');
  expect(sent()).toEqual([]);
});

test.each([
  ['{"isSuccess":false,"message":"Full."}', 'Full.'],
  ['{"isSuccess":false,"message":"<b>Full</b>."}', 'Full.'],
  ['<html>Busy</html>', undefined],
  ['null', undefined],
  ['{"isSuccess":true}', undefined],
])('the answer %s to a file is a refusal: %s', async (reply, words) => {
  await signInSomebody(server);
  server.disturb({ path: '/*/files', status: 200, reply });
  const reason = await reasonOf(fileUpload(pick('a.txt', 'tea')));
  expect(reason).toMatchObject({ isSuccess: false });
  expect(refusalOf(reason)).toBe(words);
});

test('the user can end it', async () => {
  await signInSomebody(server);
  const ending = new AbortController();
  // The delay far outlasts the 50 ms before the abort, so the upload is still under way then.
  server.disturb({ path: '/*/files', delay: 60_000 });
  setTimeout(() => ending.abort(), 50);
  const upload = fileUpload(pick('a.txt', 'tea'), { signal: ending.signal });
  expect(await reasonOf(upload)).toMatchObject({ code: 'ERR_CANCELED' });
  expect(store.getState().modal.show).toBe(false);
});

test('it may take long while it moves; standing still ends it, with the words of a time-out', async () => {
  let upload: UploadRequest | undefined;
  jest.mocked(sendFile).mockImplementationOnce(async (_address, _file, request) => {
    upload = request;
    return new Promise((_, reject) => request.signal.addEventListener('abort', reject));
  });
  jest.useFakeTimers();
  const onProgress = jest.fn();
  const reason = reasonOf(fileUpload(pick('a.txt', 'tea'), { onProgress }));
  // Three steps of 29 s make 87 s in all, yet each report, even that of 0 bytes, restarts the
  // wait. After the last one 29 s pass without an end, and the 30th second aborts.
  for (const part of [0, 0.5, 1]) {
    await jest.advanceTimersByTimeAsync(29_000);
    upload!.onProgress(part * 400, 400);
  }
  expect(onProgress.mock.calls).toEqual([[0], [0.5], [1]]);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(upload!.signal.aborted).toBe(false);
  await jest.advanceTimersByTimeAsync(1000);
  jest.useRealTimers();
  expect(await reason).toMatchObject({ noInternet: true });
  expect(failureText(await reason)).toBe(language.networkTimeoutWarning);
});
