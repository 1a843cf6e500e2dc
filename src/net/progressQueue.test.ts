/*
 * Runs the progress queue against a development server whose answers are disturbed on purpose, and
 * checks what reaches the service, for whom and with what time. The tests share the server, the
 * store and the queue's own state, so they use unit ids of their own and several count arrivals
 * from a `before` taken first. `getNotifications` is the REST call whose answer sets the queue
 * going, and `settle` then waits for the traffic to end.
 */
import { waitFor } from '@testing-library/react';
import { Platform } from 'react-native';
import { startDevServer, type DevServer } from '../../devserver';
import { restoreState, store } from '@/core/store';
import { userLoggedOut } from '@/core/store/reducer';
import { setCridentials } from '@/core/store/totalInfo';
import { decryptDataWithNativeEncryption } from '@/core/text';
import { videoCourseData } from './courseData';
import { asLines } from './courseDataText';
import { lateDelivery } from './delivered';
import { getNotifications } from './notifications';
import { keepRunning, latestProgress, pendingProgress, reportProgress } from './progressQueue';
import { onInvalidToken } from './rest';
import { signInSomebody } from '@/testing/signIn';

let server: DevServer;
beforeAll(async () => {
  server = await startDevServer();
  // The browser's own words about an answer that never came.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterAll(() => server.close());

/**
 * Matches only what is told to the service. The question about what it already has contains
 * getParam instead, and stays undisturbed unless a test names it.
 */
const service = { path: '/*', containing: 'putParam' };

/**
 * The seconds aren't padded, so the tests that compare times use two digits.
 */
const progress = (unitId: number, location: number, seconds: number, asksFirst = false) => ({
  unitId,
  asksFirst,
  interactionId: '7-1',
  courseType: 1,
  ownScore: 0,
  data: asLines({
    lessonStatus: 'I',
    lessonLocation: String(location),
    score: '0',
    time: `00:00:${seconds}`,
    date: '20.12.2026 10:15:00',
  }),
});
const report = (...values: Parameters<typeof progress>) => reportProgress(progress(...values));

/** What reached the service, as unit, location and time. */
const arrived = () =>
  Promise.all(
    server.arrivals
      .filter(({ body, status }) => String(body).includes('putParam') && status === 200)
      .map(async ({ body }) => {
        // The s flag lets a value run over several lines; a field that isn't there is read as ''.
        const read = (name: string) =>
          new RegExp(`<${name}><!\\[CDATA\\[(.*?)\\]\\]>`, 's').exec(String(body))?.[1] ?? '';
        // The progress travels encrypted, so unit and text have to be read differently.
        const text = await decryptDataWithNativeEncryption(read('aicc_data'));
        const [, location, time] = /location=(\d+)[^]*time=([\d:]+)/.exec(text) ?? [];
        return [read('unitID'), location, time].join(' ');
      }),
  );

/**
 * Ends when two looks, 50 ms apart, count the same number of arrivals. A pause longer than that
 * between two requests would end it too early.
 */
async function settle() {
  let seen = -1;
  while (seen !== server.arrivals.length) {
    seen = server.arrivals.length;
    await new Promise((done) => setTimeout(done, 50));
  }
}

test('a report waits for the network and its own user, and then arrives once', async () => {
  const { userCode } = await signInSomebody(server);
  const late: unknown[] = [];
  const stop = lateDelivery.subscribe((unitIDs) => void late.push(...(unitIDs ?? [])));
  server.disturb({ ...service, noAnswer: true, times: 1 });
  // A success, but not the service's.
  server.disturb({ ...service, status: 203, reply: '<html>Join this Wi-Fi</html>', times: 1 });
  server.disturb({ ...service, status: 500, times: 1 });
  // These three reports use up the three disturbances above: no answer, a foreign 203 and a 500.
  // Each stays pending, and the second for unit 1 is merged with the first: place 50, and 20 + 15
  // = 35 seconds.
  expect(await report(1, 30, 20)).toBe(false);
  // A later one takes its place, with its time.
  expect(await report(1, 50, 15)).toBe(false);
  expect(await report(2, 10, 10)).toBe(false);
  expect(pendingProgress(1)?.lessonLocation).toBe('50\r\n');

  // From here on the service accepts everything, so only the wrong user can still hold the reports
  // back.
  server.disturb({ ...service, status: 200, reply: '' });
  store.dispatch(userLoggedOut());
  await signInSomebody(server);
  await getNotifications();
  await settle();
  // Reports of another owner aren't shown to this session, although they are still stored.
  expect(pendingProgress(1)).toBeUndefined();
  expect(await arrived()).toEqual([]);

  await signInSomebody(server, { userCode, userID: server.world.findPerson(userCode).userID });
  // Two answers at once must start one pass only, or the 35 seconds could be told twice.
  await Promise.all([getNotifications(), getNotifications()]);
  await settle();
  await getNotifications();
  await settle();
  expect(await arrived()).toEqual(['1 50 00:00:35', '2 10 00:00:10']);
  expect(pendingProgress(1)).toBeUndefined();
  expect(late).toEqual([1, 2]);
  // A report that arrives at once is told by its own promise, so `late` must not grow.
  expect(await report(1, 60, 5)).toBe(true);
  expect(late).toEqual([1, 2]);
  stop();
});

test('of two reports at once each tells its own time', async () => {
  await signInSomebody(server);
  const before = (await arrived()).length;
  // The second waits for the first to be put and isn't merged away: the 20 seconds that have
  // arrived are taken off the joined 35, which leaves 15.
  await Promise.all([report(3, 30, 20), report(3, 50, 15)]);
  await settle();
  expect((await arrived()).slice(before)).toEqual(['3 30 00:00:20', '3 50 00:00:15']);
});

test('what arrived without an answer is not told again; what follows is', async () => {
  await signInSomebody(server);
  const loseAnswer = () => {
    server.calm();
    server.disturb({ ...service, noAnswer: true, times: 1 });
    server.disturb({ ...service, status: 200, reply: '' });
  };
  const before = (await arrived()).length;
  const getParam = jest.spyOn(videoCourseData, 'setCourseDataGetParam');
  // The server's answer has the place and date of the first report, which proves that it arrived
  // although its answer was lost.
  getParam.mockResolvedValue({
    aicc_data: { LESSON_LOCATION: '30', SCORE: '0', date: '20.12.2026 10:15:00' },
  });
  loseAnswer();
  expect(await report(4, 30, 20)).toBe(false);
  // The comparison takes the 20 seconds that were already told off the sum of 35, so 15 go out.
  expect(await report(4, 50, 15)).toBe(true);
  loseAnswer();
  expect(await report(4, 30, 10)).toBe(false);
  // Now the server has all of the pending report, so the comparison settles it and nothing is put.
  // The one arrival below is that of the second report.
  await getNotifications();
  await settle();
  expect((await arrived()).slice(before)).toEqual(['4 50 00:00:15']);
  expect(pendingProgress(4)).toBeUndefined();
  getParam.mockRestore();
});

test('what still fails while the network comes back is sent again by itself', async () => {
  await signInSomebody(server);
  server.calm();
  const before = (await arrived()).length;
  // The delay keeps the report under way when the network returns after 50 ms. The queue must wait
  // for that failure and then try once more, without any REST call to set it going.
  server.disturb({ ...service, delay: 200, status: 500, times: 1 });
  server.disturb({ ...service, status: 200, reply: '' });
  const failing = report(5, 30, 20);
  await new Promise((done) => setTimeout(done, 50));
  dispatchEvent(new Event('online'));
  expect(await failing).toBe(false);
  await waitFor(() => expect(pendingProgress(5)).toBeUndefined());
  expect((await arrived()).slice(before)).toEqual(['5 30 00:00:20']);
});

test('who doesn’t know what the server has asks before it could be lowered', async () => {
  await signInSomebody(server);
  server.calm();
  server.disturb({ ...service, status: 200, reply: '' });
  const getParam = jest.spyOn(videoCourseData, 'setCourseDataGetParam');
  getParam.mockResolvedValue({ aicc_data: { LESSON_STATUS: 'C', SCORE: '100' } });
  // With `asksFirst` even a report that was never sent is compared before it is put. The server's
  // finished status and score of 100 win over the 'I' and 0 reported here.
  expect(await report(6, 30, 20, true)).toBe(true);
  expect(latestProgress(6)).toMatchObject({ lessonStatus: 'C\r\n', score: '100\r\n' });
  getParam.mockRestore();
});

test('a server that fails when it is asked is not told less than it may have', async () => {
  await signInSomebody(server);
  server.calm();
  server.disturb({ ...service, status: 200, reply: '' });
  const before = (await arrived()).length;
  server.disturb({ path: '/*', containing: 'getParam', status: 500 });
  // A 500 to the question keeps the report back, because putting it blindly could lower what the
  // server has.
  expect(await report(8, 30, 20, true)).toBe(false);
  expect((await arrived()).length).toBe(before);

  // One that never answers gets it in the end.
  const now = Date.now();
  // 25 hours exceed the queue's limit of 24, and the merged report keeps the `keptAt` of the
  // first. The question still fails, but now everything is put: 20 + 10 = 30 seconds.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + 25 * 60 * 60 * 1000);
  expect(await report(8, 50, 10, true)).toBe(true);
  clock.mockRestore();
  expect((await arrived()).slice(before)).toEqual(['8 50 00:00:30']);
});

describe('what is kept of a video that plays', () => {
  let getParam: jest.SpiedFunction<typeof videoCourseData.setCourseDataGetParam>;
  let before: number;
  beforeEach(async () => {
    // `keepRunning` does nothing on the web, so these tests need another platform.
    jest.replaceProperty(Platform, 'OS', 'android');
    getParam = jest.spyOn(videoCourseData, 'setCourseDataGetParam');
    getParam.mockResolvedValue({ aicc_data: {} });
    server.calm();
    server.disturb({ ...service, status: 200, reply: '' });
    before = (await arrived()).length;
  });
  afterEach(() => jest.restoreAllMocks());
  // Answers everything that has arrived since `before`, not just what this call brought about.
  const news = async () => {
    await getNotifications();
    await settle();
    return (await arrived()).slice(before);
  };
  /** The app starts with what is stored. */
  const startAnew = () =>
    store.dispatch(restoreState({ activity: structuredClone(store.getState().activity) }));

  test('stays on the device as long as its player can report', async () => {
    await signInSomebody(server);
    keepRunning(progress(10, 30, 20));
    keepRunning(progress(10, 40, 30));
    expect(await news()).toEqual([]);
    expect(pendingProgress(10)).toBeUndefined();
    // The player's report replaces what was kept while it played. The times aren't added up: 40
    // seconds arrive, not 20 + 30 + 40.
    expect(await report(10, 50, 40)).toBe(true);
    expect(await news()).toEqual(['10 50 00:00:40']);
  });

  test('is sent once, by its own user, when the app has ended meanwhile', async () => {
    const { userCode } = await signInSomebody(server);
    server.calm();
    server.disturb({ ...service, status: 503, times: 1 });
    server.disturb({ ...service, status: 200, reply: '' });
    await report(11, 20, 15);
    keepRunning(progress(11, 40, 20));
    store.dispatch(userLoggedOut());
    // The stored state comes back as clones, which the queue's WeakSets don't know, just as after
    // a real start. What was kept then no longer counts as having a player.
    startAnew();
    await signInSomebody(server);
    expect(await news()).toEqual([]);
    await signInSomebody(server, { userCode, userID: server.world.findPerson(userCode).userID });
    // Signing in turns what was kept into a report, joined with the one that got the 503: place
    // 40, and 15 + 20 = 35 seconds.
    expect(pendingProgress(11)?.lessonLocation).toBe('40\r\n');
    await news();
    expect(await news()).toEqual(['11 40 00:00:35']);
  });

  test('outlives what is sent meanwhile, and a session that ended without its report', async () => {
    const { userCode } = await signInSomebody(server);
    server.calm();
    server.disturb({ ...service, status: 503, times: 1 });
    server.disturb({ ...service, status: 200, reply: '' });
    await report(13, 20, 15);
    keepRunning(progress(13, 40, 20));
    // Only the failed report goes out; what its player keeps is left aside while the session
    // lasts.
    expect(await news()).toEqual(['13 20 00:00:15']);
    // The new session can't have the old player, so what was kept becomes a report. The first 15
    // seconds have arrived by now, which leaves its own 20.
    await signInSomebody(server, { userCode, userID: server.world.findPerson(userCode).userID });
    await news();
    expect((await news()).slice(1)).toEqual(['13 40 00:00:20']);
  });

  test('never lowers what the server has', async () => {
    await signInSomebody(server);
    keepRunning(progress(12, 40, 20, true));
    startAnew();
    // The first question fails, so the report waits; the next pass asks again and merges the
    // server's better status and score before it puts.
    getParam.mockRejectedValueOnce({ response: { status: 500 } });
    expect(await news()).toEqual([]);
    getParam.mockResolvedValue({ aicc_data: { LESSON_STATUS: 'C', SCORE: '100' } });
    expect(await news()).toEqual(['12 40 00:00:20']);
    expect(latestProgress(12)).toMatchObject({ lessonStatus: 'C\r\n', score: '100\r\n' });
  });
});

test('what every session is refused for asks nobody to sign in, and goes out when it may', async () => {
  const { userCode } = await signInSomebody(server);
  const ended = jest.fn(async () => undefined);
  onInvalidToken(ended);
  server.calm();
  // Neither what is told nor what is asked before it is told again.
  server.disturb({ path: '/*', containing: 'GetCourseDataEnc', result: 'InvalidToken' });
  server.arrivals = [];
  const refused = () =>
    server.arrivals.filter(({ body }) => String(body).includes('GetCourseDataEnc')).length;
  const comeBack = async () => {
    await signInSomebody(server, { userCode, userID: server.world.findPerson(userCode).userID });
    store.dispatch(setCridentials(null, null));
    await getNotifications();
    await settle();
  };
  // Without credentials the user can't be signed in anew in the background, so one refusal is
  // enough to let the report rest.
  store.dispatch(setCridentials(null, null));
  await report(17, 10, 5);
  for (let answer = 0; answer < 3; answer++) {
    await getNotifications();
    await settle();
  }
  // Three more answers bring no second attempt. Only a new session clears what rests, which allows
  // exactly one more in `comeBack`.
  expect(refused()).toBe(1);
  await comeBack();
  expect(refused()).toBe(2);
  expect(ended).not.toHaveBeenCalled();
  server.calm();
  server.disturb({ ...service, status: 200, reply: '' });
  await comeBack();
  await waitFor(() => expect(pendingProgress(17)).toBeUndefined());
});

test('what a fresh session is refused for rests, and the others go out', async () => {
  await signInSomebody(server);
  server.calm();
  server.disturb({ ...service, result: 'InvalidToken' });
  server.arrivals = [];
  const sent = (text: string) =>
    server.arrivals.filter(({ body }) => String(body).includes(text)).length;
  await report(15, 10, 5);
  for (let answer = 0; answer < 3; answer++) {
    await getNotifications();
    await settle();
  }
  // One refusal, one new sign-in and one repeat: after that the report rests, and the later
  // answers send nothing.
  expect([sent('<CheckIfUserExists '), sent('putParam')]).toEqual([1, 2]);
  server.calm();
  server.disturb({ ...service, status: 200, reply: '' });
  // Resting counts for each report by itself, so unit 16 gets through while unit 15 stays pending
  // in this session, even though the service accepts again.
  expect(await report(16, 10, 5)).toBe(true);
  expect(pendingProgress(15)).toBeDefined();
});
