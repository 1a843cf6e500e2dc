/*
 * Drives surveys from the list to the sent answer, and checks both what the user sees and what the
 * server received. The flows share `start` and `finish`, which rely on the newest screen or dialog
 * being last in the document. Two flows then put a waiting survey in the user's way: one that must
 * be finished, and one that the server fails to deliver.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { canBeHit } from './fingers';
import { addReader, button, open, signIn, signOut, tabs } from './signIn';

/**
 * Screens below the current one can stay in the document with buttons of the same name, so the
 * last match is taken.
 */
const last = (page: Page, name: string) => button(page, name).last();

async function start(page: Page) {
  await last(page, english.start1!).tap();
  await seen(last(page, english.finishSurvey!));
}

/** Finishes in the form's header, and agrees in the dialog. */
async function finish(page: Page) {
  await last(page, english.finishSurvey!).tap();
  // The dialog repeats the label of the header's button. Once its other button is seen the dialog
  // is there, and the next `last` finds the dialog's button and not the header's.
  await seen(button(page, english.returnToSurvey!));
  await last(page, english.finishSurvey!).tap();
}

/**
 * The browser itself logs refused and failed requests, which these flows cause on purpose.
 */
const expectedErrors = [/Failed to load resource/];

flow('a survey is found, answered and sent', { expectedErrors }, async ({ page, server }) => {
  await signIn(page, addReader(server));
  await open(page, 'SurveyList', {});
  await page.getByPlaceholder(english.searchWithinSurveys!).fill('workpl');
  // The filter has worked only when a survey that doesn't match is gone; the wanted one was in the
  // list before.
  await page.getByText('Summer Party').waitFor({ state: 'detached' });
  await page.getByText('Your Workplace This Year').tap();
  await start(page);
  await canBeHit(page.getByRole('radio').or(page.getByRole('checkbox')));
  await page.getByRole('radio', { name: 'On the floor' }).tap();
  await page.getByRole('combobox').tap();
  await page.getByRole('option', { name: 'Cold store' }).tap();

  // A refusal, and a network that is gone, leave the answers on the form.
  const path = '/anadolucam/api/survey/postSurvey';
  // With `times: 1` only the first sending is refused, so the final one gets through.
  server.disturb({ path, times: 1, status: 400, reply: 'Come back tomorrow.' });
  for (const text of ['Come back tomorrow.', english.internetError]) {
    await finish(page);
    await seen(page.getByText(text));
    await button(page, english.ok).tap();
    // This prepares the next round. After the refusal the texts differ, so the network goes off
    // and the second sending meets the internet error; after that error they are equal, and the
    // network comes back for the sending below.
    await page.context().setOffline(text !== english.internetError);
  }
  await finish(page);
  await seen(page.getByText(english.successEndModal!));
  await button(page, english.ok).tap();

  await seen(page.getByPlaceholder(english.searchWithinSurveys!));
  await page.getByText('Your Workplace This Year').waitFor({ state: 'detached' });
  const answer = { isRequired: true, userComment: '', questionGrup: -1, sessionID: -1 };
  // The refused sending is among the arrived requests too, so the last one is compared. The
  // answers in it were given before both failures, which shows that the form kept them.
  assert.deepEqual(server.arrived(path).at(-1)!.body, {
    survey: { surveyID: 7002, operationType: 0 },
    questions: [
      {
        ...{ ...answer, questionNo: 700201, questionType: 0, selectedOptions: [7002012] },
        ...{ questionOrder: 1, opOther: false },
      },
      {
        ...{ ...answer, questionNo: 700202, questionType: 4, selectedOptions: [7002023] },
        ...{ questionOrder: 2, opOther: false },
      },
    ],
  });
  // Three attempts were made, but just one may count as sent.
  assert.equal(server.world.sentSurveys.length, 1);
});

flow('a course is judged session by session', {}, async ({ page, server }) => {
  await signIn(page, addReader(server));
  await open(page, 'SurveyList', {});
  await page.getByText('Certified First Aid: Your Opinion').tap();
  await start(page);
  await page.getByRole('radio', { name: 'Very clear' }).first().tap();
  // The same question stands on the form once for each session, so `first` and `last` answer it
  // for different sessions.
  await page.getByRole('radio', { name: 'Hard to follow' }).last().tap();
  await finish(page);
  // The thanks go by themselves.
  await seen(page.getByText(english.successEndModal!));
  // No button is tapped here: the list has to come back without one.
  await seen(page.getByPlaceholder(english.searchWithinSurveys!));
  const [sent] = server.world.sentSurveys;
  assert.deepEqual(sent?.survey, {
    surveyID: 7005,
    operationType: 0,
    activityID: 1003,
    unitID: -1,
  });
  // The question on the sessions is sent twice, with its own choice for session 1 and session 2.
  // Question 700504 belongs to no session, hence -1, and was left open, so its list of options is
  // empty.
  assert.deepEqual(
    sent.questions.map(({ questionNo, sessionID, selectedOptions }) => [
      ...[questionNo, sessionID, selectedOptions],
    ]),
    [
      [700501, 1, [7005011]],
      [700501, 2, [7005013]],
      [700504, -1, []],
    ],
  );
});

const waiting = (isCompulsory: boolean) => ({
  ...{ surveyID: 7001, activityID: 0, unitID: 0, operationType: 0 },
  ...{ relatedUserID: null, relatedUserName: null, relatedUserSurname: null },
  info: { surveyType: 0, isCompulsory, isMainPageSurvey: true, numberOfQuestions: 3 },
});

flow('a compulsory survey is left by finishing it', {}, async ({ page, server }) => {
  const person = addReader(server);
  await signIn(page, person);
  // It is set after the sign-in, so the survey turns up while the user is already moving about in
  // the app.
  server.world.waitingSurveys.set(person.userID, waiting(true));
  await open(page, 'Settings', {});
  const name = page.getByRole('heading', { name: 'Three Questions About Safety' }).last();
  // Tries the Escape key and the browser's way back, and expects the survey to remain with no
  // visible back button. It runs before and after the start, since the survey's first page and its
  // form must both hold the user.
  const tryToLeave = async () => {
    await seen(name);
    await page.keyboard.press('Escape');
    await page.goBack();
    await seen(name);
    assert.equal(await button(page, english.back).filter({ visible: true }).count(), 0);
  };
  await tryToLeave();
  await start(page);
  await tryToLeave();
  await finish(page);
  await seen(page.getByText(english.successEndModal!));
  await name.waitFor({ state: 'detached' });
  // Opening another screen proves that the finished survey no longer holds the user.
  await open(page, 'Home', {});
  await seen(tabs(page));
});

flow('a survey that cannot be had locks nobody in', { expectedErrors }, async (app) => {
  const { page, server } = app;
  const person = addReader(server);
  const path = '/anadolucam/api/survey';
  server.disturb({ path, status: 500, reply: { Message: 'NullReference' } });
  await signIn(page, person);
  server.world.waitingSurveys.set(person.userID, waiting(true));
  await page.getByTestId('Education').tap();
  await seen(page.getByText(english.unexpectedError));
  await button(page, english.ok).tap();
  await page.getByTestId('MainScreen').tap();
  await signOut(page);
  // Changing the tab again must not have repeated the failed request, or the same error would meet
  // the user at each step.
  assert.equal(server.arrived(path).length, 1);
});
