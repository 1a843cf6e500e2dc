import { backendVersionIsOld } from '@/core/session/switches';
import { version2 } from './calls';
import { asFailure } from './failure';
import { routeAddQueryParamater } from './query';
import { restApi } from './rest';

/** A survey of the list. */
export interface PollRecord {
  /** -1 when there is none. */
  objectID?: number;
  surveyID: number;
  title?: string | null;
  endsOn?: string | null;
  surveyType?: number | null;
  /** An `id` in one of the lists beside the surveys, as are `course` and `user`. */
  activity?: number | null;
  course?: number | null;
  /** Whom the survey is about, when a manager answers it. */
  user?: number | null;
  unitID?: number | null;
  operationType?: number;
  numberOfQuestions?: number;
}

export interface PollListReply {
  polls: PollRecord[];
  users?: { id: number; name?: string | null; surname?: string | null }[] | null;
  activities?: { id: number; title?: string | null; imageFileName?: string | null }[] | null;
  courses?: { id: number; title?: string | null }[] | null;
}

export const getSurveyList = (
  keyword?: string | null,
  surveyType?: number | null,
  skip?: number,
  take?: number,
  notAnswered?: boolean | null,
) =>
  restApi.get<PollListReply | null>(
    routeAddQueryParamater('/polls', { keyword, surveyType, skip, take, notAnswered }),
  );

/** Rejects with the server's own answer when it gives one. */
export async function getSurveyInfo(
  surveyID: number | undefined,
  activityID: number,
  unitID: number,
  operationType?: number,
) {
  const query = { surveyID, activityID, unitID, operationType };
  try {
    return await restApi.get<{ surveySideLoaded?: object | null } | null>(
      routeAddQueryParamater('survey', query),
    );
  } catch (reason) {
    throw asFailure(reason).response?.data ?? reason;
  }
}

export const sendSurveyAnswers = (survey: object, questions: object[]) =>
  restApi.post(backendVersionIsOld() ? 'survey' : 'survey/postSurvey', { survey, questions });

export const getActivityParticipationSurvey = (activityID: number) =>
  restApi.get<{ budgetSurvey?: object | null } | null>(
    routeAddQueryParamater('survey/budget', { activityID }),
  );

export const sendActivityParticipationSurveyAnswers = (activityID: number, answers: object) => {
  const route = backendVersionIsOld() ? 'survey' : 'survey/budgetSurvey';
  return restApi.post(routeAddQueryParamater(route, { activityID }), answers);
};

/** A survey that the server wants answered before anything else. */
export interface WaitingSurvey {
  surveyID: number;
  activityID: number;
  unitID: number;
  operationType: number;
  relatedUserID?: number | null;
  relatedUserName?: string | null;
  relatedUserSurname?: string | null;
  info: {
    surveyType: number;
    isCompulsory: boolean;
    isMainPageSurvey: boolean;
    numberOfQuestions: number;
  };
}

export const getCompulsorySurvey = (query: string | null = null) =>
  restApi
    .get<{ survey?: WaitingSurvey | null }>(`survey/CheckAnySurvey${query ?? ''}`)
    .catch(() => undefined);

export const getAnswerId = (activityID: number, unitID: number) =>
  restApi
    .post<{ answerID?: number }>('survey/courseEvaluation', { activityID, unitID }, version2)
    .catch(() => undefined);

export const sendEvaluation = (answerID: number, stars: number, explanation: string) =>
  restApi
    .put('survey/courseEvaluation', { answerID, stars, explanation }, version2)
    .catch(() => undefined);
