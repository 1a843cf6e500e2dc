/*
 * Hands out the participation survey of an activity and keeps the answers sent back. Both routes
 * take the activity from the query through activityOf; answers that pass participationFault end up
 * in world.sentSurveys.
 */
import { json, text, type Reply } from '../replies';
import type { Area } from '../router';
import {
  findParticipation,
  participationFault,
  participationFor,
  type ParticipationAnswer,
} from '../surveys/participation';
import { onNewServers, refusal, userRoutes, type Call } from './routes';

/**
 * A missing activityID becomes 0, since Number(null) is 0.
 */
const activityOf = ({ request }: Call) => Number(request.query.get('activityID'));

export function keepParticipation(call: Call): Reply {
  const survey = findParticipation(activityOf(call));
  if (!survey) return refusal('No such survey.', 404);
  const answer = call.request.body as ParticipationAnswer | null;
  const fault = participationFault(answer);
  // A fault goes back as plain text, unlike the JSON of the 404 above, and nothing is kept.
  if (fault) return text(fault, 400);
  const { userID } = call.person;
  // Appends without looking for an earlier answer, so sending twice leaves two entries.
  call.world.sentSurveys.push({
    ...{ userID, surveyID: survey.id, questions: [] },
    survey: { ...answer },
  });
  return json(true);
}

export const participation: Area = (router) => {
  const { get, post } = userRoutes(router);
  get('survey/budget', (call) => {
    const { world, company, person } = call;
    return json({ budgetSurvey: participationFor(world, company, person, activityOf(call)) });
  });
  post('survey/budgetSurvey', onNewServers(keepParticipation));
};
