/*
 * Fetches what the intro needs by one of two requests, chosen by the kind of survey, and fills
 * just the matching field of `Intro`. Failures aren't caught here, so a rejected request rejects
 * the returned promise.
 */
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import type { BudgetSurvey, SurveyRecord } from '@/net/records';
import { getActivityParticipationSurvey, getSurveyInfo } from '@/net/surveys';

/** What the page was opened for; neither when the server has nothing to ask. */
export interface Intro {
  survey?: SurveyRecord;
  participation?: BudgetSurvey;
}

const none = -1;

export const isParticipation = ({ surveyType }: SurveyDetailParams) => surveyType === -1;

export async function loadIntro(params: SurveyDetailParams): Promise<Intro> {
  const { surveyID, activityID = none, unitID = none, operationType } = params;
  if (isParticipation(params)) {
    // An absent activity is -1 in this module, but this request takes 0 for it: with no
    // `activityID` the default -1 becomes 0, while 7 stays 7.
    const { data } = await getActivityParticipationSurvey(activityID === none ? 0 : activityID);
    return { participation: data.budgetSurvey };
  }
  const { data } = await getSurveyInfo(surveyID, activityID, unitID, operationType);
  return { survey: data.surveySideLoaded };
}
