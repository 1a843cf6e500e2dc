/*
 * Lets people recommend activities, units and groups to colleagues or groups, and lists what was
 * recommended. Choosing comes first: targetsOf gives the possible receivers, and the same list is
 * used again to check those sent back by the POST. Accepted recommendations go into
 * world.recommendations, one for each receiver, and the listing reads them through
 * recommendationsOf.
 */
import { unitsIn } from '../company/courses/model';
import type { Reference } from '../company/objectLists';
import { everybodyIn, isIn, standingOf } from '../groups/standing';
import { recommendationsOf, type Recommendation } from '../learning/recommendations';
import { json } from '../replies';
import type { Area } from '../router';
import { now } from '../now';
import { areGroupsOpen, groupsOfCompany } from './groups';
import { matches, metaOf, pageOf } from './lists';
import { refusal, userRoutes, type Call } from './routes';

/**
 * These numbers mark the kind of receiver in the answers and in the requests. They are needed
 * beside the id, because a group and a person are told apart by type when receivers are checked.
 */
const user = 1;
const group = 2;

/** Whom something can be recommended to. */
function targetsOf(call: Call) {
  const { world, company, person } = call;
  // Where groups are closed, only people remain as receivers.
  const groups = areGroupsOpen(call) ? groupsOfCompany(call) : [];
  return [
    ...groups
      .filter((one) => isIn(standingOf(one, person)))
      .map(({ id, title, picture }) => ({
        ...{ id, type: group, title, referenceID: id, imageUrl: picture },
      })),
    ...everybodyIn(world, company)
      .filter(({ userID }) => userID !== person.userID)
      .map(({ userID: id, userName, userSurname }) => ({
        ...{ id, type: user, title: `${userName} ${userSurname}`, referenceID: id },
      })),
  ];
}

/**
 * Finds what an objectID belongs to and names it by kind and own id. Activities, those of the
 * academy included, are searched together with their units, each activity before its units, and
 * groups come last. The result is undefined if nothing matches.
 */
function objectOf(call: Call, objectID: unknown): Reference | undefined {
  const { world, company } = call;
  const academy = (world.academy.get(company.code) ?? []).map(({ activity }) => activity);
  for (const { record, content } of [...(world.activities.get(company.code) ?? []), ...academy]) {
    if (record.objectID === objectID) return ['ACTIVITY', record.id];
    // Units without a course are passed over by the optional access, so a match has a course whose
    // id can be read.
    const unit = unitsIn(content).find((one) => one.record.course?.objectID === objectID);
    if (unit) return ['COURSE_UNIT', unit.record.course!.id];
  }
  const found = groupsOfCompany(call).find((one) => one.objectID === objectID);
  return found && ['SOCIAL_GROUP', found.id];
}

function answerRecommending(call: Call) {
  const { world, company, person, request } = call;
  const { recommendedObjectID, objectList = [] } = (request.body ?? {}) as {
    recommendedObjectID?: number;
    objectList?: { id: number; type: number }[];
  };
  const what = objectOf(call, recommendedObjectID);
  const known = targetsOf(call);
  const isKnown = ({ id, type }: { id: number; type: number }) =>
    known.some((one) => one.id === id && one.type === type);
  // All or nothing: one unknown receiver stops the whole request before anything is stored. The
  // length is tested separately because every is true for an empty list.
  if (!what || !objectList.length || !objectList.every(isKnown)) return json({ isSuccess: false });
  // Shared by all recommendations of one request, while each also gets an id of its own: two
  // receivers make two entries with the same batch.
  const batch = world.nextID();
  for (const { id, type } of objectList) {
    const one: Recommendation = {
      ...{ id: world.nextID(), batch, what, by: person.userID, companyCode: company.code },
      sentOn: now(world).toISOString(),
      to: { type: type === user ? 'USER' : 'SOCIAL_GROUP', id },
      ignoredBy: new Set(),
    };
    world.recommendations.push(one);
  }
  return json({ isSuccess: true });
}

function answerList(call: Call) {
  const { query } = call.request;
  // Lower case by Turkish rules, on both sides of the comparison: "I" becomes "ı" and "İ" becomes
  // "i". Without a search the text is empty and matches everything.
  const search = (query.get('search') ?? '').toLocaleLowerCase('tr');
  const found = recommendationsOf(call, query.get('isMyRecommendations') === 'true')
    .filter(({ Name, Recommender }) =>
      [Name, Recommender?.name, Recommender?.surname]
        .join(' ')
        .toLocaleLowerCase('tr')
        .includes(search),
    )
    .sort((one, other) => one.RecommendedAt!.localeCompare(other.RecommendedAt!));
  // The list was sorted oldest first, so newest first is the order unless 'asc' is asked for. This
  // has to happen before the page is cut.
  if (query.get('sortDirection') !== 'asc') found.reverse();
  return json({ Recommendations: pageOf(call, found), meta: { total: found.length } });
}

/** What people recommend to each other. */
export const recommendations: Area = (router) => {
  const { get, post } = userRoutes(router);
  get('recommends/UserRecommendations', answerList);
  get('recommends', (call) => {
    const { query } = call.request;
    // Only the presence of either parameter matters; the receivers offered don't depend on its
    // value.
    if (!query.has('recommendedGroupID') && !query.has('recommendedCourseID'))
      return refusal('Nothing is recommended.', 400);
    const found = targetsOf(call).filter(({ title }) => matches(call, title));
    return json({ searchResult: pageOf(call, found), meta: metaOf(call, found.length) });
  });
  post('recommends', answerRecommending);
};
