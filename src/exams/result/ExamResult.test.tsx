/*
 * Opens the result screens on made-up exam data and follows a user from the totals to the single
 * questions. The raw data goes through the same schemas as the records it stands in for, and a
 * mocked call hands it to the screen. Two further tests call the calculating functions directly,
 * for zero totals, missing points and the colours of scores.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language, languageTypes, setLanguage } from '@/core/language';
import { Colors } from '@/core/ui';
import * as calls from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { examCriterion, examResultQuestion, unitResult } from '@/net/records/exam';
import { read } from '@/net/schema';
import { openScreen } from '@/testing/openScreen';
import ExamResult from './ExamResult';
import ExamResultDetail from './ExamResultDetail';
import { countAnswers, criterionFigures } from './figures';
import { questionStatus } from './questionStatus';

// Replaces the whole module, so no request leaves the test; each test decides through the mock
// what the screen receives.
jest.mock('@/net/exams', () => ({ getQuestionCriteria: jest.fn() }));
const getQuestionCriteria = jest.mocked(calls.getQuestionCriteria);

const option = (id: number, title: string, more = {}) => ({ id, title, ...more });
/**
 * Raw records, with a type given as text and a null among the options, which reading has to cope
 * with. The matching question has three left options, Salt, Cup and Pen, against Pepper and
 * Saucer: Salt is paired rightly, Cup wrongly, and Pen not at all.
 */
const questions = [
  {
    ...{ id: 1, order: 1, type: '1', status: 1, title: 'Which door?' },
    options: [option(10, 'Left', { isCorrect: true, input: { isChecked: true } }), null],
  },
  {
    ...{ id: 2, order: 2, type: 6, status: 0, title: 'Water boils at #[11] degrees' },
    options: [option(11, '', { input: { userAnswer: '<b>100' } })],
  },
  {
    ...{ id: 3, order: 3, type: 4, status: 0, title: 'What goes together?' },
    options: [
      option(31, 'Salt', { matchWithOption: 34, input: { matchWithOption: 34 } }),
      option(32, 'Cup', { matchWithOption: 35, input: { matchWithOption: 34 } }),
      option(33, 'Pen', { matchWithOption: 35 }),
      option(34, 'Pepper'),
      option(35, 'Saucer'),
    ],
  },
  { id: 4, order: 4, type: 5, status: 3, score: { score: 2, outOf: 5 }, title: 'Why?' },
];
/**
 * The exam names the criteria 1 and 9. Criterion 2 is not among them, so its 100 correct answers
 * must not show up in the totals, and 9 has no record at all.
 */
const whole = {
  unit: { score: 7.96, successStatus: 2, completionStatus: 1, averagePoint: 7.25 },
  exams: [{ criteria: [1, 9], title: 'Fire drill', duration: 90, numberOfQuestions: 4 }],
  questionCriteria: [
    {
      ...{ id: 1, departmentName: 'Academy', subject: 'Safety' },
      ...{ numOfTotal: 4, numOfCorrect: 1, numOfWrong: 2, criterionScore: 3, userScore: 2 },
    },
    { id: 2, numOfTotal: 100, numOfCorrect: 100 },
  ],
  questions,
};
const unit = { id: 7, activity: 5 } as UnitRecord;

// openScreen and the button that leads on find both screens by these names.
beforeAll(() => registerFeatures([{ screens: { ExamResult, ExamResultDetail } }]));

/**
 * The reply has to be set before the screen opens, since loading starts with it. The empty act
 * then lets the resolved promise reach the screen, so that tests can look for the loaded page at
 * once.
 */
const open = async (data: object) => {
  getQuestionCriteria.mockResolvedValue({ data: read(unitResult, data) } as never);
  openScreen('ExamResultDetail', { unit });
  await act(async () => undefined);
};
/**
 * Takes the last match when several elements have the same role and name, and waits for the
 * updates that the press sets off.
 */
const tap = (role: string, name: string | RegExp) =>
  act(async () => void fireEvent.click(screen.getAllByRole(role, { name }).at(-1)!));

test('the result counts only what belongs to the exam', async () => {
  await open(whole);
  expect(screen.getByText(language.hasBeenCompleted)).toBeTruthy();
  // The score 7.96 is rounded to 8 and stands both in the badge of the header card and in the row
  // of points.
  expect(screen.getAllByText('8')).toHaveLength(2);
  // A row's value is the element right after its label.
  const values = (label: string) => screen.getByText(label).nextSibling?.textContent;
  expect(values(language.correctAnswer)).toBe('1');
  // Of 4 questions 1 is correct and 2 are wrong, which leaves 1 as other.
  expect(values(language.other)).toBe('1');
  // 7.25 lies halfway between two roundings, so both 7.2 and 7.3 are accepted.
  expect(values(language.avaragePoint)).toMatch(/^7\.[23]/);
  await tap('tab', language.distributionByCriteria.toUpperCase());
  expect(screen.getByText('Academy / Safety')).toBeTruthy();
  // 2 of 3 points.
  expect(values(language.percantageOfSuccess)).toBe('66.67%');
  await tap('tab', language.about.toUpperCase());
  expect(values(language.examDuration)).toBe('1 h 30 min');
});

test('every question can be looked at again', async () => {
  await open(whole);
  await tap('button', language.seeResults);
  expect(screen.getByText('Which door?')).toBeTruthy();
  expect(screen.getAllByText(language.correct)).toHaveLength(1);
  await tap('button', language.forward);
  await tap('button', language.forward);
  // Cup is the second left option, hence b, and its right partner Saucer is second on the right,
  // hence 2. Pen has no input and gets the text for a missing match.
  expect(screen.getByText('b - 2')).toBeTruthy();
  expect(screen.getByText(language.didNotMatched)).toBeTruthy();
  await tap('button', language.forward);
  expect(screen.getByText('2 / 5')).toBeTruthy();
  expect(screen.queryByRole('button', { name: language.forward })).toBeNull();
  await tap('button', language.seeAllQuestions);
  // In the list the blank #[11] is drawn as a line. Pressing the row must open that very question
  // and close the list.
  await tap('button', /Water boils at '____________' degrees/);
  expect(screen.getByText(language.wrong)).toBeTruthy();
});

// Without an exam the page cannot be drawn and an error with a retry button stands in its place.
// The second reply has the exam but no questions, so the page appears without the button that
// leads to them.
test('an exam without questions has nothing to look at; one that is missing can be asked for again', async () => {
  await open({ ...whole, exams: [], questions: [] });
  expect(screen.getByText(language.unexpectedError)).toBeTruthy();
  getQuestionCriteria.mockResolvedValue({
    data: read(unitResult, { ...whole, questions: [] }),
  } as never);
  await tap('button', language.retry);
  expect(screen.getAllByText('Fire drill')).toBeTruthy();
  expect(screen.queryByRole('button', { name: language.seeResults })).toBeNull();
});

// Neither a total of zero questions nor missing criterion points may end in a division by zero:
// both give 0.
test('figures of a criterion without questions or points', () => {
  const figures = (fields: object) => criterionFigures(read(examCriterion, { id: 1, ...fields })!);
  expect(countAnswers([])).toEqual({ correct: 0, wrong: 0, empty: 0, other: 0 });
  expect(figures({ numOfTotal: 0, criterionScore: 5 }).average).toBe(0);
  expect(figures({ userScore: 5 }).share).toBe('0%');
  // Switched only after the check above, which expects the percent sign behind the figure; Turkish
  // puts it in front.
  setLanguage(languageTypes.turkish);
  expect(figures({ userScore: 2, criterionScore: 3 }).share).toBe('%66.67');
});

// No points and full points each have a colour. Anything between has none, which leaves the choice
// to the screen, and a missing score gives an empty text.
test.each([
  [{ score: 0, outOf: 5 }, '0 / 5', Colors.unsuccessfulBgColor],
  [{ score: 5, outOf: 5 }, '5 / 5', Colors.successfulBgColor],
  [{ score: 2, outOf: 5 }, '2 / 5', undefined],
  [null, '', undefined],
])('points of %j', (score, text, color) => {
  expect(questionStatus(read(examResultQuestion, { id: 1, status: 3, score })!)).toEqual({
    text,
    color,
  });
});
