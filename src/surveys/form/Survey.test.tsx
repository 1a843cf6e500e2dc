/*
 * These tests open the survey screen as a user meets it, tapping buttons and choosing radios, then
 * look at the texts on display or at the store. The open helper builds a record from shared
 * questions and two rules, passes it through the same reading as a server reply and hands it to
 * the screen. Feature registration and the back key are set up once, before the first test. The
 * store is one object for the whole file, so what a test dispatches there can be seen by the tests
 * after it.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { canBeShown } from '@/core/session/unshownSurveys';
import { store } from '@/core/store';
import { startBackKey } from '@/platform/back';
import { surveyRecord } from '@/net/records/survey';
import { read, type Sent } from '@/net/schema';
import { openScreen } from '@/testing/openScreen';
import { modals } from '@/core/store/modal';
import { feature } from '../feature';
import type { SurveyInfo, SurveyParams, SurveyRecord, SurveyRow } from '../records';

/**
 * The code and order of an option come from the length of its text: "No" of question 2 gets 2 * 10
 * + 2 = 22 and order 2, "Yes" gets 23 and order 3. Texts of equal length under one id would share
 * a code, so such rows must pass their own through fields, which is spread last.
 */
const row = (id: number, optionText: string, fields: Sent<SurveyRow> = {}): Sent<SurveyRow> => ({
  ...{ id, type: 2, questionText: `Question no. ${id}`, surveyQuestionOrder: id, groupCode: -1 },
  ...{ optionCode: id * 10 + optionText.length, optionText, optionOrder: optionText.length },
  ...fields,
});
const ids = { surveyID: 4, activityID: 5, unitID: 6 };
const entry = { ...ids, RelatedUserID: -1, isMainPageSurvey: true };
/** The first and the third question show only after "No" to the second. */
const questions = [1, 2, 3, 4].flatMap((id) => [row(id, 'No'), row(id, 'Yes')]);
/**
 * Code 22 is the "No" of question 2 as row computes it, so a change of that formula breaks both
 * rules.
 */
const connectedQuestions = [1, 3].map((questionCode) => ({
  ...{ questionCode, connectedQuestionCode: 2, connectedOptionCode: 22 },
}));

/**
 * Keys in sent replace the default questions and rules before the reading, while params are laid
 * over the finished record and reach the screen unread.
 */
function open(info: SurveyInfo, sent: Sent<SurveyRecord> = {}, params?: Partial<SurveyParams>) {
  const survey = { ...ids, info: { surveyName: 'Canteen', ...info } };
  const record = read(surveyRecord, { survey, questions, connectedQuestions, ...sent })!;
  return openScreen('Survey', { ...record, ...params });
}
const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const choose = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));
const shown = () => screen.getAllByText(/Question no/).map(({ textContent }) => textContent);
/**
 * The async act lets the promises started by the key settle before the next expectation.
 */
const pressBack = () => act(async () => void fireEvent.keyDown(window, { key: 'Escape' }));

beforeAll(() => {
  registerFeatures([feature]);
  startBackKey(NavigationService.goBack);
});

test('hidden questions are passed over in both directions', () => {
  open({ takingShape: 2 });
  expect(shown()).toEqual(['Question no. 2']);
  // Question 1 is hidden until "No" is chosen, so nothing lies before question 2; the button stays
  // in place but is disabled.
  expect(screen.getByRole('button', { name: language.back }).getAttribute('aria-disabled')).toBe(
    'true',
  );
  tap(language.forward);
  expect(shown()).toEqual(['Question no. 4']);
  expect(screen.queryByRole('button', { name: language.forward })).toBeNull();
  tap(language.back);
  // This selects code 22, which meets both rules: question 3 now stands between 2 and 4, and
  // question 1 before 2.
  choose('No');
  tap(language.forward);
  expect(shown()).toEqual(['Question no. 3']);
  tap(language.back);
  tap(language.back);
  expect(shown()).toEqual(['Question no. 1']);
});

test('a page of hidden questions only is passed over', () => {
  const inGroups = questions.map((each) => ({
    ...{ ...each, groupCode: each.id, groupType: 1, groupName: `Part ${each.id}` },
  }));
  open({ takingShape: 1 }, { questions: inGroups });
  // The counter includes hidden pages: parts 1 and 3 are passed over, yet the total stays 4 and
  // the next page is 4/4.
  expect(screen.getByText(`${language.questionGroup} 2/4`)).toBeTruthy();
  expect(screen.queryByRole('button', { name: language.back })).toBeNull();
  tap(language.forward);
  expect(screen.getByText(`${language.questionGroup} 4/4`)).toBeTruthy();
  expect(shown()).toEqual(['Question no. 4']);
});

test('the end gets every question with its answer', async () => {
  jest.useFakeTimers();
  open({ takingShape: 0, isCompulsory: false });
  // Questions 2 and 4 are on display at first, so the first "No" in the document belongs to
  // question 2.
  fireEvent.click(screen.getAllByRole('radio', { name: 'No' })[0]!);
  tap(language.finishSurvey);
  // The dialog opens after a delay of 500 ms, so the fake clock has to advance by at least that
  // much.
  await act(() => jest.advanceTimersByTimeAsync(500));
  jest.useRealTimers();
  const { modalType, data } = store.getState().modal;
  expect(modalType).toBe(modals.surveyFinish);
  // "No" brings questions 1 and 3 into view, so four are shown: one answered and 4 - 1 = 3 not.
  expect(data).toMatchObject({ numberOfQuestions: 1, notAnsweredFunc: 3, survey: { surveyID: 4 } });
  expect(data).toMatchObject({ questions: [{}, { selectedOptions: [22] }, {}, {}] });
});

test('what is cleared is asked for once more', () => {
  open({ takingShape: 0 }, { questions: [row(1, '', { type: 5 })], connectedQuestions: null });
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  fireEvent.change(field, { target: { value: 'x'.repeat(4001) } });
  expect(field.value).toHaveLength(4000);
  tap(language.clean);
  tap(language.cancel);
  expect(field.value).toHaveLength(4000);
  tap(language.clean);
  // The dialog's button has the same name as the one beside the field, so the last match is taken
  // to confirm.
  fireEvent.click(screen.getAllByRole('button', { name: language.clean }).at(-1)!);
  expect(field.value).toBe('');
});

test.each([
  ['digits', ['1', '2', '3', '4', '5'], true],
  ['a third text of two characters', ['8', '9', '10'], false],
  ['two options', ['1', '2'], false],
])('a scale of %s', (_name, texts, hasEnds) => {
  // The codes are set by place because row would give "1" to "5" the same one, 1 * 10 + 1 = 11.
  const rows = texts.map((text, place) =>
    row(1, text, {
      ...{ type: 3, optionCode: place, optionOrder: place + 1 },
      optionExplanation: place === 0 ? 'Never' : null,
    }),
  );
  open({ takingShape: 0 }, { questions: rows, connectedQuestions: [] });
  expect(screen.getAllByRole('radio')).toHaveLength(texts.length);
  expect(Boolean(screen.queryByText('Never'))).toBe(hasEnds);
});

test('a compulsory survey stays, another is left and postponed', async () => {
  open({ isCompulsory: true });
  await pressBack();
  expect(screen.getByText('Canteen')).toBeTruthy();
  // Without this the first screen would stay mounted and its questions would still be found after
  // the second one is left.
  cleanup();
  open({}, {}, { surveyType: 0, hideSurveyData: { type: 'add', data: entry } });
  await pressBack();
  expect(screen.queryByText('Question no. 4')).toBeNull();
  expect(store.getState().survey.hiddenSurveys).toEqual([entry]);
});

test('a survey without questions holds nobody, and does not come back', async () => {
  // Null questions leave the form empty, which lifts the hold although the survey is compulsory.
  open({ isCompulsory: true }, { questions: null });
  expect(canBeShown(ids)).toBe(false);
  await act(async () => tap(language.back));
  expect(screen.queryByText(language.noData)).toBeNull();
});
