/*
 * Keeps what users recommend to each other or to groups, and prepares it for display. The list
 * itself lives in `world.recommendations`, which is shared by all users, so reading filters it by
 * company and by person. `recordOf` makes one record out of the recommendations sent together,
 * taking the object's details from `itemFor` and one entry for each recipient from `recipientOf`.
 * `withdraw` changes the shared list, and with it what the next reading shows.
 */
import type { Recipient, RecommendationRecord } from '../../src/net/records';
import type { Sent } from '../../src/net/schema';
import { sayFor } from '../company/courses/say';
import { unitsIn } from '../company/courses/model';
import { inDays } from '../company/courses/when';
import type { Reference } from '../company/objectLists';
import type { Person } from '../company/people';
import { authorRecord } from '../groups/records';
import { everybodyIn, isIn, standingOf } from '../groups/standing';
import type { Call } from '../rest/routes';
import type { World } from '../world';
import { itemFor } from './objects';

/** One thing, from one user to another or to a group. */
export interface Recommendation {
  id: number;
  companyCode: string;
  /** Those that were sent together. */
  batch: number;
  /** A `userID`. */
  by: number;
  /**
   * Type and ID as `itemFor` takes them. Here the type must be one of those in `kinds`.
   */
  what: Reference;
  sentOn: string;
  /**
   * The type decides what the ID means: a `userID` or the ID of a group in the same company.
   */
  to: { type: 'USER' | 'SOCIAL_GROUP'; id: number };
  /** The `userID`s of those who don't want to see it again. */
  ignoredBy: Set<number>;
}

/** Enough for a second page. */
const atStart = 14;

/** What colleagues have recommended to somebody already. */
export function recommendationsFor(world: World, person: Person): Recommendation[] {
  const { userID, companyCode } = person;
  const open = (world.activities.get(companyCode) ?? []).filter(({ entry }) => entry !== 'path');
  const group = world.groups.get(companyCode)?.[0];
  const units = open.flatMap(({ content }) => unitsIn(content));
  const course = units.find(({ record }) => record.course)?.record.course;
  // Group and course go first so that the cut at 14 can't drop them when a company has many
  // activities.
  const objects: Reference[] = [
    ...(group ? [['SOCIAL_GROUP', group.id] as Reference] : []),
    ...(course ? [['COURSE_UNIT', course.id] as Reference] : []),
    ...open.map(({ record }): Reference => ['ACTIVITY', record.id]),
  ];
  // The new entries aren't added to the world here. The caller has to do that before asking for
  // the next person, or both get the same IDs: with 14 in the list, numbering starts at 15.
  const first = world.recommendations.length + 1;
  // Each entry forms its own batch and comes from another colleague, so there must be as many
  // colleagues as entries. The first is dated with -1, the second with -2, which puts the newest
  // in front.
  return objects.slice(0, atStart).map((what, place) => ({
    ...{ id: first + place, batch: first + place, companyCode, what },
    by: world.colleagues[place]!.userID,
    sentOn: inDays(-place - 1),
    to: { type: 'USER', id: userID },
    ignoredBy: new Set(),
  }));
}

const groupsOf = ({ world, company }: Call) => world.groups.get(company.code) ?? [];

/**
 * A recommendation to a group reaches those who are in it at the time of the call, not at the time
 * of sending. If the group is no longer found, it is for nobody.
 */
function isFor(call: Call, { to }: Recommendation): boolean {
  if (to.type === 'USER') return to.id === call.person.userID;
  const group = groupsOf(call).find(({ id }) => id === to.id);
  return group !== undefined && isIn(standingOf(group, call.person));
}

/**
 * Turkish first, then English, the order in which `recordOf` takes them apart. A type without an
 * entry here would make it throw.
 */
const kinds = {
  ACTIVITY: ['Eğitim', 'Course'],
  COURSE_UNIT: ['İçerik', 'Content'],
  SOCIAL_GROUP: ['Sosyal Grup', 'Social Group'],
} as const;

function recipientOf(call: Call, { id, to, sentOn }: Recommendation): Sent<Recipient> {
  const group = groupsOf(call).find((one) => one.id === to.id);
  const user = everybodyIn(call.world, call.company).find(({ userID }) => userID === to.id);
  // User and group IDs may coincide, so both lookups can find something; `to.type` decides which
  // one is used.
  return {
    ...{ RecommendationID: id, RecommendedType: to.type, RecommendedDate: sentOn },
    ...(to.type === 'USER'
      ? { RecommendedUser: user && authorRecord(user) }
      : {
          RecommendedSocialGroup: group && {
            ...{ ID: group.id, Name: group.title, IconUrl: group.picture },
          },
        }),
  };
}

function recordOf(call: Call, together: Recommendation[]): Sent<RecommendationRecord>[] {
  // The first one speaks for the batch, as those sent together share object and sender.
  const [first] = together;
  // No item means that the object is gone or isn't for this person, and the empty array makes the
  // record vanish from the caller's `flatMap`. A group has no `objectID`, so recommendation 15
  // gets 9000015 from `itemFor`.
  const item = first && itemFor(call, first.what, first.id);
  if (!item) return [];
  const kind = first.what[0] as keyof typeof kinds;
  const [turkish, english] = kinds[kind];
  const by = everybodyIn(call.world, call.company).find(({ userID }) => userID === first.by);
  const recipients = together.map((one) => recipientOf(call, one));
  return [
    {
      ...{ RecommendationID: first.id, ObjectType: kind, ReferenceID: item.referenceID },
      ...{ ObjectID: item.objectID, Name: item.title, RecommendedAt: first.sentOn },
      CourseID: kind === 'COURSE_UNIT' ? item.referenceID : null,
      LargeImageUrl: item.largeImageFileName,
      DisplayObjectType: sayFor(call.company)(turkish, english),
      ContentFormat: item.contentFormat as RecommendationRecord['ContentFormat'],
      ExpectedDuration: item.expectedDuration,
      LikeCount: item.numberOfLikes ?? 0,
      UserHasLiked: item.userHasLiked,
      RecommendedType: first.to.type,
      RecommendedSocialGroup: recipients[0]!.RecommendedSocialGroup,
      Recommender: by && authorRecord(by),
      RecommendedObjectList: recipients,
    },
  ];
}

/** What was recommended to the user, or by them; the newest first. */
export function recommendationsOf(call: Call, isMine: boolean): Sent<RecommendationRecord>[] {
  const { world, company, person } = call;
  const here = world.recommendations.filter(({ companyCode }) => companyCode === company.code);
  // Received ones are shown singly, so the recipient list holds just the one entry that reached
  // the user, even if it was sent to several.
  if (!isMine)
    return here
      .filter((one) => isFor(call, one) && !one.ignoredBy.has(person.userID))
      .flatMap((one) => recordOf(call, [one]));
  const batches = new Map<number, Recommendation[]>();
  // Sent ones are gathered by batch: one course sent to three colleagues becomes a single record
  // with three recipients. The map keeps batches in the order in which they first appear. Being
  // ignored by a recipient changes nothing for the sender.
  for (const one of here)
    if (one.by === person.userID) batches.set(one.batch, [...(batches.get(one.batch) ?? []), one]);
  return [...batches.values()].flatMap((together) => recordOf(call, together));
}

/** Takes back the user's own, and hides those made to them; false when one is unknown. */
export function withdraw(call: Call, ids: number[]): boolean {
  const { recommendations } = call.world;
  const { userID } = call.person;
  const found = ids.map((id) => recommendations.find((one) => one.id === id));
  const known = found.filter((one) => one && (one.by === userID || isFor(call, one)));
  // Everything is checked before anything changes, so one unknown ID, or one that doesn't concern
  // the user, leaves the whole list as it was. An empty request also counts as failed.
  if (!ids.length || known.length < ids.length) return false;
  for (const one of known) {
    // Being the sender comes first: their own is removed for the recipient too, even if it went to
    // a group they are in. One from somebody else is only hidden from this user, and other members
    // of the group still see it.
    if (one!.by === userID) recommendations.splice(recommendations.indexOf(one!), 1);
    else one!.ignoredBy.add(userID);
  }
  return true;
}
