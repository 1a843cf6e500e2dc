import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { getActivityParticipationSurvey, getSurveyInfo } from '@/net/surveys';
import type { BudgetSurvey } from '../participation/records';
import type { SurveyRecord, SurveySession } from '../records';

export interface ParticipationUnit {
  unitCode: number | string;
  unitName?: string | null;
  sessions?: SurveySession[] | null;
}

export type ParticipationSurvey = BudgetSurvey & { units?: ParticipationUnit[] | null };

/** What the page was opened for; neither when the server has nothing to ask. */
export interface Intro {
  survey?: SurveyRecord;
  participation?: ParticipationSurvey;
}

const none = -1;

export const isParticipation = ({ surveyType }: SurveyDetailParams) => surveyType === -1;

export async function loadIntro(params: SurveyDetailParams): Promise<Intro> {
  const { surveyID, activityID = none, unitID = none, operationType } = params;
  if (isParticipation(params)) {
    const { data } = await getActivityParticipationSurvey(activityID === none ? 0 : activityID);
    return { participation: (data?.budgetSurvey as ParticipationSurvey | null) ?? undefined };
  }
  const { data } = await getSurveyInfo(surveyID, activityID, unitID, operationType);
  const survey = data?.surveySideLoaded as SurveyRecord | null | undefined;
  return { survey: survey?.survey?.info ? survey : undefined };
}
