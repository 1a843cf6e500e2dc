/*
 * Turns a reference, a type and an ID, into the card that a list shows for it. `itemFor` looks up
 * the type in `describe`, whose entry finds the object, checks what its type requires and maps it
 * to the common shape. Activities, units and paths carry the person's own progress and likes, so
 * they are worked out anew for each call. An undefined result passes straight through to the
 * caller, which has to leave the card out.
 */
import type { ObjectListItem } from '../../src/net/records';
import type { SuggestionListType } from '../../src/core/enumerations/lists';
import type { Activity, Unit } from '../company/courses/model';
import { linkPicture, linksOf, pageAddress } from '../company/links';
import type { Reference } from '../company/objectLists';
import { collectionsOf, contentsOf } from '../company/offers';
import { coverAddress, type Cover } from '../company/pictures';
import type { Call } from '../rest/routes';
import { activityInList, isShownTo } from './activities';
import { findActivity, findUnit, statusIn } from './enrolments';
import { pathFor } from './paths';
import { unitFor } from './units';

/**
 * `itemFor` adds the two left-out fields, so the entries of `describe` needn't know their place in
 * a list.
 */
type Described = Omit<ObjectListItem, 'id' | 'objectType'>;

const pictured = (cover: Cover) => ({
  imageFileName: coverAddress(cover),
  largeImageFileName: coverAddress(cover),
});

function describeActivity(call: Call, activity: Activity): Described {
  // Values that depend on the person come from `activityInList`, fixed ones from the record. The
  // two pulled out here go by other names on a card.
  const { likeCount, activityExpectedDuration, ...shown } = activityInList(call, activity);
  const { record } = activity;
  return {
    referenceID: record.id,
    objectID: record.objectID,
    title: record.title,
    imageFileName: record.imageFileName,
    largeImageFileName: record.largeImageFileName,
    expectedDuration: activityExpectedDuration,
    numberOfLikes: likeCount,
    userHasLiked: shown.userHasLiked,
    isMandatory: record.isMandatory ?? false,
    isNew: record.isNew ?? false,
    learningPlan: record.learningPlan ?? false,
    isRegistered: shown.isRegistered,
    completionStatus: shown.completionStatus,
    successStatus: shown.successStatus,
    score: shown.score,
    sendSuccess: shown.sendSuccess,
    activityStatus: statusIn(call, activity),
    activityType: record.type,
    classUnitCount: record.classUnitCount ?? 0,
    virtualClassUnitCount: record.virtualClassUnitCount ?? 0,
  };
}

/**
 * Needs a unit with a `course`; the one caller finds units by their course's ID, so that holds
 * there.
 */
function describeUnit(call: Call, activity: Activity, unit: Unit): Described {
  const { course, unitType, completionStatus } = unitFor(call, activity, unit);
  const { id, title, objectID, contentFormat, estimatedMin, isRegistered } = course!;
  // A card knows only three states: a unit's 1 stays 1 (completed), its 6 becomes 2 (begun), and
  // other values become 0.
  return {
    ...{ referenceID: id, objectID, title, contentFormat, unitType, isRegistered },
    imageFileName: course!.imageFileName,
    largeImageFileName: course!.largeImageFileName,
    expectedDuration: estimatedMin,
    numberOfLikes: course!.numberOfLikes,
    userHasLiked: course!.userHasLiked,
    completionStatus: completionStatus === 1 ? 1 : completionStatus === 6 ? 2 : 0,
  };
}

const byId = <T extends { id: number }>(all: T[], id: number) => all.find((one) => one.id === id);

type Describe = (call: Call, id: number) => Described | undefined;

const describe: Record<SuggestionListType, Describe> = {
  ACTIVITY(call, id) {
    const activity = findActivity(call.world, call.company, id);
    return activity && isShownTo(call, activity) ? describeActivity(call, activity) : undefined;
  },
  COURSE_UNIT(call, id) {
    // The ID is that of the course inside the unit, not of the unit's own record, so units without
    // a course never match.
    const found = findUnit(call.world, call.company, ({ course }) => course?.id === id);
    return found && isShownTo(call, found.activity)
      ? describeUnit(call, found.activity, found.unit)
      : undefined;
  },
  COLLECTION({ world, company }, id) {
    const collection = byId(collectionsOf(company), id);
    if (!collection) return undefined;
    // A collection stores no duration of its own: it is the sum over the company's contents that
    // its `holds` accepts, where a missing estimate adds 0.
    const contents = contentsOf(world.activities.get(company.code) ?? []);
    return {
      ...{ referenceID: id, title: collection.title, ...pictured(collection.cover) },
      expectedDuration: contents
        .filter(collection.holds)
        .reduce((sum, { course }) => sum + (course.estimatedMin ?? 0), 0),
    };
  },
  LEARNING_PATH(call, id) {
    // `pathFor` splits the duration into hours and minutes, and the card needs minutes again: 1
    // and 35 become 95. Its day part is 0 at all times, so leaving it out loses nothing.
    const path = pathFor(call, id);
    return (
      path && {
        ...{ referenceID: id, objectID: path.ObjectID, title: path.Title, isNew: path.IsNew },
        ...{ imageFileName: path.Image, largeImageFileName: path.Image },
        ...{ numberOfLikes: path.NumberOfLikes, userHasLiked: path.UserHasLiked },
        expectedDuration: path.EstimatedTimeHours! * 60 + path.EstimatedTimeMinutes!,
        completionStatus: path.CompletionStatus,
        completedCourseNumber: path.CompletedCourseNumber,
        totalCourseNumber: path.TotalCourseNumber,
      }
    );
  },
  OBJECT_LIST({ world, company }, id) {
    const list = byId(world.objectLists.get(company.code) ?? [], id);
    return list && { referenceID: id, title: list.title, ...pictured('english') };
  },
  SOCIAL_GROUP({ world, company }, id) {
    // Groups show up only where customization 200 is "1"; otherwise `group` is false and no card
    // is made.
    const group =
      company.customizations[200] === '1' && byId(world.groups.get(company.code) ?? [], id);
    return group
      ? {
          referenceID: id,
          title: group.title,
          imageFileName: group.picture,
          largeImageFileName: group.cover,
        }
      : undefined;
  },
  LINK({ company, address }, id) {
    const link = byId(linksOf(company), id);
    if (!link) return undefined;
    const picture = linkPicture(link.name);
    return {
      ...{ referenceID: id, title: link.title, url: address + pageAddress(link.name) },
      ...{ imageFileName: picture, largeImageFileName: picture },
    };
  },
  PORTAL_CONTENT(call, id) {
    // `LINK` puts `call.address` in front of the page address, so cutting off that many characters
    // leaves just the page address.
    const link = describe.LINK(call, id);
    // Below the web address, unlike that of a link.
    return link && { ...link, url: link.url!.slice(call.address.length) };
  },
};

/** Some content as a card shows it; nothing when it isn't for the person. */
export function itemFor(
  call: Call,
  [objectType, id]: Reference,
  itemID: number,
): ObjectListItem | undefined {
  const described = describe[objectType](call, id);
  // The spread comes last, so an `objectID` from the description replaces the made-up one.
  // Collections, object lists, groups and links bring none: as item 12 they get 9000012.
  return described && { id: itemID, objectID: itemID + 9_000_000, objectType, ...described };
}
