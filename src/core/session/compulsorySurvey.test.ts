import type { LoginRecord, WaitingSurvey } from '@/net/records';
import { getCompulsorySurvey } from '@/net/surveys';
import { NavigationService } from '../navigation';
import { store } from '../store';
import { clearDetachVideo, setDetachVideo, type DetachedVideo } from '../store/detachVideo';
import { setLoginInfo } from '../store/loginInfo';
import { handleSurveyBlacklist } from '../store/survey';
import { controlOfSurveyAndNavigate, removeSurveyInBlacklist } from './compulsorySurvey';
import { fireAnnouncements } from './start';
import { screenNotShown } from './unshownSurveys';

jest.mock('@/net/surveys');
jest.mock('./start', () => ({ fireAnnouncements: jest.fn(async () => undefined) }));
const moves = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();

const ids = { surveyID: 5, activityID: 7, unitID: 0 };
const info = { surveyType: 1, isCompulsory: true, isMainPageSurvey: true, numberOfQuestions: 3 };
const waits = (survey?: Partial<WaitingSurvey>) =>
  jest
    .mocked(getCompulsorySurvey)
    .mockResolvedValue({ data: { survey: survey && { ...ids, info, ...survey } } } as never);

const user = { companyUniqueName: 'acme', userID: 3 } as LoginRecord;

beforeEach(() => {
  store.dispatch(setLoginInfo(user));
  jest.clearAllMocks();
  jest.useFakeTimers();
});

test('a compulsory survey opens without a way to postpone it', async () => {
  waits({ relatedUserID: 12, relatedUserName: 'Ece', relatedUserSurname: 'Ak' });
  await controlOfSurveyAndNavigate(true);
  const [[route, params]] = moves.mock.calls as unknown as [[string, object]];
  expect(route).toBe('SurveyDetail');
  expect(params).toMatchObject({
    ...{ ...ids, ...info, fromMainPage: true, fireAnnouncement: fireAnnouncements },
    ownerOfTheSurveyAnsweredByTheManager: 12,
    ownerNameOfTheSurveyAnsweredByTheManager: 'Ece',
    ownerSurnameOfTheSurveyAnsweredByTheManager: 'Ak',
  });
  expect(params).not.toHaveProperty('hideSurveyData');
  jest.runAllTimers();
  expect(fireAnnouncements).not.toHaveBeenCalled();
});

test('another can be postponed, and taken back however often it was', async () => {
  waits({ info: { ...info, isCompulsory: false } });
  await controlOfSurveyAndNavigate();
  const data = { ...ids, RelatedUserID: -1, isMainPageSurvey: true };
  expect(moves.mock.calls[0]![1]).toMatchObject({ hideSurveyData: { type: 'add', data } });

  for (const activityID of [7, 8])
    store.dispatch(handleSurveyBlacklist({ type: 'add', data: { ...data, activityID } }));
  await controlOfSurveyAndNavigate();
  expect(getCompulsorySurvey).toHaveBeenLastCalledWith(
    expect.stringMatching(/^\?surveyParam\[0\]\.SurveyID=5&.*surveyParam\[1\]\.ActivityID=8/),
  );
  expect([removeSurveyInBlacklist(5), removeSurveyInBlacklist(5)]).toEqual([undefined, true]);
  expect(store.getState().survey.hiddenSurveys).toEqual([]);
});

test('without a survey the announcements come, to whoever asked for them', async () => {
  waits();
  await controlOfSurveyAndNavigate();
  jest.runAllTimers();
  expect(fireAnnouncements).not.toHaveBeenCalled();
  await controlOfSurveyAndNavigate(true);
  jest.runAllTimers();
  expect(fireAnnouncements).toHaveBeenCalledTimes(1);
});

test('a survey that could not be shown stays away, another does not', async () => {
  screenNotShown({ name: 'SurveyDetail', params: { surveyID: 6, activityID: 0 } });
  waits({ surveyID: 6, activityID: 0 });
  await controlOfSurveyAndNavigate();
  expect(moves).not.toHaveBeenCalled();
  waits({ surveyID: 8 });
  await controlOfSurveyAndNavigate();
  expect(moves).toHaveBeenCalledTimes(1);
});

test('a floating video is not disturbed', async () => {
  waits({});
  store.dispatch(setDetachVideo({} as DetachedVideo));
  await controlOfSurveyAndNavigate(true);
  store.dispatch(clearDetachVideo());
  jest.runAllTimers();
  expect(getCompulsorySurvey).not.toHaveBeenCalled();
  expect(fireAnnouncements).not.toHaveBeenCalled();
});

test.each([
  ['nobody is signed in', null],
  ['a new password comes first', { ...user, passwordExpired: true }],
])('no survey is asked for while %s', async (_, record) => {
  store.dispatch(setLoginInfo(record));
  waits({});
  await controlOfSurveyAndNavigate(true);
  expect(getCompulsorySurvey).not.toHaveBeenCalled();
});
