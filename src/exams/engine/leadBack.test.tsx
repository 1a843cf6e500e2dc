/*
 * Plays through how a user gets back into an exam without a break, with real screens and store but
 * a mocked server and a fake clock. The module under test keeps its pause, its next try and the
 * last exam tried between tests, so each test first lets the clock run on and then starts with
 * exam 80 left behind in the store. Opening or changing a screen sets the leading back in motion,
 * and a visible timer shows that the exam has opened.
 */
import { useFocusEffect } from '@react-navigation/native';
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { useCallback } from 'react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { store } from '@/core/store';
import { removeExam, setExam } from '@/core/store/exam';
import { setLoginInfo } from '@/core/store/loginInfo';
import * as calls from '@/net/exams';
import type { LoginRecord, UnitRecord } from '@/net/records';
import { getCompulsorySurvey } from '@/net/surveys';
import { unlessHeldElsewhere } from '@/platform/commonTask';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/net/exams', () => ({
  ...{ getExamInfo: jest.fn(), beginExam: jest.fn(), getExamDetail: jest.fn() },
  ...{ getExamResult: jest.fn(), sendExam: jest.fn(), ownBrowserType: () => 'iPhone' },
  sendExamLog: jest.fn(async () => ({ data: { message: '' } })),
}));
jest.mock('@/net/surveys', () => ({ getCompulsorySurvey: jest.fn() }));
jest.mock('@/net/usageLogs');
// By default no other page holds the exam, so the work runs at once.
jest.mock('@/platform/commonTask', () => ({
  holdTask: jest.fn(),
  unlessHeldElsewhere: jest.fn((_task: string, work: () => Promise<void>) => work()),
}));
jest.mock('@/platform/digest', () => ({ digest: async (text: string) => text }));

const server = jest.mocked(calls);
/**
 * Status 6 is the one under which an exam goes on; the tests put 5 for one not begun and 1 for one
 * that has ended.
 */
const unit = {
  id: 1,
  unitID: 11,
  activity: 5,
  completionStatus: 6,
  exam: { id: 80 },
} as UnitRecord;
const sent = {
  ...{ examCode: 80, activityCode: 5, startTime: 600, remainingTime: 600, examDiscontinue: true },
  questions: [{ questionCode: 1, questionType: 4, questionText: 'Why?', options: [] }],
};
/**
 * The async form also lets promises settle between the timers, which the chains of requests and
 * pauses need.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/**
 * The tests depend on the status: 403 is a refusal that drops an exam not yet received, while
 * after 503 it stays in the store and is tried again.
 */
const refusal = (status: number) => Object.assign(new Error(), { response: { status } });

beforeAll(() => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate', 'nextTick'] });
  registerFeatures([feature]);
});
// The clock has to run before the mocks are cleared, or late calls of the previous test would
// count in this one. Clearing forgets the calls but not the replies, so the usual replies are set
// anew.
beforeEach(async () => {
  // The last test's exam is tried no more.
  await pass(600);
  jest.clearAllMocks();
  jest.mocked(getCompulsorySurvey).mockResolvedValue(undefined as never);
  server.beginExam.mockResolvedValue({ data: true } as never);
  server.getExamResult.mockResolvedValue(unit);
  server.getExamDetail.mockResolvedValue({ data: sent } as never);
  const begun = { remainingTime: 300, lastActiveQuestion: 0, examInitialData: '', answers: {} };
  store.dispatch(setLoginInfo({ userID: 7, companyUniqueName: 'acme' } as LoginRecord));
  store.dispatch(setExam({ ...begun, examCode: 80, unit }));
});
afterAll(() => jest.useRealTimers());

// The failed try sets the next one 30 seconds later. Eleven seconds have passed when the user is
// back on the activity, so another 30 reach it without any further move of the user.
test('whoever could not be led back, and stays where they are, is led back later', async () => {
  server.getExamDetail.mockRejectedValue(refusal(503));
  openScreen('ActivityDetail', { activityId: 5 });
  await pass(10);
  expect(server.getExamDetail).toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: language.ok }));
  await pass(1);
  expect(screen.queryByRole('timer')).toBeNull();
  screen.getByText('ActivityDetail');

  server.getExamDetail.mockResolvedValue({ data: sent } as never);
  await pass(30);
  screen.getByRole('timer');
});

/**
 * Opens exam 80 as a first attempt: with nothing in the store and a unit that allows no break,
 * `loadExam` stores a coming exam before it asks for the questions.
 */
const beginExam = async () => {
  store.dispatch(removeExam({ examCode: 80 }));
  openScreen('Exam', {
    unit: { ...unit, completionStatus: 5, examDiscontinue: true },
    getActivityDetail: async () => undefined,
  });
  await pass(1);
};

// The coming exam outlives its page. Only the server's status decides then: 6 leads the user back
// and shows one timer, 5 removes the exam and shows none.
test.each([
  ['has begun it', 6, 1],
  ['has never heard of it', 5, 0],
] as const)(
  'a page closes before its exam has come, and the server %s',
  async (_, completionStatus, timers) => {
    // This reply never arrives, but only for the first request; a later one gets the exam.
    server.getExamDetail.mockReturnValueOnce(new Promise(() => undefined));
    await beginExam();
    // Takes the screens down like a closing page, while the store keeps its exams.
    cleanup();
    server.getExamResult.mockResolvedValue({ ...unit, completionStatus });
    openScreen('ActivityDetail', { activityId: 5 });
    await pass(60);
    expect(screen.queryAllByRole('timer')).toHaveLength(timers);
  },
);

// Exam 79 has the lower number and is tried first. In the first case the server doesn't say
// whether it was begun, so no screen opens; in the second the screen opens and fails. Either way
// 80 must have the next turn.
test.each([
  [
    'that the server tells nothing of',
    () => server.getExamResult.mockImplementation(async (id) => (id === 2 ? undefined : unit)),
  ],
  [
    'that cannot be had',
    async () => {
      const answer = async (examCode: number) =>
        examCode === 80 ? { data: sent } : Promise.reject(refusal(503));
      server.getExamDetail.mockImplementation(answer as never);
      await pass(1);
      fireEvent.click(screen.getByRole('button', { name: language.ok }));
    },
  ],
])('an exam %s keeps nobody out of the next one', async (_, refuse) => {
  const begun = { remainingTime: 300, lastActiveQuestion: 0, examInitialData: '', answers: {} };
  const gone = { ...unit, id: 2, exam: { id: 79 } } as UnitRecord;
  store.dispatch(removeExam({ examCode: 80 }));
  // No exam is left behind at this moment, which brings the pause back to its shortest, 30
  // seconds.
  openScreen('ActivityDetail', { activityId: 5 });
  await pass(1);
  store.dispatch(setExam({ ...begun, examCode: 79, unit: gone, isComing: true }));
  store.dispatch(setExam({ ...begun, examCode: 80, unit }));
  // Storing an exam starts nothing by itself; the change of route does.
  await act(async () => void NavigationService.navigate('Notifications'));
  await refuse();
  // The pause after the try of 79 also holds for 80, so there is no timer after 10 seconds but
  // there is one after 30 more.
  await pass(10);
  expect(screen.queryByRole('timer')).toBeNull();
  await pass(30);
  screen.getByRole('timer');
  expect(server.getExamDetail.mock.lastCall![0]).toBe(80);
  // The setup of the next test replaces only exam 80, so 79 would stay behind and be tried there.
  store.dispatch(removeExam({ examCode: 79 }));
});

// The refusal removes the coming exam from the store. The 200 seconds are far longer than the
// shortest pause, so a second try would show.
test('an exam that lets nobody in is not opened again by itself', async () => {
  server.getExamDetail.mockRejectedValue(refusal(403));
  await beginExam();
  fireEvent.click(screen.getByRole('button', { name: language.ok }));
  await pass(200);
  expect(server.getExamDetail).toHaveBeenCalledTimes(1);
});

// The exam comes before the survey only if it really opens; in the other four cases the survey
// must not be kept waiting by it.
test.each<[string, () => unknown, string]>([
  ['goes on', () => undefined, 'Exam'],
  [
    'has ended',
    () => server.getExamResult.mockResolvedValue({ ...unit, completionStatus: 1 }),
    'SurveyDetail',
  ],
  [
    'is open on another page',
    () => jest.mocked(unlessHeldElsewhere).mockResolvedValueOnce(),
    'SurveyDetail',
  ],
  ['is refused', () => server.getExamDetail.mockRejectedValue(refusal(403)), 'SurveyDetail'],
  ['cannot be had', () => server.getExamDetail.mockRejectedValue(refusal(503)), 'SurveyDetail'],
])(
  'an exam without a break that %s, while a compulsory survey waits',
  async (_, prepare, inFront) => {
    // Runs after the common setup and so overrides its replies.
    prepare();
    const info = {
      surveyType: 0,
      isCompulsory: true,
      isMainPageSurvey: true,
      numberOfQuestions: 1,
    };
    const survey = { surveyID: 9, activityID: 0, unitID: 0, info };
    jest.mocked(getCompulsorySurvey).mockResolvedValue({ data: { survey } } as never);
    // Asks for the survey as soon as it has the focus, so that survey and exam compete for the
    // same moment.
    const MainScreen = () => {
      useFocusEffect(useCallback(() => void controlOfSurveyAndNavigate(true), []));
      return null;
    };
    const SurveyDetail = () => {
      useHeldScreen(true, { isDuty: true });
      return null;
    };
    registerFeatures([{ screens: { MainScreen, SurveyDetail } }]);
    openScreen('MainScreen');
    await pass(5);
    // Proves that the exam had its chance; otherwise the survey could be in front merely because
    // nobody tried to lead the user back.
    expect(unlessHeldElsewhere).toHaveBeenCalled();
    expect(NavigationService.getActiveScreen()).toBe(inFront);
  },
);
