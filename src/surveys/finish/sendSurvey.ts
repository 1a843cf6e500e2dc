/*
 * Sends a survey and moves the user on. sendSurvey lets one sending run at a time; post delivers
 * the answers and, on success, waits a second; sendAndLeave then shows the thanks, waits another
 * second and leads back. A refusal is explained in an error dialog and releases the form. If the
 * user has gone elsewhere during the sending, the thanks and the way back are left out.
 */
import { hide, modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import { removeSurveyInBlacklist } from '@/core/session/compulsorySurvey';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { serverText } from '@/core/text/htmlWords';
import { delayedPromise } from '@/core/text/waiting';
import { asFailure, failureText } from '@/net/failure';
import { makeOnce, onceAtATime } from '@/net/repeats';
import { sendActivityParticipationSurveyAnswers, sendSurveyAnswers } from '@/net/surveys';
import type { FinishSurveyData } from '../records';
import { answerItems } from './answerItems';
import { goOnAfterSurvey, leaveSurvey } from './leaveSurvey';

/** Between the answer of the server, the thanks, and the way back. */
const pause = () => delayedPromise(1000);

function explain(reason: unknown): void {
  // The body of the answer is considered only for status 400; with a 500 or no answer at all,
  // failureText words the message.
  const { response } = asFailure(reason);
  const text = response?.status === 400 ? serverText(response.data) : undefined;
  store.dispatch(show(modals.error, { text: text ?? failureText(reason) }));
}

function post(data: FinishSurveyData): Promise<boolean> {
  const { survey, surveyType, activityID, questions = [], hasArrived } = data;
  const isParticipation = surveyType === -1;
  const items = answerItems(questions);
  const send = async () => {
    await makeOnce<unknown>(
      [survey, items],
      () =>
        isParticipation
          ? sendActivityParticipationSurveyAnswers(activityID, survey)
          : sendSurveyAnswers(survey, items),
      async () => (await hasArrived?.()) || undefined,
    );
    // The form stays out of reach until the thanks cover it.
    await pause();
  };
  return perform(send, explain, { isQuiet: isParticipation });
}

/** Sends the answers off, and leads the user back. A refusal leaves them on the form. */
export const sendSurvey = (data: FinishSurveyData): Promise<void> =>
  onceAtATime('survey', () => sendAndLeave(data));

async function sendAndLeave(data: FinishSurveyData): Promise<void> {
  // Taken before the first await, as isLeft compares against the screen and session that the
  // sending began with.
  const form = NavigationService.getActiveScreen();
  const owner = sessionOwner();
  const isLeft = () => NavigationService.getActiveScreen() !== form || owner !== sessionOwner();
  // Done before the sending, so the survey is no longer hidden even if the server refuses the
  // answers.
  if ('surveyID' in data.survey) removeSurveyInBlacklist(data.survey.surveyID);
  if (!(await post(data))) return data.form?.release();
  data.form?.letGo();
  if (isLeft()) {
    data.form?.takeAway();
    return goOnAfterSurvey(data);
  }

  store.dispatch(show(modals.surveySubmitted, { surveyData: data }));
  // Read right after show, so that hide is later given the request of this dialog and not of one
  // opened during the pause.
  const thanks = store.getState().modal.request;
  // The OK button of the thanks leads back instead.
  if (data.lastArticle) return;
  await pause();
  // Whoever closes the thanks has gone back already.
  if (isLeft()) return;
  store.dispatch(hide(thanks));
  leaveSurvey(data);
  goOnAfterSurvey(data);
}
