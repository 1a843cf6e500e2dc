/*
 * Runs the finish and thanks dialogs against a mocked server and fake timers, and checks what is
 * sent, what is shown and which screen ends up in front. The first table calls answerItems alone;
 * the other tests open the dialog above a stack of screens, tap its buttons by their labels and
 * step the clock through the pauses.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { dismiss } from '@/core/modal/dismiss';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { english } from '@/l10n/english';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { handleSurveyBlacklist } from '@/core/store/survey';
import type { LoginRecord } from '@/net/records';
import * as calls from '@/net/surveys';
import { openScreen } from '@/testing/openScreen';
import type { AnsweredSurveyQuestion, FinishSurveyData } from '../records';
import { answerItems } from './answerItems';
import SurveyFinishModal from './SurveyFinishModal';
import SurveySubmittedModal from './SurveySubmittedModal';

jest.mock('@/net/surveys');
jest.mock('@/core/session/awards', () => ({ getAwards: jest.fn() }));
const server = jest.mocked(calls);

/**
 * Neither compulsory, hidden nor answered, so isSent drops it until a case changes a field.
 */
const question = {
  ...{ questionNo: 1, questionType: 0, isCompulsory: false, isPassive: false },
  ...{ selectedOptions: [] as number[], userComment: '', questionGrup: -1, sessionID: -1 },
  questionOrder: 1,
} as AnsweredSurveyQuestion;

// An undefined expectation means that the question is filtered out. Compulsory questions go out
// unless hidden, even when empty; the others go out once they have an option or a comment, even
// when hidden. The last two cases differ in type only, which decides opOther.
test.each<[string, Partial<AnsweredSurveyQuestion>, object | undefined]>([
  ['empty', {}, undefined],
  ['empty but compulsory', { isCompulsory: true }, { isRequired: true, selectedOptions: [] }],
  ['compulsory but hidden', { isCompulsory: true, isPassive: true, userComment: 'a' }, undefined],
  ['hidden and answered', { isPassive: true, selectedOptions: [4] }, { selectedOptions: [4] }],
  ['an own answer', { userComment: 'tea' }, { userComment: 'tea', opOther: true }],
  ['a text', { questionType: 5, userComment: 'tea' }, { questionType: 5, opOther: false }],
])('%s: what the server gets', (_name, fields, expected) => {
  const [item] = answerItems([{ ...question, ...fields }]);
  if (expected) expect(item).toMatchObject(expected);
  else expect(item).toBeUndefined();
});

/**
 * The one question is optional and unanswered, so these answers go out as an empty list.
 */
const data: FinishSurveyData = {
  ...{ header: 'Finish?', text: 'Sure?', numberOfQuestions: 1, notAnsweredFunc: 0 },
  ...{ survey: { surveyID: 5 }, questions: [question], surveyType: 0, activityID: 7 },
};
/**
 * Shares surveyID 5 with the data above, so a sending takes this entry out of the hidden surveys.
 */
const hidden = { surveyID: 5, activityID: 7, unitID: 0, RelatedUserID: -1, isMainPageSurvey: true };

beforeAll(() =>
  registerFeatures([
    { dialogs: { surveyFinish: SurveyFinishModal, surveySubmitted: SurveySubmittedModal } },
  ]),
);
// resetAllMocks also drops implementations, so the default answer of the server has to be set
// again before each test.
beforeEach(() => {
  jest.resetAllMocks();
  jest.useFakeTimers();
  server.sendSurveyAnswers.mockResolvedValue({} as never);
  store.dispatch(setLoginInfo({ companyUniqueName: 'acme', userID: 3 } as LoginRecord));
});
afterEach(() => jest.useRealTimers());

/**
 * Even 0 ms lets pending promises settle, inside act so that React has drawn the result.
 */
const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const tap = async (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }));
  await wait();
};

/** The form above its intro, above the profile, with its finish dialog. */
async function openDialog(more: Partial<FinishSurveyData> = {}) {
  // Profile, SurveyDetail and Survey stand on each other, so doubleGoBack from the form ends at
  // Profile.
  openScreen('Profile');
  for (const route of ['SurveyDetail', 'Survey'] as const)
    act(() => NavigationService.push(route, {} as never));
  act(() => void store.dispatch(show(modals.surveyFinish, { ...data, ...more })));
  await wait();
}
const place = () => NavigationService.getActiveScreen();

test.each<[string, Partial<FinishSurveyData>, string]>([
  ['an activity', {}, 'Profile'],
  ['the list', { fromSurveyList: true }, 'SurveyList'],
  ['a push', { fromPush: true }, 'MainScreen'],
  ['the notifications', { fromPush: true, fromNotificationsScreen: true }, 'Profile'],
])('opened from %s, a finished survey leads back there', async (_name, origin, expected) => {
  const fireAnnouncement = jest.fn();
  await openDialog({ ...origin, fireAnnouncement });
  await tap(language.finishSurvey);
  // A second passes between the server's answer and the thanks, and another before the way back;
  // the announcement follows 2500 ms after that. The first and the last wait are also checked one
  // millisecond early.
  await wait(999);
  expect(screen.queryByText(language.successEndModal)).toBeNull();
  await wait(1);
  expect(screen.getByText(language.successEndModal)).toBeTruthy();
  await wait(1000);
  expect(place()).toBe(expected);
  expect(store.getState().modal.show).toBe(false);
  await wait(2499);
  expect(fireAnnouncement).not.toHaveBeenCalled();
  await wait(1);
  expect(fireAnnouncement).toHaveBeenCalledTimes(1);
});

test('a finished survey is gone, also where it had opened in a stack without its list', async () => {
  openScreen('Profile');
  await act(() => NavigationService.navigate('SurveyList'));
  await act(() => NavigationService.navigate('SurveyDetail', {}, 1, true));
  act(() => NavigationService.push('Survey', {} as never));
  act(() => void store.dispatch(show(modals.surveyFinish, { ...data, fromSurveyList: true })));
  await wait();
  await tap(language.finishSurvey);
  await wait(2000);
  expect(place()).toBe('SurveyList');
  // One step back reaches Profile, so neither the form nor its intro is left below the list.
  act(() => void NavigationService.goBack());
  expect(place()).toBe('Profile');
});

test('a closing article waits for its reader', async () => {
  await openDialog({ lastArticle: 'Bye', fromPush: true, fromNotificationsScreen: true });
  await tap(language.finishSurvey);
  await wait(9000);
  expect(place()).toBe('Survey');
  expect(screen.getByText('Bye')).toBeTruthy();
  await tap(language.ok);
  // With the same origin but no article, the survey would lead back to Profile.
  expect(place()).toBe('MainScreen');
});

test('whoever closes the thanks is led back once', async () => {
  await openDialog();
  await tap(language.finishSurvey);
  await wait(1000);
  // The dismissal itself goes back two screens. The second pause is still running then, and isLeft
  // keeps it from going back two more.
  act(() => void dismiss('backKey'));
  expect(place()).toBe('Profile');
  await wait(5000);
  expect(place()).toBe('Profile');
});

// An empty text stands for language.unexpectedError. Of these answers, only the plain text with
// status 400 reaches the user as the server wrote it.
test.each<[string, unknown, string]>([
  ['with a text', { response: { status: 400, data: 'Too late.' } }, 'Too late.'],
  ['with a record', { response: { status: 400, data: { Message: 'x' } } }, ''],
  ['with a page', { response: { status: 400, data: '<h1>Bad Request</h1>' } }, ''],
  ['by a broken server', { response: { status: 500, data: 'trace' } }, ''],
  ['by nobody', { noInternet: true }, english.internetError],
])('refused %s, the answers stay on the form', async (_name, reason, text) => {
  store.dispatch(handleSurveyBlacklist({ type: 'add', data: hidden }));
  server.sendSurveyAnswers.mockRejectedValue(reason);
  await openDialog();
  await tap(language.finishSurvey);
  expect(screen.getByText(text || language.unexpectedError)).toBeTruthy();
  await wait(5000);
  expect(place()).toBe('Survey');
  // The entry is removed before the sending, so it stays gone after a refusal.
  expect(store.getState().survey.hiddenSurveys).toEqual([]);
});

test('a participation answer goes out once, however often somebody taps', async () => {
  // Keeps the resolve of the promise, so the test decides when the server answers.
  let answer = (_: unknown) => {};
  server.sendActivityParticipationSurveyAnswers.mockReturnValue(
    new Promise((resolve) => (answer = resolve)) as never,
  );
  const participation = { surveyType: -1, questions: undefined };
  await openDialog(participation);
  await tap(language.finishSurvey);
  expect(store.getState().modal.modalType).toBe(modals.surveyFinish);
  // Closing and reopening gives a dialog whose finish button is enabled again, so its own flag
  // can't hold back the second tap.
  await tap(language.returnToSurvey);
  act(() => void store.dispatch(show(modals.surveyFinish, { ...data, ...participation })));
  await tap(language.finishSurvey);
  expect(server.sendActivityParticipationSurveyAnswers.mock.calls).toEqual([[7, data.survey]]);
  answer({});
  await wait(2000);
  expect(place()).toBe('Profile');
});

test('a survey that is left without an answer is postponed', async () => {
  await openDialog({ hideSurveyData: { type: 'add', data: hidden } });
  await tap(language.exitWithoutComplete);
  expect(place()).toBe('Profile');
  expect(store.getState().survey.hiddenSurveys).toEqual([hidden]);
  expect(server.sendSurveyAnswers).not.toHaveBeenCalled();
});

test('a compulsory survey has no way out but back to it', async () => {
  // The data has no form, so isReleased can't bring the exit button back.
  await openDialog({ isCompulsory: true });
  expect(screen.queryByText(language.exitWithoutComplete)).toBeNull();
  await tap(language.returnToSurvey);
  expect(place()).toBe('Survey');
});
