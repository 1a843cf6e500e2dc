/*
 * Drives a `UnitVideo` by hand, as the video and the app would, and checks its state, the seeks it
 * asks for and the progress it reports. The progress queue and the loading of sources are mocked,
 * so `report` holds what would be sent and `calls` the order in which the host hears of it. Many
 * tests start with `playFrom40`, where the stored place is 40 of 100 s. The course blocks seeking
 * ahead, so a test that needs the end has to play there second by second. Promises must settle
 * before most results can be seen, by `calm` or by advancing fake timers.
 */
import { Platform } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import type { PlayingVideo } from '@/core/store/detachVideo';
import { videoCourseData } from '@/net/courseData';
import { asLines } from '@/net/courseDataText';
import { freshVideoToken } from '@/net/hostedVideo';
import { keepRunning, latestProgress, reportProgress } from '@/net/progressQueue';
import type { UnitRecord } from '@/net/records';
import { hide, modals } from '@/core/store/modal';
import type { VideoHost } from './host';
import { loadVideo } from './source';
import { UnitVideo } from './UnitVideo';

jest.mock('@/net/hostedVideo');
jest.mock('@/net/progressQueue');
// With a factory Jest doesn't load the real module.
jest.mock('@/platform/documents', () => ({ addDocument: async () => undefined }));
jest.mock('./source');

/**
 * `lesson(1)` is unit 101, the number that reports and reloads carry. `playUrl` has to yield an
 * interaction id, without which `UnitProgress` makes no report.
 */
const lesson = (id: number): UnitRecord => ({
  ...{ id, unitID: id + 100, activity: 1, unitType: 0 as const },
  playUrl: { playUrl: `V${id}`, windowParams: `a=${id},b=${id}-1` },
  course: { id, title: '', videoForwardBlocking: true },
});
/**
 * One object for all tests: the floating window is expected to take over this very object,
 * compared with `toBe`.
 */
const source = { uri: 'a', isStream: false, title: '' };
const report = jest.mocked(reportProgress);
/**
 * A bare spy still calls the real request; the answer set in `beforeEach` prevents that.
 */
const getParam = jest.spyOn(videoCourseData, 'setCourseDataGetParam');
const seek = jest.fn();
/**
 * Waits for one turn of the timers, by which time promises that were ready have run. Under fake
 * timers it would never end by itself; those tests advance the clock instead.
 */
const calm = () => new Promise((done) => setTimeout(done));

let calls: string[];
let host: VideoHost;
let player: UnitVideo;

beforeEach(() => {
  // This forgets calls but keeps implementations, so the answers below are set anew; a rejection
  // from one test would otherwise reach the next.
  jest.clearAllMocks();
  jest.mocked(loadVideo).mockResolvedValue({ source, subtitles: Promise.resolve(undefined) });
  getParam.mockResolvedValue({ aicc_data: { LESSON_LOCATION: '40' } });
  report.mockResolvedValue(true);
  store.dispatch(setCustomizationAfterLogin([{ code: 295, value: '1' }]));
  calls = [];
  // Tests add to this object after the player has been built, such as `endWaits`, so they rely on
  // the player reading it when needed and not copying it.
  host = {
    ...{ unit: lesson(1), rate: 1, setRate: jest.fn(), isFullscreen: false, menuOpenings: 0 },
    onFullScreen: jest.fn(),
    // `join` leaves nothing between the commas for a value that is undefined or null, as in
    // "reload 1,false,false,,101".
    getActivityDetail: async (...values) => void calls.push(`reload ${values.join()}`),
    handleAutoStartNextUnitTriggerForSequentialPlay: () => calls.push('next'),
  };
  player = new UnitVideo(host);
  // 40.5 differs from the stored 40 and from the 40.2 of the last progress, so an expectation
  // shows which of them was used.
  player.attach({ seek, position: () => 40.5 });
  player.prepare(host.unit);
});

afterEach(() => {
  player.close();
  // A fake clock left behind would keep the next test's `calm` waiting for ever.
  jest.useRealTimers();
});

/**
 * The duration arrives before the stored place, which `calm` lets in. Only then does progress make
 * sense: 40.2 follows 40 closely enough to count as played, and its 0.2 s count as watched.
 */
async function playFrom40() {
  void player.start();
  player.onLoad(100);
  await calm();
  player.onProgress(40.2);
}
/**
 * The report's lines end in a line break, hence the trimming.
 */
const reported = () =>
  report.mock.calls.map(([{ unitId, data }]) => [
    unitId,
    data.lessonLocation.trim(),
    data.time.trim(),
  ]);

test('an end that the server does not have yet waits with the next unit', async () => {
  await playFrom40();
  for (let position = 41; position < 100; position++) player.onProgress(position);
  // False means that the server doesn't have the report, so neither the reload nor the next unit
  // may follow; the host is told to wait instead.
  report.mockResolvedValue(false);
  host.endWaits = () => calls.push('waits');
  player.onEnd();
  await calm();
  expect(calls).toEqual(['waits']);
});

describe.each([true, false])('an end that is answered late, with %s,', (isDelivered) => {
  test.each([
    ['another video', () => player.prepare(lesson(2))],
    ['another kind of unit', () => player.close()],
    ['the same once more', () => player.replay()],
  ])('leads nowhere when the user has chosen %s', async (_, choose) => {
    await playFrom40();
    for (let position = 41; position < 100; position++) player.onProgress(position);
    report.mockResolvedValue(isDelivered);
    host.endWaits = () => calls.push('waits');
    player.onEnd();
    // Comes before `calm`, while the answer to the end's report is still open.
    choose();
    await calm();
    // A delivered report still reloads the activity of the unit that was left, but "next" is
    // missing in both cases: the user's choice must not be overridden. An undelivered one doesn't
    // even call `endWaits`.
    expect(calls).toEqual(isDelivered ? ['reload 1,false,false,,101'] : []);
  });
});

describe('between two videos on a locked phone', () => {
  let system: { restore: () => void };
  // Sets up what a kept player needs: not a browser, a unit that follows, a video played to its
  // last second and an app that was left. The tests below take away one of these at a time or end
  // the wait.
  beforeEach(async () => {
    system = jest.replaceProperty(Platform, 'OS', 'android');
    host.hasSequentialNextUnit = true;
    await playFrom40();
    for (let position = 41; position < 100; position++) player.onProgress(position);
    player.leaveApp();
  });
  afterEach(() => system.restore());

  // Plays the host's part once it knows the next unit: first the new values with `autoStart`, then
  // the unit itself.
  function goOn() {
    player.follow({ ...host, unit: lesson(2), autoStart: true });
    player.prepare(lesson(2));
  }

  test('the kept player gets the next once its place is known, and the old one counts no more', async () => {
    player.onEnd();
    await calm();
    let answer!: () => void;
    const stored = { aicc_data: { LESSON_LOCATION: '20' } };
    // Held open until `answer` is called, so the test can look at the player while the next place
    // is still unknown.
    getParam.mockReturnValue(new Promise((done) => (answer = () => done(stored))));
    goOn();
    await calm();
    // These three still come from the old video. Taken for the next one's, they would mark it as
    // played or ended before it has a source.
    player.onPausedOutside(false);
    player.onProgress(0.5);
    player.onEnd();
    expect(player.state).toMatchObject({ isBetween: true, source: undefined, hasPlayed: false });
    answer();
    await calm();
    expect(player.state).toMatchObject({ isBetween: true, source });
    player.onLoad(100);
    // 20 is the next unit's own place, and the wait ends only when its video has loaded.
    expect(player.state).toMatchObject({ isBetween: false, paused: false, position: 20 });
  });

  test.each<[string, () => unknown]>([
    ['nothing follows', () => (host.hasSequentialNextUnit = false)],
    ['the end is not answered', () => report.mockResolvedValue(false)],
    ['it is a browser', () => jest.replaceProperty(Platform, 'OS', 'web')],
    ['the user is back before', () => player.returnToApp()],
  ])('the player is not kept when %s', async (_, arrange) => {
    arrange();
    player.onEnd();
    await calm();
    expect(player.state).toMatchObject({ stage: 'ended', isBetween: false });
  });

  test.each<[string, () => unknown]>([
    ['the user comes back', () => player.returnToApp()],
    [
      'the next fails',
      () => {
        // The request for the next place fails, not the video itself; the wait has to end all the
        // same.
        getParam.mockRejectedValue(new Error('tunnel'));
        goOn();
      },
    ],
    [
      'only a page can play the next',
      () => {
        jest.spyOn(NavigationService, 'navigate').mockResolvedValueOnce(undefined as never);
        jest
          .mocked(loadVideo)
          .mockResolvedValue({ page: 'p', subtitles: Promise.resolve(undefined) });
        goOn();
      },
    ],
    [
      'nothing comes, although the timers rest',
      () => {
        // Only the clock jumps by 31 s and no timer fires, as on a phone that suspends them. The
        // progress event that follows must notice by itself that the wait has lasted too long.
        const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 31_000);
        player.onProgress(100);
        now.mockRestore();
      },
    ],
  ])('it is let go when %s', async (_, happen) => {
    player.onEnd();
    await calm();
    expect(player.state.isBetween).toBe(true);
    happen();
    await calm();
    expect(player.state).toMatchObject({ isBetween: false, paused: true });
    // The store is shared by all tests, and an error dialog from here would still be open in the
    // next.
    store.dispatch(hide());
  });
});

test('it goes on only once both the place and the duration are known', async () => {
  void player.start();
  await calm();
  // The place is known by now but the duration isn't, so nothing may move yet.
  expect([player.state.paused, seek.mock.calls.length]).toEqual([true, 0]);
  player.onLoad(100);
  expect(player.state).toMatchObject({ paused: false, position: 40 });
  expect(seek).toHaveBeenLastCalledWith(40);
  // Some players begin at 0 all the same.
  player.onProgress(0.1);
  // `Playhead.reach` sees a position behind 40 before anything has played, takes it for a
  // forgotten start and seeks to 40 a second time.
  expect(player.state.position).toBe(40);
  expect(seek).toHaveBeenCalledTimes(2);
});

test('nobody gets ahead: not by the bar, a skip, the lock screen or a jump to the end', async () => {
  await playFrom40();
  // The user has seen 40.2 s. Both calls aim beyond that and must be refused without a seek.
  expect([player.seek(60), player.skip('forward')]).toEqual([false, false]);
  player.onProgress(70);
  player.onEnd();
  // The first seek is the start. The jump to 70 and the early end are each sent back to 40.2, the
  // last position reached.
  expect(seek.mock.calls).toEqual([[40], [40.2], [40.2]]);
  expect(player.state).toMatchObject({ stage: 'started', paused: false, position: 40.2 });
  expect(report).not.toHaveBeenCalled();
  expect(player.seek(10)).toBe(true);
  // From 10 a skip leads to 20, which is within what has been seen and therefore allowed although
  // the course blocks.
  expect(player.skip('forward')).toBe(true);
  expect(player.state.position).toBe(20);
});

test.each([
  ['the end', () => player.onEnd(), ['reload 1,false,false,,101', 'next']],
  ['leaving the app while it plays', () => player.leaveApp(), []],
  [
    'leaving the app while it is paused',
    () => {
      // The pause and the leaving are both occasions to report, yet they must lead to one report
      // between them.
      player.togglePlay();
      player.leaveApp();
    },
    ['reload 1,false,false,,101'],
  ],
  ['leaving the activity', () => player.close(), ['reload 1,false,false,,101']],
  ['another video', () => player.prepare(lesson(2)), ['reload 1,false,false,,101']],
  ['a menu', () => player.pauseForMenu(), ['reload 1,false,false,,101']],
])('%s is reported', async (_, happens, follows) => {
  // Nothing may have been reported up to here, or the count of one below would say nothing about
  // the event under test.
  await playFrom40();
  for (let position = 41; position < 100; position++) player.onProgress(position);
  happens();
  await calm();
  expect(reported()).toHaveLength(1);
  // It is 101 even after `prepare(lesson(2))`: the progress belongs to the unit that was left.
  expect(reported()[0]![0]).toBe(101);
  expect(calls).toEqual(follows);
});

// The waits stop at three stages: source and place are there but no picture, nothing has arrived
// at all, and the video has loaded without any progress yet.
test.each([
  ['it has loaded', () => calm()],
  ['its place is known', () => undefined],
  ['its first picture', () => calm().then(() => player.onLoad(100))],
])('a video does not begin beneath a menu that opens before %s', async (_, wait) => {
  void player.start();
  await wait();
  player.pauseForMenu();
  await calm();
  // A picture that comes late must not set the video going under the menu. Starting it again
  // afterwards has to work as usual.
  player.onLoad(100);
  expect(player.state).toMatchObject({ stage: 'waiting', paused: true });
  await playFrom40();
  expect(player.state).toMatchObject({ stage: 'started', paused: false, position: 40.2 });
});

test('what has been told is not told again', async () => {
  await playFrom40();
  player.onProgress(42);
  player.leaveApp();
  player.returnToApp();
  player.onProgress(44);
  player.togglePlay();
  player.leaveApp();
  // Leaving twice in a row adds no report, since nothing was watched in between.
  player.leaveApp();
  // The first report covers 40 to 42, the second 42 to 44; no second is told twice.
  expect(reported()).toEqual([
    [101, '42', '00:00:02'],
    [101, '44', '00:00:02'],
  ]);
});

test('what plays on while the app is away is told when the app ends there', async () => {
  await playFrom40();
  player.leaveApp();
  for (let position = 41; position <= 60; position++) player.onProgress(position);
  player.leaveApp();
  player.leaveApp();
  // The first report told a whole second for the 0.2 s watched and carried -0.8 over. The 19.8 s
  // from 40.2 to 60 therefore come out as 19, and the second leaving adds nothing.
  expect(reported().slice(1)).toEqual([[101, '60', '00:00:19']]);
  expect(player.state.playsOutside).toBe(true);
});

test('a video that was finished elsewhere meanwhile stays finished', async () => {
  await playFrom40();
  player.leaveApp();
  // Stands for another device that finished the unit while this app was away; `returnToApp` has to
  // ask again to learn of it.
  getParam.mockResolvedValue({ aicc_data: { LESSON_STATUS: 'C', SCORE: '100' } });
  player.returnToApp();
  await calm();
  player.onProgress(41);
  player.leaveApp();
  player.onProgress(42);
  player.close();
  // The score goes from 40 to 100 and doesn't fall back at 41 s. Leaving the app is hasty and
  // relies on the server's recent answer, while `close` has time to ask first.
  expect(report.mock.calls.map(([{ data, asksFirst }]) => [data.score, asksFirst])).toEqual([
    ['40\r\n', false],
    ['100\r\n', false],
    ['100\r\n', true],
  ]);
});

test('a pause is told with time to ask; a page that closes later has nothing to add', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  void player.start();
  player.onLoad(100);
  await jest.advanceTimersByTimeAsync(0);
  player.onProgress(41);
  player.togglePlay();
  await jest.advanceTimersByTimeAsync(600);
  expect(report.mock.calls.map(([{ asksFirst }]) => asksFirst)).toEqual([true]);
  // Ten minutes without progress: leaving the app afterwards must not report the pause once more.
  await jest.advanceTimersByTimeAsync(600_000);
  player.leaveApp();
  expect(report).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(0);
  expect(calls).toEqual(['reload 1,false,false,,101']);
  // The server adds up what it is told.
  player.close();
  // `close` does send again, but `make` tells 0 s because nothing was watched or moved since.
  expect(report.mock.calls.map(([{ data }]) => data.time.trim())).toEqual(['00:00:01', '00:00:00']);
});

test.each([
  ['answers while it plays', () => undefined, false],
  ['has fallen silent', () => getParam.mockRejectedValue(new Error('No answer')), true],
])('a page that closes in the middle of a video whose server %s', async (_, happens, asksFirst) => {
  jest.useFakeTimers();
  void player.start();
  player.onLoad(1000);
  await jest.advanceTimersByTimeAsync(0);
  happens();
  // Each second of video takes a second of the fake clock, so `refresh` comes due several times on
  // the way.
  for (let position = 41; position < 240; position++) {
    await jest.advanceTimersByTimeAsync(1000);
    player.onProgress(position);
  }
  await jest.advanceTimersByTimeAsync(0);
  player.leaveApp();
  // Leaving is hasty and skips the question if the server was heard within 45 s. A rejected
  // request doesn't renew `heardAt`, so after about 200 s of silence the report must ask first.
  expect(report.mock.calls.map(([told]) => told.asksFirst)).toEqual([asksFirst]);
});

test('what plays on in the background is kept there, and a pause by headset told, without a timer', async () => {
  await playFrom40();
  player.onDuration(1000);
  player.leaveApp();
  // The clock is faked but never advanced, only set, so no timer can fire: whatever happens below
  // is caused by progress events.
  jest.useFakeTimers();
  const tell = (position: number) => {
    // A little over a second per step makes 30 steps exceed the 30,000 ms after which `refresh`
    // acts.
    jest.setSystemTime(Date.now() + 1001);
    player.onProgress(position);
  };
  for (let position = 41; position <= 110; position++) tell(position);
  const kept = jest.mocked(keepRunning).mock.calls;
  // At position 70 the 29.8 s watched, less the 0.8 told too many on leaving, make 29. Keeping
  // resets nothing, so the second entry contains the first.
  expect(kept.map(([{ data, asksFirst }]) => [data.time.trim(), asksFirst])).toEqual([
    ['00:00:29', true],
    ['00:00:59', true],
  ]);
  expect(reported()).toHaveLength(1);
  player.onPausedOutside(true);
  // The position stands still after the pause. The repeated events give the player its chance to
  // report without a timer.
  for (let count = 0; count < 3; count++) tell(110);
  // From 40.2 to 110 are 69.8 s, less the same 0.8: 1 minute and 9 seconds.
  expect(reported().slice(1)).toEqual([[101, '110', '00:01:09']]);
});

test('a reset that the unit’s record doesn’t know of yet isn’t undone', async () => {
  player = new UnitVideo({ ...host, unit: { ...lesson(1), completionStatus: 1, score: 100 } });
  player.attach({ seek, position: () => 0 });
  player.prepare({ ...lesson(1), completionStatus: 1, score: 100 });
  // A status from the server outweighs the record: `read` clears the completion and the score of
  // 100. One second of 100 then gives a score of 1.
  getParam.mockResolvedValue({ aicc_data: { LESSON_STATUS: 'I', LESSON_LOCATION: '' } });
  void player.start();
  player.onLoad(100);
  await calm();
  player.onProgress(1);
  player.leaveApp();
  expect(report.mock.calls[0]![0].data).toMatchObject({ lessonStatus: 'I\r\n', score: '1\r\n' });
});

test('what was watched of a video that failed is told when another one is chosen', async () => {
  await playFrom40();
  for (let position = 41; position <= 60; position++) player.onProgress(position);
  player.onError(new Error('No more data'));
  player.prepare(lesson(2));
  // The failure itself doesn't lose the 20 s from 40 to 60; they go out under the old unit when
  // the next is prepared.
  expect(reported()).toEqual([[101, '60', '00:00:20']]);
});

test.each([
  ['unknown', () => getParam.mockRejectedValue(new Error('No network')), true],
  ['known', () => undefined, false],
])('a download whose progress on the server is %s', async (_, prepare, asksFirst) => {
  prepare();
  player = new UnitVideo({ ...host, fileUri: 'file' });
  player.attach({ seek, position: () => 0 });
  player.prepare(host.unit);
  await playFrom40();
  player.onProgress(41);
  player.leaveApp();
  // Without an answer `heardAt` is still 0, so even the hasty report on leaving has to ask first.
  expect(report.mock.calls[0]![0].asksFirst).toBe(asksFirst);
});

test('fractions of seconds are carried over', async () => {
  await playFrom40();
  // Nine reports of 1.5 s each, the first with the 0.2 s from before. Rounded down one by one they
  // would tell 9 s; with the rest carried over they tell 13.
  for (let count = 1; count <= 9; count++) {
    player.onProgress(40.2 + count * 1.5);
    player.leaveApp();
    player.returnToApp();
  }
  const seconds = reported().map(([, , time]) => Number(String(time).slice(-2)));
  // 13.7 s in all.
  expect(seconds.reduce((sum, each) => sum + each, 0)).toBe(13);
});

test('a place beyond the end of a video that tells its length late counts for nothing', async () => {
  getParam.mockResolvedValue({ aicc_data: { LESSON_LOCATION: '400' } });
  void player.start();
  // Infinity stands for a length the player doesn't know yet, so the stored 400 can't be judged
  // until `onDuration` says 30.
  player.onLoad(Infinity);
  await calm();
  player.onDuration(30);
  // An end reported here doesn't finish the unit: nothing has been watched, and the place of 400
  // has been dropped.
  player.onEnd();
  expect(player.state).toMatchObject({ stage: 'started', position: 0, furthest: 0 });
  expect(report).not.toHaveBeenCalled();
});

test('a video that tells its length only at its end is reported in numbers', async () => {
  // A stored score that is no finite number must not be taken over, or it would stay the highest
  // for good.
  getParam.mockResolvedValue({ aicc_data: { SCORE: 'Infinity' } });
  void player.start();
  player.onLoad(Infinity);
  await calm();
  for (let position = 1; position <= 40; position++) player.onProgress(position);
  player.leaveApp();
  player.returnToApp();
  player.onEnd();
  // While the length is unknown there is nothing to work a share out of, so the score is 0. The
  // end then proves that 40 s were all, which makes it 100.
  expect(report.mock.calls.map(([{ data }]) => [data.score, data.lessonLocation])).toEqual([
    ['0\r\n', '40\r\n'],
    ['100\r\n', '40\r\n'],
  ]);
});

test('a finished download begins anew without a network, and stays finished', async () => {
  getParam.mockRejectedValue(new Error('No network'));
  // What this device last stored takes the place of the server's answer: completed, at 99 of 100
  // s. The video should begin at 0 and not one second before its end.
  jest
    .mocked(latestProgress)
    .mockReturnValue(
      asLines({ lessonStatus: 'C', lessonLocation: '99', score: '100', time: '', date: '' }),
    );
  player = new UnitVideo({ ...host, fileUri: 'file' });
  player.attach({ seek, position: () => 0 });
  player.prepare(host.unit);
  void player.start();
  player.onLoad(100);
  await calm();
  expect(player.state).toMatchObject({ paused: false, position: 0 });
  player.onProgress(1);
  player.leaveApp();
  expect(report.mock.calls[0]![0].data).toMatchObject({ lessonStatus: 'C\r\n', score: '100\r\n' });
  // `clearAllMocks` would leave this answer in place for the tests that follow.
  jest.mocked(latestProgress).mockReset();
});

test('a video that fails can be started again where it was', async () => {
  await playFrom40();
  player.onProgress(42);
  player.onError(new Error('No more data'));
  expect(player.state).toMatchObject({ stage: 'waiting', hasFailed: true, source: undefined });
  expect(store.getState().modal.modalType).toBe(modals.error);
  void player.start();
  await calm();
  // The new source alone isn't enough; it stays paused until it has loaded and can be sent to 42.
  expect(player.state).toMatchObject({ source, paused: true });
  player.onLoad(100);
  expect(seek).toHaveBeenLastCalledWith(42);
  expect(player.state).toMatchObject({ paused: false, position: 42 });
});

test('a server that never sends the video doesn’t keep anybody waiting', async () => {
  jest.useFakeTimers();
  // Before the user starts the video nobody is waiting, so no time limit may run.
  await jest.advanceTimersByTimeAsync(100_000);
  expect(player.state.hasFailed).toBe(false);
  void player.start();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(player.state).toMatchObject({ stage: 'waiting', hasFailed: true });

  void player.start();
  await jest.advanceTimersByTimeAsync(100);
  player.onLoad(100);
  // Once loaded, the limit of the second attempt must be gone, or it would fail a video that
  // plays.
  await jest.advanceTimersByTimeAsync(100_000);
  expect(player.state).toMatchObject({ stage: 'started', paused: false });
});

/**
 * Outside the table so that a row can change it while the player asks for it through its second
 * argument.
 */
let isSeen = true;
test.each([
  ['closed', () => player.close()],
  ['covered by another page', () => (isSeen = false)],
])('what comes after the video was %s opens and tells nothing', async (_, leave) => {
  // Three ways in which loading can end late: with a page to open, with an error to show, and with
  // a source that never loads and so runs into the time limit.
  const comesLate = {
    page: async () => ({ page: 'https://x.example', subtitles: Promise.resolve(undefined) }),
    failure: async () => Promise.reject(new Error('No answer')),
    silence: async () => ({ source, subtitles: Promise.resolve(undefined) }),
  };
  const openPage = jest.spyOn(NavigationService, 'navigate').mockResolvedValue(undefined as never);
  // An earlier test may have left its error dialog in the store, which has to be empty for the
  // check below.
  store.dispatch(hide());
  jest.useFakeTimers();
  for (const answer of Object.values(comesLate)) {
    jest.mocked(loadVideo).mockImplementation(answer);
    isSeen = true;
    player = new UnitVideo(host, () => isSeen);
    player.prepare(host.unit);
    void player.start();
    leave();
    // Long enough for the time limit to pass as well, as the test of the silent server shows.
    await jest.advanceTimersByTimeAsync(100_000);
    expect(store.getState().modal.modalType).toBeNull();
    expect(openPage).not.toHaveBeenCalled();
  }
});

describe('the floating window', () => {
  const goOn = jest.fn();
  /** It takes the video over from the activity's player, whose course blocks seeking ahead. */
  async function float() {
    await playFrom40();
    // Taken before `close`, while the first player still has its video. The mocks are cleared
    // afterwards, so reports made by that player don't count in the tests; their implementations
    // stay.
    const from = player.take() as PlayingVideo;
    player.close();
    jest.clearAllMocks();
    host = { ...host, floating: { from, goOn } };
    player = new UnitVideo(host);
    player.attach({ seek, position: () => 0 });
    player.prepare(host.unit);
    return from;
  }

  test('goes on at the same moment, with nothing asked of the video service', async () => {
    // A token means that the source can still be used. Undefined, as in a later test, means that
    // it has run out.
    jest.mocked(freshVideoToken).mockReturnValue({ token: 'fresh', startTime: 0 });
    const { playedTime } = await float();
    // Comes from the video's own `position()`, which is ahead of the last progress at 40.2.
    expect(playedTime).toBe(40.5);
    expect(player.state.source).toBe(source);
    player.onLoad(100);
    expect(seek).toHaveBeenLastCalledWith(playedTime);
    expect(player.state.paused).toBe(false);
    expect(loadVideo).not.toHaveBeenCalled();
  });

  test('keeps the score of the unit before the server has told it', async () => {
    jest.mocked(freshVideoToken).mockReturnValue({ token: 'fresh', startTime: 0 });
    host = { ...host, unit: { ...host.unit, score: 80 } };
    await float();
    player.onLoad(100);
    player.onProgress(41);
    player.close();
    // The server's answer here has no score, and 41 of 100 s would give a lower one. The 80 can
    // only come from the unit's record.
    expect(report.mock.calls[0]![0].data.score).toBe('80\r\n');
  });

  test('asks for the video again when the token has run out', async () => {
    jest.mocked(freshVideoToken).mockReturnValue(undefined);
    await float();
    expect(player.state.source).toBeUndefined();
    // The place survives although the source doesn't: after loading again it is still 40.5.
    await calm();
    expect(player.state).toMatchObject({ source, position: 40.5 });
  });

  test('goes on to what follows, whether or not the report arrives', async () => {
    jest.mocked(freshVideoToken).mockReturnValue({ token: 'fresh', startTime: 0 });
    await float();
    report.mockResolvedValue(false);
    player.onLoad(100);
    for (let position = 41; position < 100; position++) player.onProgress(position);
    player.onEnd();
    // Called right after `onEnd`, with nothing awaited in between. It receives the report's
    // promise and can find out later that the server has nothing.
    expect(goOn).toHaveBeenCalledTimes(1);
    expect(await goOn.mock.calls[0][0]).toBe(false);
    // From 40.5 to the end at 100 are 59.5 s, told as 59.
    expect(reported()).toEqual([[101, '100', '00:00:59']]);
  });

  test('gets what the network has stopped, and goes on once it is back', async () => {
    await playFrom40();
    player.onError(new Error('tunnel'));
    // After a failure there is no source or place to hand over, only the unit and the rate.
    expect(player.take()).toEqual({ unit: host.unit, rate: 1 });
    store.dispatch(hide());
    // Fails once only, so the first new attempt meets the same trouble and the second one
    // succeeds.
    jest.mocked(loadVideo).mockRejectedValueOnce(new Error('tunnel'));
    player.tryAgain();
    await calm();
    expect(player.state.hasFailed).toBe(true);
    // The user has been told once.
    expect(store.getState().modal.show).toBe(false);
    player.tryAgain();
    await calm();
    player.onLoad(100);
    // Goes on at the last position reached before the failure, not at the stored 40.
    expect(player.state).toMatchObject({ paused: false, position: 40.2 });
  });

  test('leaves alone what the user had paused', async () => {
    await playFrom40();
    // Paused before the failure, so neither `take` nor `tryAgain` may set it going.
    player.togglePlay();
    player.onError(new Error('tunnel'));
    expect(player.take()).toBeUndefined();
    player.tryAgain();
    expect(player.state.stage).toBe('waiting');
  });

  test('passes over a video that only a page can play', async () => {
    // Neither a source nor a page: there is nothing that a floating window could show.
    jest.mocked(loadVideo).mockResolvedValue({ subtitles: Promise.resolve(undefined) });
    // Without `from` there is no video to take over, and the window starts by itself: `start`
    // isn't called here.
    host = { ...host, floating: { goOn } };
    player = new UnitVideo(host);
    player.prepare(host.unit);
    await calm();
    expect(goOn).toHaveBeenCalled();
  });
});
