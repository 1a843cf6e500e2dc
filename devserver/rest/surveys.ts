import { inDays } from '../company/courses/when';
import { findActivity } from '../learning/enrolments';
import { json, text, type Reply } from '../replies';
import type { Area } from '../router';
import { faultIn, hasAnswered, storedAnswers } from '../surveys/answers';
import { rowsOf, rulesOf, type Survey } from '../surveys/model';
import { sessionsFrom } from '../surveys/sessions';
import { surveys as all } from '../surveys/surveys';
import { keepParticipation } from './participation';
import { onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

const findSurvey = (id: unknown) => all.find((survey) => survey.id === Number(id));

/** Whom a manager answers for. */
const subjectOf = ({ world }: Call, { isAboutColleague }: Survey) =>
  isAboutColleague ? world.colleagues[0] : undefined;

/** The kinds that the list's filter asks for; participation has a number of its own there. */
const kinds: Record<string, number[]> = { 0: [0], 1: [1, 2], 3: [3, 4], 100: [-1] };

function listed(call: Call): Survey[] {
  const { request, world, person } = call;
  const keyword = (request.query.get('keyword') ?? '').toLowerCase();
  const kind = request.query.get('surveyType');
  const isAnswered = request.query.get('notAnswered') === 'false';
  return all.filter(
    (survey) =>
      !survey.isUnlisted &&
      hasAnswered(world, person, survey) === isAnswered &&
      survey.title.toLowerCase().includes(keyword) &&
      (kind === null || kinds[kind]?.includes(survey.type)),
  );
}

function page(call: Call): Reply {
  const { world, company, request } = call;
  const skip = Number(request.query.get('skip'));
  const found = listed(call).slice(skip, skip + Number(request.query.get('take') ?? 10));
  const activities = found.flatMap(({ activityID }) => {
    const record = findActivity(world, company, activityID)?.record;
    return record
      ? [{ id: record.id, title: record.title, imageFileName: record.imageFileName }]
      : [];
  });
  const users = found.flatMap((survey) => {
    const colleague = subjectOf(call, survey);
    return colleague
      ? [{ id: colleague.userID, name: colleague.userName, surname: colleague.userSurname }]
      : [];
  });
  const polls = found.map((survey) => ({
    objectID: 90_000 + survey.id,
    surveyID: survey.id,
    title: survey.title,
    endsOn: inDays(survey.id % 30, 17),
    surveyType: survey.type,
    activity: survey.activityID ?? 0,
    user: subjectOf(call, survey)?.userID ?? null,
    unitID: 0,
    operationType: 0,
    numberOfQuestions: survey.questions.length,
  }));
  return json({ polls, users, activities, courses: [] });
}

function whole(call: Call): Reply {
  const { request, world, company, person } = call;
  const survey = findSurvey(request.query.get('surveyID'));
  if (!survey) return text('This survey has ended.', 404);
  const waiting = world.waitingSurveys.get(person.userID);
  const asked = Number(request.query.get('activityID'));
  const activityID = asked > 0 ? asked : (survey.activityID ?? 0);
  const activity = findActivity(world, company, activityID)?.record;
  const unitID = Number(request.query.get('unitID') ?? -1);
  return json({
    surveySideLoaded: {
      survey: {
        ...{ surveyID: survey.id, activityID, unitID },
        operationType: Number(request.query.get('operationType') ?? 0),
        info: {
          surveyName: survey.title,
          activityPhotoUrl: activity?.imageFileName ?? '',
          isCompulsory:
            waiting?.surveyID === survey.id
              ? waiting.info.isCompulsory
              : Boolean(survey.isCompulsory),
          takingShape: survey.shape ?? 0,
          showQuestionNumber: survey.hidesNumbers ? 0 : 1,
          surveyType: survey.type,
          lastArticle: survey.closing ?? '',
          activity: activity?.title ?? null,
          education: null,
          endDate: inDays(survey.id % 30, 17),
          numberOfQuestions: survey.questions.length,
          surveyCoverLetter: survey.cover ?? '',
          surveyDescription: survey.description ?? '',
        },
      },
      questions: rowsOf(survey),
      ...(survey.hasSessions && { activityUnit: { sessions: sessionsFrom(-9, world) } }),
      ...storedAnswers(world, person, survey),
      connectedQuestions: rulesOf(survey),
    },
  });
}

function keep({ request, world, person }: Call): Reply {
  const { survey: head, questions } = (request.body ?? {}) as Record<string, never>;
  const survey = findSurvey((head as { surveyID?: number } | undefined)?.surveyID);
  if (!survey) return refusal('No such survey.', 404);
  const fault = faultIn(survey, questions);
  if (fault) return text(fault, 400);
  const { userID } = person;
  world.sentSurveys.push({ userID, surveyID: survey.id, survey: head!, questions: questions! });
  if (world.waitingSurveys.get(userID)?.surveyID === survey.id) world.waitingSurveys.delete(userID);
  return json(true);
}

export const surveys: Area = (router) => {
  const { get, post } = userRoutes(router);
  get('polls', page);
  get('survey', whole);
  post('survey/postSurvey', onNewServers(keep));
  // Old servers tell participants' answers by the address.
  const keepAny = (call: Call) =>
    call.request.query.has('activityID') ? keepParticipation(call) : keep(call);
  post('survey', onOldServers(keepAny));
};
