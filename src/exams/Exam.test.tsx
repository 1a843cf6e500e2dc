/*
 * Plays an exam from opening to finish on its real screen, store and navigation, against a mocked
 * server and a clock that the tests move themselves. Before each test the server is set to answer
 * well; a test then changes single replies, opens the screen with or without an exam known to the
 * store, taps, and lets seconds pass. What came of it is read from the screen, from the stored
 * exam and from the calls that reached the server, whose log is decoded first.
 */
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { isIdle, onceClear } from '@/core/navigation/arrivals';
import type { RouteName } from '@/core/navigation/routes';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import {
  changeExam,
  removeCache,
  removeExam,
  setCatched,
  setExam,
  setExamAnswer,
  type StoredExam,
} from '@/core/store/exam';
import * as calls from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { restApi } from '@/net/rest';
import { unlessHeldElsewhere } from '@/platform/commonTask';
import { openScreen } from '@/testing/openScreen';
import { encodeLog } from './engine/encoding';
import { feature } from './feature';

// Jest lifts these mocks above the imports, so a factory can't use the constants declared further
// down.
jest.mock('@/net/exams', () => ({
  getExamInfo: jest.fn(),
  ...{ beginExam: jest.fn(), getExamDetail: jest.fn(), getExamResult: jest.fn() },
  ...{ sendExam: jest.fn(), sendExamLog: jest.fn(), ownBrowserType: () => 'iPhone' },
}));
// Runs the work at once, as if no other page were busy with it. A test that wants another page to
// hold the task replaces this for one call.
jest.mock('@/platform/commonTask', () => ({
  ...jest.requireActual<object>('@/platform/commonTask'),
  unlessHeldElsewhere: jest.fn((_task: string, work: () => Promise<void>) => work()),
}));
jest.mock('@/platform/digest', () => ({ digest: async (text: string) => text }));

const server = jest.mocked(calls);
const getActivityDetail = jest.fn(async () => undefined);
/**
 * The numbers return in the expectations: exam 80, activity 5 and unit 11. With status 6 a stored
 * exam goes on, with 5 it starts anew.
 */
const unit = {
  ...{ id: 1, unitID: 11, activity: 5, unitType: 1, completionStatus: 6 },
  exam: { id: 80, title: 'Fire drill' },
} as UnitRecord;

const option = (optionCode: number, optionText: string) => ({ optionCode, optionText });
/**
 * The `#[]` in the text is the place of the blank, which the list of questions shows as `___`.
 * Code 31 names that blank in the log.
 */
const gaps = {
  ...{ questionCode: 3, questionType: 3, questionText: 'By the #[]' },
  options: [{ ...option(30, ''), blankCode: 31 }],
};
/**
 * One type is a number and the other a string of a digit: the screen has to cope with both.
 */
const questions = [
  {
    ...{ questionCode: 1, questionType: 0, questionText: 'Which door?' },
    options: [option(10, 'Left'), option(11, 'Right')],
  },
  {
    ...{ questionCode: 2, questionType: '4', questionText: 'Why?' },
    options: [{ ...option(20, ''), blankCode: 21 }],
  },
];
/**
 * The `null` is a gap in the server's list. It must not count as a question: the heading still
 * says `2 / 2`.
 */
const sent = {
  ...{ examCode: 80, activityCode: 5, startTime: 600, remainingTime: 600, canUserGoBack: true },
  questions: [...questions, null],
};
/**
 * The remaining time is kept beside the initial data and not in it, since it changes while the
 * exam runs.
 */
const { remainingTime: _time, ...initial } = sent;
/**
 * An exam begun earlier: 300 of 600 seconds are left, the second question was open, and the first
 * is answered with option 11.
 */
const stored: StoredExam = {
  ...{ examCode: 80, remainingTime: 300, lastActiveQuestion: 1 },
  ...{ examInitialData: JSON.stringify(initial), answers: { 1: { chosen: [11] } } },
};

const reply = (data: unknown) => ({ data }) as never;
const failure = (fields: object) => Object.assign(new Error(), fields) as never;
/**
 * A request that never reached the server; it carries its own `config`, unlike a refusal, which
 * has a `response` with a status.
 */
const offline = (url: string) =>
  failure({ noInternet: true, config: { url, data: '{}', owner: 'me' } });

/** What the user can go on with. */
const progress = () => {
  // An exam may still stand in the store after its end, marked with `hasEnded`. To the tests it is
  // as good as gone, so `undefined` covers both.
  const exam = store.getState().exam.exams[80];
  return exam?.hasEnded ? undefined : exam;
};
/** The records of a batch, by the fields that tell what happened. */
const logged = () =>
  server.sendExamLog.mock.calls.flatMap(([, , log]) =>
    (log.match(/\d{4}/g) ?? [])
      .map((code) => String.fromCharCode(Number(code)))
      .join('')
      .split('#')
      .map((record) => record.split('|')),
  );

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  // `Date` is faked along with the timers, so the clock moves with `pass`. The three left out stay
  // real, so that awaited work still gets its turn.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate', 'nextTick'] });
  // This forgets the calls but not the replies, so those that tests change are set again below.
  // `getExamInfo` gets none here: the test that needs it brings its own.
  jest.clearAllMocks();
  server.beginExam.mockResolvedValue(reply(true));
  server.getExamDetail.mockResolvedValue(reply(sent));
  server.getExamResult.mockResolvedValue(unit);
  server.sendExamLog.mockResolvedValue(reply({ message: '' }));
  server.sendExam.mockResolvedValue(true);
});
afterEach(() => jest.useRealTimers());

/**
 * With `known` the exam is in the store before the screen opens, as if begun earlier; without it
 * the store stays as it is. The 50 milliseconds give the mocked replies time to arrive.
 */
const open = async (known?: StoredExam, of = unit) => {
  if (known) act(() => void store.dispatch(setExam(known)));
  openScreen('Exam', { unit: of, getActivityDetail });
  await act(() => jest.advanceTimersByTimeAsync(50));
};
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
/**
 * The last button of that name is taken, because a dialog repeats the label of the button beneath
 * it. Tapping `finishExam` twice therefore first raises the question and then confirms it.
 */
const tap = (name: string) => fireEvent.click(screen.getAllByRole('button', { name }).at(-1)!);

test('an answer is kept when it is given, and all arrive at the end', async () => {
  await open();
  // Type, from and to of each record. The steps of the start form a chain, each beginning where
  // the one before ended; then the first question is shown, with -1 for no question before it.
  expect(logged().map((record) => [record[0], record[3], record[4]])).toEqual([
    ...[
      ['0', 's0', 's1'],
      ['0', 's1', 's2'],
      ['0', 's2', 's11'],
      ['0', 's11', 's3'],
    ],
    ...[
      ['0', 's3', 's4'],
      ['0', 's4', 's5'],
      ['0', 's5', 's8'],
      ['1', '-1', '1'],
    ],
  ]);
  expect(logged().every((record) => record.length === 10)).toBe(true);
  fireEvent.click(screen.getByRole('radio', { name: /Right|B/ }));
  // No time has passed since the tap: the answer must be in the store at once, not only with the
  // next batch of the log.
  expect(progress()?.answers).toEqual({ 1: { chosen: [11] } });
  tap(language.forward);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'smoke' } });
  // `lastActiveQuestion` counts from 0, so 1 is the second question, while the log counts from 1.
  // The answers go by question code instead.
  expect(progress()).toMatchObject({ lastActiveQuestion: 1, answers: { 2: { text: 'smoke' } } });
  await pass(10);
  tap(language.finishExam);
  expect(screen.getByText(language.sureToFinishExam)).toBeTruthy();
  await act(async () => tap(language.finishExam));
  const [body] = server.sendExam.mock.lastCall!;
  expect(body).toMatchObject({ examID: 80, activityID: 5, examTime: 10 });
  // The last record but one carries all answers: question 1 with option 11, then question 2 with
  // the text `smoke` in blank 21. Its second field is the ten seconds that have passed.
  expect(logged().at(-2)!.slice(0, 6)).toEqual([
    '8',
    '10',
    'SınavMotoru',
    '2',
    '0',
    '1<ic>11<dis>2<ic>21<es>smoke<dis>',
  ]);
  expect(progress()).toBeUndefined();
  expect(getActivityDetail).toHaveBeenCalledWith(5, false, false, null, 11);
  expect(screen.getByText('ActivityDetail')).toBeTruthy();
});

test('the list of all questions marks the answered ones, and a tap leads to the question', async () => {
  server.getExamDetail.mockResolvedValue(reply({ ...sent, questions: [...questions, gaps] }));
  await open();
  fireEvent.click(screen.getByRole('radio', { name: /Right|B/ }));
  const rows = () => screen.queryAllByRole('button', { name: /\d \/ 3/ });
  const place = () => screen.getByRole('heading', { name: /\d \/ 3/ }).textContent;
  tap(language.seeAllQuestions);
  // An answered question is known only by the background of the element around its button.
  const isMarked = (row: HTMLElement) => row.parentElement!.style.backgroundColor !== '';
  expect(rows().map((row) => [row.textContent, isMarked(row)])).toEqual([
    [expect.stringMatching(/1 \/ 3.?Which door\?$/), true],
    [expect.stringMatching(/2 \/ 3.?Why\?$/), false],
    [expect.stringMatching(/3 \/ 3.?By the ___$/), false],
  ]);
  fireEvent.click(screen.getByText('Why?'));
  // The tap has to do two things: turn to the second question and close the list, which leaves no
  // rows.
  expect([place(), rows()]).toEqual([expect.stringContaining('2 / 3'), []]);
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'smoke' } });

  tap(language.seeAllQuestions);
  // Leaving the list without a choice must keep both the question and the text typed there.
  tap(language.returnToQuestions);
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'smoke');
  // Records are gathered before they are sent; after twenty seconds the batch with these has gone
  // out.
  await pass(20);
  expect(logged().map(([type, , , from, to]) => [type, from, to])).toEqual(
    expect.arrayContaining([
      ['6', '1', '2'],
      ['1', '1', '2'],
      ['6', '2', '1'],
    ]),
  );
});

// Whatever lay beneath the exam, one step back from the activity must lead to the home. With the
// activity already there, the unit above it goes as well and no second activity is put on top;
// with nothing there, the activity is opened.
test.each<[string, RouteName[]]>([
  ['its activity', ['ActivityDetail', 'UnitDetail']],
  ['the home', []],
])('an exam that was opened above %s is gone when it is finished', async (_name, beneath) => {
  openScreen('MainScreen');
  for (const route of beneath) act(() => NavigationService.push(route));
  act(() => NavigationService.push('Exam', { unit, getActivityDetail }));
  await pass(1);
  tap(language.finishExam);
  await act(async () => tap(language.finishExam));
  expect(NavigationService.getActiveScreen()).toBe('ActivityDetail');
  act(() => void NavigationService.goBack());
  expect(NavigationService.getActiveScreen()).toBe('MainScreen');
});

test('what was done until the app is left is told then', async () => {
  await open();
  fireEvent.click(screen.getByRole('radio', { name: /Right|B/ }));
  // Still the eight records of the start: what the tap added is waiting for the next batch, which
  // leaving the page must send early.
  expect(logged()).toHaveLength(8);
  act(() => void dispatchEvent(new Event('pagehide')));
  expect(logged().at(-1)!.slice(0, 1)).toEqual(['3']);
});

/**
 * What the store holds for an exam begun anew: the full time, the first question and no answers.
 */
const fresh = { remainingTime: 600, lastActiveQuestion: 0, answers: {} };

// Each row gives what the server changes in the exam, the status it reports, and how the stored
// exam differs afterwards. The smaller time wins: 280 beats the stored 300, even when sent as a
// string, but 320 doesn't. Another start time, or status 5, drops the old answers.
test.each<[string, object, UnitRecord['completionStatus'], object]>([
  [
    'the server has less time',
    { remainingTime: '280' },
    6,
    { remainingTime: 280, timeSetAt: expect.any(Number) },
  ],
  ['the phone has less time', { remainingTime: 320 }, 6, { remainingTime: 300 }],
  ['another exam by now', { startTime: 900 }, 6, fresh],
  ['taken again', {}, 5, fresh],
])('going on: %s', async (_name, change, completionStatus, expected) => {
  server.getExamDetail.mockResolvedValue(reply({ ...sent, ...change }));
  // The screen is handed a unit with status 5 in every row, so only this reply can tell an exam
  // that goes on from one taken again.
  server.getExamResult.mockResolvedValue({ ...unit, completionStatus });
  // The screens before still show the unit as it was.
  await open(stored, { ...unit, completionStatus: 5 });
  expect(progress()).toEqual({ ...stored, examInitialData: expect.any(String), ...expected });
});

// With 3 seconds left nothing is sent at 0; the exam ends one second later. That is why 601 of 600
// seconds count as used. The five seconds after it show that the finish isn't sent twice.
test('the time is up: the exam ends by itself, once, and also over another dialog', async () => {
  await open({ ...stored, remainingTime: 3 });
  tap(language.finishExam);
  await pass(3);
  expect(server.sendExam).not.toHaveBeenCalled();
  await pass(1);
  expect(screen.getByText(language.examTimeFinished)).toBeTruthy();
  await pass(5);
  expect(server.sendExam).toHaveBeenCalledTimes(1);
  expect(server.sendExam.mock.lastCall![0]).toMatchObject({ examTime: 601 });
});

// The reply to a batch of the log can set the time: `updateTime_90` leaves 90 seconds, one without
// a number leaves none, and `abortExam` leaves a single second. The exam then ends by the ordinary
// way of running out.
test.each([
  ['updateTime_90', 90],
  ['updateTime_x', 0],
  ['abortExam', 1],
])('the server says %s', async (message, seconds) => {
  await open(stored);
  server.sendExamLog.mockResolvedValueOnce(reply({ message }));
  // Going back a question makes a record, so that there is a batch for the server to answer.
  tap(language.back);
  await pass(20);
  expect(progress()?.remainingTime).toBe(seconds);
  await pass(seconds + 1);
  expect(server.sendExam).toHaveBeenCalledTimes(1);
});

test('without a network a known exam goes on, and its end waits for one', async () => {
  await open(stored);
  // Only the screen goes; the exam stays in the store, and the second `open` gets no exam, so it
  // must find it there.
  cleanup();
  server.beginExam.mockRejectedValue(offline('begin'));
  server.getExamDetail.mockRejectedValue(offline('detail'));
  server.sendExamLog.mockRejectedValue(offline('log'));
  server.sendExam.mockRejectedValue(offline('finish'));
  // The single call of `getExamDetail` expected below is that of the first opening: once
  // `beginExam` has failed for want of a network, the details aren't asked for.
  await open(undefined, { ...unit, completionStatus: 5 });
  expect(progress()).toMatchObject(stored);
  // One silence is enough: who comes back waits for no other.
  expect(server.getExamDetail).toHaveBeenCalledTimes(1);
  tap(language.finishExam);
  await act(async () => tap(language.finishExam));
  expect(progress()).toBeUndefined();
  expect(getActivityDetail).not.toHaveBeenCalled();
  // The answers must wait exactly once, or they would be sent twice when the network is back.
  const waiting = store.getState().exam.catchedToSend.map(({ url }) => url);
  expect(waiting.filter((url) => url === '/exams/FinishExam')).toHaveLength(1);
});

// Opening first sends the finish that waits for exam 80. As that fails again, beginning would
// start a new exam before the old answers had arrived, so the user gets an error instead.
test('an exam whose finish still waits for a network is not begun anew', async () => {
  const data = JSON.stringify({ examID: 80 });
  const waiting = { url: '/exams/FinishExam', data, owner: sessionOwner() };
  act(() => void store.dispatch(setCatched(waiting)));
  const post = jest.spyOn(restApi, 'post').mockRejectedValue(offline('/exams/FinishExam'));
  await open();
  expect(post).toHaveBeenCalledTimes(1);
  expect(screen.getByText(language.unexpectedError)).toBeTruthy();
  expect(server.beginExam).not.toHaveBeenCalled();
  // The store outlives the test, so the waiting request is taken out by hand.
  act(() => void store.dispatch(removeCache(waiting)));
  post.mockRestore();
});

// The reply is held back until the screen has closed. Its start time of 900 would otherwise
// replace the stored exam by a fresh one, so `stored` staying equal shows that it was ignored.
test('an exam that comes after its screen has closed changes nothing', async () => {
  let arrive: (value: never) => void = () => undefined;
  server.getExamDetail.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await open(stored);
  expect(screen.queryByRole('timer')).toBeNull();
  tap(language.back);
  await act(async () => arrive(reply({ ...sent, startTime: 900 })));
  await pass(1);
  expect(progress()).toEqual(stored);
  expect(server.sendExamLog).not.toHaveBeenCalled();
});

// The other answer reaches the store after the request has left. The loaded exam must therefore be
// joined with the answers as they are when the reply comes, not as they were when it was asked
// for.
test('what another page answers while the exam is loaded stays', async () => {
  let arrive: (value: never) => void = () => undefined;
  server.getExamDetail.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await open(stored);
  await act(async () => void store.dispatch(setExamAnswer(80, 2, { text: 'smoke' })));
  await act(async () => arrive(reply(sent)));
  expect(progress()?.answers).toEqual({ ...stored.answers, 2: { text: 'smoke' } });
});

test.each([
  [500, false],
  [404, false],
  [409, true],
])('a finish refused with %d leaves the exam for another try', async (status, noBreak) => {
  const exam = { ...sent, examDiscontinue: noBreak };
  // The stored copy has to be of this same exam, with its `examDiscontinue`, so that it goes on
  // instead of starting anew.
  const { remainingTime: _left, ...known } = exam;
  server.getExamDetail.mockResolvedValue(reply(exam));
  await open({ ...stored, examInitialData: JSON.stringify(known) });
  // Only the first try is refused; the second gets the good reply set before each test.
  server.sendExam.mockRejectedValueOnce(failure({ response: { status } }));
  tap(language.finishExam);
  await act(async () => tap(language.finishExam));
  expect(screen.getByText(language.unexpectedError)).toBeTruthy();
  expect(progress()?.answers).toEqual(stored.answers);
  tap(language.ok);
  tap(language.finishExam);
  await act(async () => tap(language.finishExam));
  expect(server.sendExam).toHaveBeenCalledTimes(2);
  expect(progress()).toBeUndefined();
});

// Unlike a refusal while the user could still try again, this one comes when no time is left. The
// exam closes all the same, and its answers wait in the store to be sent later.
test('a busy server gets the answers later once the time is up', async () => {
  await open({ ...stored, remainingTime: 0 });
  server.sendExam.mockRejectedValue(failure({ response: { status: 503 } }));
  await pass(1);
  expect(screen.getByText(language.examTimeFinished)).toBeTruthy();
  expect(screen.getByText('ActivityDetail')).toBeTruthy();
  expect(progress()).toBeUndefined();
  const [waiting] = store.getState().exam.catchedToSend;
  expect(JSON.parse(waiting!.data)).toMatchObject({ examID: 80, examTime: 601 });
});

test('an exam that was finished elsewhere ends, and is told', async () => {
  await open(stored);
  // Set after opening, since the exam must still go on at first. The refusal together with this
  // status means that it is over: the message is shown without its tags, and nothing is kept to be
  // sent again.
  server.getExamResult.mockResolvedValue({ ...unit, completionStatus: 1 });
  const response = { status: 403, data: 'You have <b>finished</b> this exam.' };
  server.sendExam.mockRejectedValue(failure({ response }));
  tap(language.finishExam);
  await act(async () => tap(language.finishExam));
  expect(screen.getByText('You have finished this exam.')).toBeTruthy();
  expect(screen.getByText('ActivityDetail')).toBeTruthy();
  expect(progress()).toBeUndefined();
  expect(store.getState().exam.catchedToSend).toEqual([]);
});

test('what was answered in an exam without a break arrives, though nobody gets back in', async () => {
  server.getExamDetail.mockResolvedValue(reply({ ...sent, examDiscontinue: true }));
  await open();
  fireEvent.click(screen.getAllByRole('radio')[1]!);
  // A draft isn't among the `answers` yet. It must be sent with them all the same, as the expected
  // `examInfo` shows.
  const draft = { question: 2, answer: { text: 'smoke' } };
  act(() => void store.dispatch(changeExam({ examCode: 80, draft })));
  cleanup();
  const response = { status: 403, data: 'This exam has no break.' };
  // Nobody gets back into this exam, so opening it again has to send what the store holds, once,
  // and then end it.
  server.getExamDetail.mockRejectedValue(failure({ response }));
  await open(progress());
  expect(screen.getByText(response.data)).toBeTruthy();
  expect(server.sendExam).toHaveBeenCalledTimes(1);
  const [body] = server.sendExam.mock.calls[0]!;
  const examInfo = encodeLog('1<ic>11<dis>2<ic>21<es>smoke<dis>');
  expect(body).toMatchObject({ examID: 80, activityID: 5, examInfo });
  expect(progress()).toBeUndefined();
});

// The clock runs on while the finish is under way: 300 less the 30 seconds of waiting and the 10
// after the refusal leaves 260.
test('a failed finish gives nobody more time', async () => {
  await open(stored);
  let refuse: (reason: never) => void = () => undefined;
  server.sendExam.mockReturnValueOnce(new Promise((_resolve, reject) => (refuse = reject)));
  tap(language.finishExam);
  await act(async () => tap(language.finishExam));
  await pass(30);
  await act(async () => refuse(failure({ response: { status: 500 } })));
  await pass(10);
  expect(progress()?.remainingTime).toBe(260);
});

// After a jump the server is asked how much time is left, and the larger of its count and the
// phone's own stays. In the fourth row the phone has 300 - 100 - 1 = 199, more than the server's
// 190; in the second the server's 290 is more than 199. Without an answer the jump counts as time
// that has passed. `undefined` means that the exam has ended.
test.each([
  ['somebody set the clock', 1000, { remainingTime: 290 }, 290],
  ['somebody set the clock a little', 100, { remainingTime: 290 }, 290],
  ['the device slept', 1000, { remainingTime: 0 }, undefined],
  ['the device slept a little', 100, { remainingTime: 190 }, 199],
  ['nobody answers', 1000, undefined, undefined],
])('the clock jumps: %s', async (_name, seconds, summary, left) => {
  if (summary) server.getExamInfo.mockResolvedValue(reply({ startTime: 600, ...summary }));
  else server.getExamInfo.mockRejectedValue(offline('infos'));
  await open(stored);
  // This moves the date without running any timer, just as a sleeping device or a changed clock
  // would. The next second notices the gap.
  jest.setSystemTime(Date.now() + seconds * 1000);
  await pass(1);
  expect(progress()?.remainingTime).toBe(left);
  expect(server.sendExam).toHaveBeenCalledTimes(left === undefined ? 1 : 0);
});

test('an exam that another page has ended closes with its dialogs, and sends nothing', async () => {
  await open(stored);
  tap(language.finishExam);
  // Another page's change arrives through the store, so removing the exam there stands for its end
  // elsewhere.
  await act(async () => void store.dispatch(removeExam({ examCode: 80 })));
  expect(screen.getByText('ActivityDetail')).toBeTruthy();
  expect(screen.queryByText(language.sureToFinishExam)).toBeNull();
  // Longer than the 300 seconds that were left: no timer of the closed exam may still send a
  // finish.
  await pass(400);
  expect(server.sendExam).not.toHaveBeenCalled();
});

test('that the time is up can be read also where another page ends the exam', async () => {
  await open({ ...stored, remainingTime: 0 });
  // Resolves without running the work, as when another page holds the task. This page then sends
  // nothing, but unlike the question whether to finish, the message that the time is up must
  // outlive the exam.
  jest.mocked(unlessHeldElsewhere).mockResolvedValueOnce();
  await pass(1);
  await act(async () => void store.dispatch(removeExam({ examCode: 80 })));
  expect(screen.getByText('ActivityDetail')).toBeTruthy();
  expect(screen.getByText(language.examTimeFinished)).toBeTruthy();
  expect(server.sendExam).not.toHaveBeenCalled();
});

// A remaining time from elsewhere counts only with a `timeSetAt`. Without it the 90 is passed over
// and 300 becomes 299; with it the count goes on from 90 to 89. The question shown here stays the
// second in both cases.
test('another page turns no question here, but its new time counts', async () => {
  await open(stored);
  const change = { examCode: 80, lastActiveQuestion: 0, remainingTime: 90 };
  await act(async () => void store.dispatch(changeExam(change)));
  expect(screen.getByText(/2 \/ 2/)).toBeTruthy();
  await pass(1);
  expect(progress()?.remainingTime).toBe(299);
  await act(async () => void store.dispatch(changeExam({ ...change, timeSetAt: 1 })));
  await pass(1);
  expect(progress()?.remainingTime).toBe(89);
});

test.each(['before it is there', 'while it runs', 'while it is sent'])(
  'nothing lies over an exam %s',
  async (when) => {
    // A promise that never settles keeps the exam in the state that is to be tested, loading or
    // sending.
    const never = new Promise<never>(() => undefined);
    if (when === 'before it is there') server.getExamDetail.mockReturnValueOnce(never);
    await open(stored);
    if (when === 'while it is sent') {
      server.sendExam.mockReturnValueOnce(never);
      tap(language.finishExam);
      await act(async () => tap(language.finishExam));
    }
    const follow = jest.fn();
    void onceClear(follow);
    await pass(5);
    // As long as the exam is there, the app isn't idle, and what waits in `onceClear` must not
    // run.
    expect([isIdle(), follow.mock.calls.length]).toEqual([false, 0]);
    await act(async () => void store.dispatch(removeExam({ examCode: 80 })));
  },
);

/** The page of a question tells of a tap on its first blank. */
async function tapBlank() {
  await waitFor(() => expect(document.querySelector('iframe')).toBeTruthy());
  // The message has to name the window of the frame as its source, as a real one from the
  // question's page would.
  const { contentWindow: source } = document.querySelector('iframe')!;
  const data = JSON.stringify({ type: 'gapFillingBlankClicked', index: 0 });
  act(() => void fireEvent(window, new MessageEvent('message', { data, source })));
}

test.each(['the time runs out', 'the page is loaded again', 'the user cancels'])(
  'what stands in an open blank when %s',
  async (what) => {
    const { remainingTime: _left, ...rest } = { ...sent, questions: [gaps] };
    server.getExamDetail.mockResolvedValue(reply({ ...rest, remainingTime: 600 }));
    // Five seconds are left, so the eight that pass below end the exam in every case and bring the
    // record with the answers.
    const known = { ...stored, lastActiveQuestion: 0, remainingTime: 5, answers: {} };
    await open({ ...known, examInitialData: JSON.stringify(rest) });
    await tapBlank();
    // The blank stays open, with its text unconfirmed. The space at the end is cut off when the
    // text becomes an answer.
    fireEvent.change(screen.getByRole('textbox'), { target: { value: 'smoke ' } });
    if (what === 'the user cancels') tap(language.cancel);
    // The screen goes while the blank is open. Opened again, the exam must hold the text as a
    // regular answer.
    if (what === 'the page is loaded again') {
      const kept = progress()!;
      cleanup();
      await open(kept);
      expect(progress()?.answers).toEqual({ 3: { blanks: ['smoke'] } });
    }
    await pass(8);
    // A cancelled blank is still listed under its code 31, only without a text.
    expect(logged().at(-2)![5]).toBe(
      what === 'the user cancels' ? '3<ic>31<es><dis>' : '3<ic>31<es>smoke<dis>',
    );
  },
);

// A reply that isn't an exam is asked for again, three times in all, before the error is shown. An
// exam without questions and a missing network are final after the first try.
test.each([
  [
    'only texts',
    () => server.getExamDetail.mockResolvedValue(reply('Begin')),
    'unexpectedError',
    3,
  ],
  [
    'no questions',
    () => server.getExamDetail.mockResolvedValue(reply({ ...sent, questions: [] })),
    'noData',
    1,
  ],
  ['no answer', () => server.getExamDetail.mockRejectedValue(offline('')), 'unexpectedError', 1],
] as const)('%s in place of an exam', async (_name, prepare, text, times) => {
  prepare();
  await open();
  expect(screen.getByText(language[text])).toBeTruthy();
  expect(server.getExamDetail).toHaveBeenCalledTimes(times);
  await waitFor(() => expect(screen.queryByRole('timer')).toBeNull());
});
