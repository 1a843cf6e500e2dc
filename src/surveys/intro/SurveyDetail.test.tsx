import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { dismiss } from '@/core/modal/dismiss';
import { NavigationService } from '@/core/navigation';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { canBeShown } from '@/core/session/unshownSurveys';
import { store } from '@/core/store';
import { budgetSurvey, surveyRecord } from '@/net/records/survey';
import { read } from '@/net/schema';
import * as calls from '@/net/surveys';
import { openScreen } from '@/testing/openScreen';
import SurveyDetail from './SurveyDetail';

jest.mock('@/net/surveys');
const server = jest.mocked(calls);
const reply = (data: unknown) => ({ data }) as never;

const info = { surveyName: 'Tea', surveyType: 0, numberOfQuestions: 0, surveyCoverLetter: '' };
const survey = { surveyID: 5, activityID: 7, unitID: 0, operationType: 2, info };
const data = { surveyID: 5, activityID: 7, unitID: 0, RelatedUserID: -1, isMainPageSurvey: true };

beforeAll(() => registerFeatures([{ screens: { SurveyDetail } }]));
beforeEach(() => {
  jest.resetAllMocks();
  jest.useFakeTimers();
  server.getSurveyInfo.mockResolvedValue(
    reply({ surveySideLoaded: read(surveyRecord, { survey }) }),
  );
});
afterEach(() => jest.useRealTimers());

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
async function open(params: SurveyDetailParams) {
  openScreen('SurveyDetail', params);
  await wait();
}
const start = async () => {
  fireEvent.click(screen.getByRole('button', { name: language.start1 }));
  await wait();
};
const place = () => NavigationService.getActiveScreen();

test('a survey starts when there was time to read', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate');
  await open({ surveyID: 5, operationType: -1, fromPush: true });
  expect(server.getSurveyInfo).toHaveBeenCalledWith(5, -1, -1, -1);
  expect(screen.getByText(language.infoSurvey)).toBeTruthy();
  expect(screen.getByText('0')).toBeTruthy();
  await start();
  expect(place()).toBe('SurveyDetail');
  await wait(1500);
  await start();
  expect(place()).toBe('Survey');
  const [, params] = navigate.mock.calls.at(-1)!;
  expect(params).toMatchObject({ survey, operationType: 2, fromPush: true });
  expect(params).toHaveProperty('surveyType', undefined);
  navigate.mockRestore();
});

test.each([
  [undefined, 0],
  [-1, 0],
  [7, 7],
])('of activity %s, the participation survey of %d is asked for', async (activityID, asked) => {
  const sessions = [{ sessionCode: 1, startDate: '2026-03-05T14:00:00' }];
  const units = [
    { unitCode: 1, unitName: 'First' },
    { unitCode: 2, unitName: 'Second' },
    { unitCode: 1, unitName: 'First again', sessions },
  ];
  server.getActivityParticipationSurvey.mockResolvedValue(
    reply({ budgetSurvey: read(budgetSurvey, { units }) }),
  );
  await open({ surveyType: -1, activityID });
  expect(server.getActivityParticipationSurvey).toHaveBeenCalledWith(asked);
  expect(screen.queryByText('First')).toBeNull();
  const [first, second] = ['First again', 'Second'].map((name) => screen.getByText(name));
  expect(first!.compareDocumentPosition(second!)).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
  expect(screen.getByText('05 March 2026 14:00')).toBeTruthy();
  await wait(1500);
  await start();
  expect(place()).toBe('SurveyActivityParticipation');
});

test('whichever way a survey is left, it is postponed once', async () => {
  await open({ surveyID: 5, hideSurveyData: { type: 'add', data } });
  act(() => void NavigationService.goBack());
  expect(store.getState().survey.hiddenSurveys).toEqual([data]);
});

const backButton = () => screen.queryByRole('button', { name: language.back });

test('a compulsory survey has no way back', async () => {
  await open({ surveyID: 5, isCompulsory: true });
  expect(backButton()).toBeNull();
});

test('an empty one has, and is not brought again', async () => {
  server.getSurveyInfo.mockResolvedValue(reply({}));
  await open({ surveyID: 50, isCompulsory: true });
  expect(screen.getByText(language.noData)).toBeTruthy();
  expect(backButton()).toBeTruthy();
  expect(canBeShown({ surveyID: 50 })).toBe(false);
});

test.each<[string, unknown, string | undefined]>([
  ['its own words', 'This survey has ended.', 'This survey has ended.'],
  ['a record', { Message: 'x' }, undefined],
  ['nothing', '', undefined],
])('refused with %s, a survey says so and goes back', async (_name, reason, text) => {
  server.getSurveyInfo.mockRejectedValue(reason);
  await open({ surveyID: 5, isCompulsory: true });
  expect(place()).toBe('MainScreen');
  expect(screen.getByText(text ?? language.unexpectedError)).toBeTruthy();
  act(() => void dismiss('backKey'));
});
