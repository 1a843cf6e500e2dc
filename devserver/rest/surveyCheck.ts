import { command } from '../command';
import { json } from '../replies';
import type { Area, DevRequest } from '../router';
import { userRoutes } from './routes';

/** A survey that must be answered before anything else. */
export interface WaitingSurvey {
  surveyID: number;
  activityID: number;
  unitID: number;
  operationType: number;
  /** Whose survey a manager answers. */
  relatedUserID: number | null;
  relatedUserName: string | null;
  relatedUserSurname: string | null;
  info: {
    surveyType: number;
    isCompulsory: boolean;
    isMainPageSurvey: boolean;
    numberOfQuestions: number;
  };
}

const ordinary: WaitingSurvey = {
  surveyID: 7001,
  activityID: 0,
  unitID: 0,
  operationType: 0,
  relatedUserID: null,
  relatedUserName: null,
  relatedUserSurname: null,
  info: { surveyType: 0, isCompulsory: true, isMainPageSurvey: true, numberOfQuestions: 3 },
};

/** The ids of the surveys that the user has put off; the app sends them along. */
export const postponedSurveys = ({ query }: DevRequest): string[] =>
  [...query].filter(([key]) => /^surveyParam\[\d+\]\.SurveyID$/i.test(key)).map(([, id]) => id);

export const surveyCheck: Area = (router) => {
  userRoutes(router).get('survey/CheckAnySurvey', ({ request, world, person }) => {
    const survey = world.waitingSurveys.get(person.userID);
    return json(
      survey && !postponedSurveys(request).includes(String(survey.surveyID)) ? { survey } : {},
    );
  });

  command(router, 'survey', ({ user, survey, info }, world) => {
    world.waitingSurveys.set(world.findPerson(user).userID, {
      ...ordinary,
      ...(survey as Partial<WaitingSurvey>),
      info: { ...ordinary.info, ...(info as Partial<WaitingSurvey['info']>) },
    });
  });
};
