/*
 * Tests the page in front of an exam through the real store and navigation, with only the server
 * calls mocked. Each test opens the page by way of open, presses buttons and looks at the texts;
 * the time calculation is also checked on its own. The default replies are set before each test,
 * and single tests replace them before opening the page.
 */
import { act, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setExam } from '@/core/store/exam';
import * as calls from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { examSummary } from '@/net/records/exam';
import { read } from '@/net/schema';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import ExamDetail from './ExamDetail';
import { getSpendedTime } from './summary';

// Only these two calls exist in the mock; page code that needs another one from this module has to
// get it added here.
jest.mock('@/net/exams', () => ({ getExamInfo: jest.fn(), getExamResult: jest.fn() }));
const server = jest.mocked(calls);

const unit = {
  ...{ id: 1, unitID: 11, activity: 5, unitType: 1, completionStatus: 5 },
  exam: { id: 80, title: 'Fire drill', minPoint: 60 },
} as UnitRecord;
/**
 * What the server tells after a visit to the exam: the same unit, now with the status shown as
 * continuing.
 */
const underWay: UnitRecord = { ...unit, completionStatus: 6 };
const summary = { startTime: 600, remainingTime: '400', questionCount: 8, examInstruction: '' };
/**
 * Passes the data through the real schema, so the page gets what it would get from a reply,
 * although remainingTime is written as text above.
 */
const reply = (data: unknown) => ({ data: read(examSummary, data) }) as never;

beforeAll(() => registerFeatures([{ screens: { ExamDetail } }]));
beforeEach(() => {
  // Drops the replies as well as the recorded calls, which is why the defaults follow it.
  jest.resetAllMocks();
  server.getExamInfo.mockResolvedValue(reply(summary));
  server.getExamResult.mockResolvedValue(underWay);
});

const getActivityDetail = jest.fn();
/**
 * The empty act lets the summary's promise settle, so that tests see the loaded page.
 */
const open = async (of = unit) => {
  openScreen('ExamDetail', { unit: of, getActivityDetail });
  await act(async () => undefined);
};
/**
 * Stands in for work done in the exam. The second answer is empty text and must not count, which
 * leaves one answered question.
 */
const takeSome = () =>
  act(
    () =>
      void store.dispatch(
        setExam({
          ...{ examCode: 80, remainingTime: 380, lastActiveQuestion: 1, examInitialData: '' },
          answers: { 1: { chosen: [10] }, 2: { text: '' } },
        }),
      ),
  );

// In the first row the phone's 380 is below the server's 400, so 600 - 380 = 220. In the fourth,
// -1 is raised to 0 and the whole 600 are used.
test.each([
  [{ startTime: 600, remainingTime: 400 }, { remainingTime: 380 }, 220],
  [{ startTime: 600, remainingTime: 400 }, undefined, 200],
  [{ startTime: 600, remainingTime: 0 }, { remainingTime: 380 }, 600],
  [{ startTime: 600, remainingTime: 5 }, { remainingTime: -1 }, 600],
  [{ startTime: 0, remainingTime: 0 }, undefined, 0],
])('of %j with %j stored, %d seconds are used', (exam, stored, seconds) => {
  expect(getSpendedTime(exam, stored)).toBe(seconds);
});

test('who comes back from an exam goes on with it', async () => {
  await open();
  expect(screen.getByText(language.hasNotStarted)).toBeTruthy();
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(screen.queryByText(language.examInstruction)).toBeNull();
  await press(language.start1);
  expect(screen.getByText('Exam')).toBeTruthy();
  takeSome();
  await act(async () => NavigationService.goBack());
  expect(screen.getByText(language.continues)).toBeTruthy();
  // 600 - 380 = 220 seconds, from the time stored by takeSome and not the server's 400.
  expect(screen.getByText(/^3 min 40/).textContent).toMatch(/ \/ 10 min$/);
  expect(screen.getByText('1').textContent).toBe('1 / 8');
  // The server may be silent the next time: what is known stays.
  server.getExamInfo.mockRejectedValue(new Error());
  // With both calls failing, the unit fetched on the first return has to survive the second.
  server.getExamResult.mockRejectedValue(new Error());
  await press(language.examContinue);
  await act(async () => NavigationService.goBack());
  expect(screen.getByText(language.continues)).toBeTruthy();
});

test.each([
  ['isExpired', { isExpired: true }],
  ['expireErrorExist', { expireErrorExist: true }],
] as const)('a course that can no longer be taken: %s', async (text, course) => {
  // The course is read when the button is pressed, so the page itself still opens.
  await open({ ...unit, course } as UnitRecord);
  await press(language.start1);
  expect(screen.getByText(language[text])).toBeTruthy();
  expect(screen.queryByText('Exam')).toBeNull();
});

test('an exam without a break opens only when the user agrees', async () => {
  server.getExamInfo.mockResolvedValue(reply({ ...summary, examDiscontinue: true }));
  await open();
  await press(language.start1);
  // The first press must only bring up the question; the exam opens from its confirm button.
  expect(screen.queryByText('Exam')).toBeNull();
  await press(language.confirmAndContinue);
  expect(screen.getByText('Exam')).toBeTruthy();
});

test('a summary that did not come can be asked for again', async () => {
  // Fails once only: the retry then gets the default reply.
  server.getExamInfo.mockRejectedValueOnce(new Error());
  await open();
  await press(language.retry);
  expect(screen.getByText('Fire drill')).toBeTruthy();
});
