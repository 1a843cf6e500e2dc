/*
 * Signs a new reader in while a survey is waiting that can't be shown, and checks that the back
 * button still leads to the tabs and that signing out works.
 */
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, button, enterCompany, enterPassword, openPanel, signOut, tabs } from './signIn';

flow('a waiting survey that cannot be shown locks nobody in', {}, async ({ page, server }) => {
  const { userID, companyCode, userCode, password } = addReader(server);
  // It is set before the first page opens, so that it already waits when the sign-in ends.
  server.world.waitingSurveys.set(userID, {
    ...{ surveyID: 7001, activityID: 0, unitID: 0, operationType: 0 },
    ...{ relatedUserID: null, relatedUserName: null, relatedUserSurname: null },
    info: { surveyType: 0, isCompulsory: false, isMainPageSurvey: true, numberOfQuestions: 3 },
  });
  await openPanel(page);
  await enterCompany(page, companyCode);
  await enterPassword(page, userCode, password);
  await button(page, english.continue).tap();
  await seen(page.getByRole('heading', { name: english.tagSurvey, exact: true }));
  await button(page, english.back).tap();
  await seen(tabs(page));
  await signOut(page);
});
