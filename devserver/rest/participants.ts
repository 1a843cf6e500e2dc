/*
 * Answers who takes part in an activity, shows a person's card and lets people follow each other.
 * Cards and following share findPerson and depend on the same company setting, while followers
 * live in world.followers, a set of follower ids under the id of the person followed. The plain
 * users route is shared by several lists, and the query tells which one is meant.
 */
import type { Colleague } from '../company/colleagues';
import { everybodyIn } from '../groups/standing';
import { enrolmentOf, findActivity } from '../learning/enrolments';
import { photoAddress } from '../keys';
import { json } from '../replies';
import type { Area } from '../router';
import { gamificationOf } from './badges';
import { pageOf } from './lists';
import { answerLikers } from './reactions';
import { answerEmployees } from './team';
import { onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

const recordOf = ({ userID, userName, userSurname }: Colleague) => ({
  id: userID,
  name: userName,
  surname: userSurname,
  PhotoURL: photoAddress(userID),
});

/**
 * The world holds people of several companies in one list, hence the match on the company's code.
 */
const peopleOf = ({ world, company }: Call) =>
  world.people.filter(({ companyCode }) => companyCode === company.code);

function answerParticipants(call: Call) {
  const { world, company, request } = call;
  const activity = findActivity(world, company, request.query.get('activityID'));
  if (!activity) return refusal('No such activity.', 404);
  // Only those registered count among the company's people; the colleagues are added after them
  // without a look at enrolment. Paging runs over both together, so the first pages show the
  // registered people.
  const known = peopleOf(call).filter(
    (person) => enrolmentOf(world, person, activity).state === 'registered',
  );
  return json({ users: pageOf(call, [...known, ...world.colleagues]).map(recordOf) });
}

const findPerson = ({ world, company }: Call, id: unknown) =>
  [...everybodyIn(world, company), ...world.rivals].find(
    ({ userID }) => String(userID) === String(id),
  );

function answerCard(call: Call) {
  const { world, company, person, request } = call;
  const found = findPerson(call, request.params.id);
  // Companies decide whether people see who somebody else is.
  if (company.customizations[298] !== '1') return refusal('User cards are closed.', 403);
  // Comes after the check of the setting, so where cards are closed the reply is 403 whether or
  // not the person exists.
  if (!found) return refusal('No such user.', 404);
  const followers = world.followers.get(found.userID);
  const { standing, badges } = gamificationOf(call, found);
  // The badges from gamificationOf are narrowed down to those whose ids are in the person's
  // standing; the count below uses the narrowed list.
  const earned = badges.filter(({ id }) => standing.badges.includes(id));
  // The follower count is a fixed share derived from the id plus the real followers: id 100 gives
  // 100 % 12 = 4, and with two followers the card says 6. It therefore moves by one with each
  // follow or unfollow.
  const userCard = {
    ...recordOf(found),
    level: standing.level,
    userproperties: [{ value: found.title }],
    points: standing.points,
    Badges: earned.map(({ id, title, imageFileName }) => ({ id, title, imageFileName })),
    badgeCount: earned.length,
    userFollowerCount: (found.userID % 12) + (followers?.size ?? 0),
    isFollowing: followers?.has(person.userID) ?? false,
    canFollowAUser: true,
    isActive: true,
  };
  return json({ userCard });
}

/**
 * Makes the handler for either direction. It replies true only if something changed: following
 * yourself, following twice or unfollowing somebody you don't follow gives false with a normal
 * status.
 */
const follow = (isWanted: boolean) => (call: Call) => {
  const { world, company, person, request } = call;
  const found = findPerson(call, request.query.get('id'));
  if (company.customizations[298] !== '1') return refusal('User cards are closed.', 403);
  if (!found) return refusal('No such user.', 404);
  if (found.userID === person.userID) return json(false);
  const followers = world.followers.get(found.userID) ?? new Set();
  if (followers.has(person.userID) === isWanted) return json(false);
  if (isWanted) followers.add(person.userID);
  else followers.delete(person.userID);
  // Needed for the first follower, whose set was made just above and is not in the map yet.
  world.followers.set(found.userID, followers);
  return json(true);
};

/** Who takes part in an activity, and who they are. */
export const participants: Area = (router) => {
  const { get, post } = userRoutes(router);
  // The servers' own spelling.
  get('users/GetActivitiyParticipants', onNewServers(answerParticipants));
  const answerOldList = onOldServers(answerParticipants);
  // objectID is tested first and is answered on old and new servers alike. Without it, opener
  // leads to the employees and anything else to the participants, both on old servers only.
  get('users', (call) => {
    const { query } = call.request;
    if (query.has('objectID')) return answerLikers(call);
    return query.has('opener') ? onOldServers(answerEmployees)(call) : answerOldList(call);
  });
  get('usercard/:id', answerCard);
  post('usercard/follow', follow(true));
  post('usercard/unfollow', follow(false));
};
