/*
 * Plays a user who fills in a survey while the dev server misbehaves, and checks what becomes of
 * the answers. Each test signs somebody in, opens the form through `openForm`, sends it with
 * `finish` and then compares the screen with what the server holds in `server.world`. One server
 * runs for all tests and is reset before each, so disturbances and sent surveys don't carry over.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { startDevServer, type DevServer } from '../../devserver';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { canBeShown } from '@/core/session/unshownSurveys';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { getSystemCustomization } from '@/net/system';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { signInSomebody } from '@/testing/signIn';
import { feature } from './feature';

// The mock returns undefined and asks the server for nothing, so awards play no part in these
// tests.
jest.mock('@/core/session/awards', () => ({ getAwards: jest.fn() }));
registerFeatures([feature]);

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());
beforeEach(() => server.reset());

/**
 * Has the id 7001 that the compulsory test opens; `openForm` puts it on the server only for
 * compulsory surveys.
 */
const waiting = {
  ...{ surveyID: 7001, activityID: 0, unitID: 0, operationType: 0 },
  ...{ relatedUserID: null, relatedUserName: null, relatedUserSurname: null },
  info: { surveyType: 0, isCompulsory: true, isMainPageSurvey: true, numberOfQuestions: 3 },
};
const options = { timeout: 5000 };
const place = () => NavigationService.getActiveScreen();

/**
 * The order matters: signing in yields the user id under which the waiting survey is stored, and
 * both that and the customization must be in place before the screen opens. The start button is
 * pressed only once it is enabled, which may take up to five seconds.
 */
async function openForm(params: SurveyDetailParams) {
  const { userID } = await signInSomebody(server);
  if (params.isCompulsory) server.world.waitingSurveys.set(userID, waiting);
  store.dispatch(setCustomizationAfterLogin(await getSystemCustomization()));
  openScreen('SurveyDetail', params);
  const start = await screen.findByRole('button', { name: language.start1 });
  await waitFor(() => expect(start).toHaveProperty('disabled', false), options);
  await press(language.start1);
  await screen.findByRole('button', { name: language.finishSurvey });
}

/**
 * Sending takes two presses. The first opens a dialog, recognized by its button to return; from
 * then on two buttons have the same name, and the second is the dialog's. That is why they are
 * looked up again.
 */
async function finish() {
  fireEvent.click(screen.getAllByRole('button', { name: language.finishSurvey })[0]!);
  await screen.findByRole('button', { name: language.returnToSurvey });
  const [, agree] = screen.getAllByRole('button', { name: language.finishSurvey });
  await act(async () => fireEvent.click(agree!));
}

/**
 * `place` goes to `at`, so 0 is the first radio button of that name and -1 the last. This reaches
 * a later session when the same choices are repeated.
 */
const choose = (name: string, place: number) =>
  act(async () => fireEvent.click(screen.getAllByRole('radio', { name }).at(place)!));

test.each<[string, SurveyDetailParams, [string, number][]]>([
  ['answers', { surveyID: 7002 }, [['On the floor', 0]]],
  [
    'answers for several sessions',
    { surveyID: 7005, activityID: 1003, surveyType: 1 },
    [
      ['Very clear', 0],
      ['Hard to follow', -1],
    ],
  ],
  ['a participation', { surveyType: -1, activityID: 1003 }, [['No', 0]]],
])('%s whose receipt was lost are not sent twice', async (_name, params, answers) => {
  await openForm(params);
  for (const [name, index] of answers) await choose(name, index);
  // The server takes the answers in but its reply is lost, once. The app shows a network error
  // although one survey has already arrived.
  server.disturb({ path: '/*/survey/*', method: 'POST', losesAnswer: true, times: 1 });
  await finish();
  await screen.findByText(language.internetError);
  await press(language.ok);
  expect(server.world.sentSurveys).toHaveLength(1);
  // The second attempt has to end in success without adding a survey: the count stays at 1.
  await finish();
  await screen.findByText(language.successEndModal, undefined, options);
  expect(server.world.sentSurveys).toHaveLength(1);
});

test('a compulsory survey that the server refuses keeps its answers and may be left', async () => {
  const path = '/*/postSurvey';
  server.disturb({ path, status: 400, reply: 'This survey has ended.' });
  await openForm({ surveyID: 7001, activityID: 0, unitID: 0, isCompulsory: true });
  await finish();
  await screen.findByText('This survey has ended.');
  await press(language.ok);
  expect(place()).toBe('Survey');
  // `getByRole` throws if it finds two matches, so this also proves that the dialog with its
  // second finish button is gone.
  fireEvent.click(screen.getByRole('button', { name: language.finishSurvey }));
  await press(language.exitWithoutComplete);
  expect(place()).toBe('MainScreen');
  // Having left without completing, the user must not be shown the same survey again.
  expect(canBeShown({ surveyID: 7001 })).toBe(false);
});
