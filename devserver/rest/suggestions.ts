import type { ObjectListItem } from '../../src/net/records';
import type { Activity } from '../company/courses/model';
import type { Reference } from '../company/objectLists';
import { contentsOf } from '../company/offers';
import { canRegister } from '../learning/activities';
import { itemFor } from '../learning/objects';
import { withdraw } from '../learning/recommendations';
import { json } from '../replies';
import type { Area } from '../router';
import { pageOf } from './lists';
import { refusal, userRoutes, type Call } from './routes';

const codeOf = ([type, id]: Reference) => `${type}-${id}`;

const refusedBy = ({ world, person }: Call) =>
  world.refusedSuggestions.get(person.userID) ?? new Set<string>();

const suggested = (call: Call, reference: Reference): ObjectListItem[] => {
  const recommendationCode = codeOf(reference);
  const item = itemFor(call, reference, reference[1]);
  return item && !refusedBy(call).has(recommendationCode) ? [{ ...item, recommendationCode }] : [];
};

const activityOf = ({ record }: Activity): Reference => ['ACTIVITY', record.id];

/** Other training that a user may like to begin. */
const openTo = (call: Call) =>
  (call.world.activities.get(call.company.code) ?? []).filter(
    (activity) => activity.entry !== 'path' && canRegister(call, activity),
  );

/** Whole activities first, then what is in them. */
function suggestionsFor(call: Call): ObjectListItem[] {
  const activities = openTo(call);
  const contents = contentsOf(activities).map(({ course }): Reference => [
    'COURSE_UNIT',
    course.id,
  ]);
  return [...activities.map(activityOf), ...contents].flatMap((one) => suggested(call, one));
}

/** Things that were suggested to the user and are refused now; false when one is unknown. */
function refuse(call: Call, codes: readonly unknown[]): boolean {
  const known = new Set(suggestionsFor(call).map(({ recommendationCode }) => recommendationCode));
  const texts = codes.map(String);
  if (!texts.every((code) => known.has(code))) return false;
  call.world.refusedSuggestions.set(call.person.userID, new Set([...refusedBy(call), ...texts]));
  return true;
}

export const suggestions: Area = (router) => {
  const { get, put } = userRoutes(router);

  get('recommends/GetRecommendedObjects', (call) =>
    json({ objectList: { id: 700, objectItems: pageOf(call, suggestionsFor(call)) } }),
  );

  // Similar things first.
  get('recommends/GetRecommendedSimilarCourses', (call) => {
    const activities = call.world.activities.get(call.company.code) ?? [];
    const reference = Number(call.request.query.get('referenceID'));
    const topicOf = (id: number) =>
      activities.find(({ record }) => record.id === id)?.record.activityCategories?.[0]?.title;
    const isSimilar = ({ referenceID }: ObjectListItem) =>
      Number(topicOf(referenceID) === topicOf(reference));
    const found = openTo(call)
      .filter(({ record }) => record.id !== reference)
      .flatMap((activity) => suggested(call, activityOf(activity)))
      .sort((one, other) => isSimilar(other) - isSimilar(one));
    return json({ objectList: { id: 0, objectItems: pageOf(call, found, 5) } });
  });

  put('recommends/View', ({ request }) =>
    Array.isArray(request.body) ? json(true) : refusal('No codes.', 400),
  );
  put('recommends/Click', ({ request }) =>
    request.query.has('recommendID') ? json(true) : refusal('No code.', 400),
  );

  const removed = '3';
  const answerRemoval = (readCodes: (call: Call) => unknown) => (call: Call) => {
    const codes = readCodes(call);
    if (call.request.query.get('status') !== removed || !Array.isArray(codes))
      return refusal('No such status.', 400);
    const isDone = withdraw(call, codes.map(Number)) || refuse(call, codes);
    return isDone ? json(true) : refusal('No such suggestion.', 404);
  };
  put(
    'recommends/status',
    answerRemoval(({ request }) => [request.query.get('recommendID')]),
  );
  put(
    'recommends/BulkStatus',
    answerRemoval(({ request }) => request.body),
  );
};
