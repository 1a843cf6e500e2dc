/*
 * Finds what a person can search for, narrows and sorts it, and turns it into the records that the
 * app reads. Offers are gathered from the company's activities, its collections, the courses
 * inside the activities, and the academy. They are a common, light form: filters and orders work
 * on them alone, and the full description is looked up only for what becomes a result. Nothing is
 * kept here between calls; it all comes from the world and the query of the call.
 */
import { searchListType } from '../../src/core/enumerations/lists';
import type {
  CatalogActivity,
  CatalogCourse,
  ObjectListItem,
  SearchResultItem,
} from '../../src/net/records';
import { shelvesOf, type Shelf } from '../company/academy';
import { unitsIn, type Activity } from '../company/courses/model';
import { collectionsOf, contentsOf } from '../company/offers';
import type { Call } from '../rest/routes';
import { isShownTo } from './activities';
import { enrolmentOf } from './enrolments';
import { categoriesOf, isIn } from './filters';
import { itemFor } from './objects';

/**
 * By the name of a filter group as it stands in the query, the values under which an offer is
 * found.
 */
export type Marks = Record<string, (number | string)[]>;

/** Something that the search can find. */
export interface Offer {
  type: 'ACTIVITY' | 'COLLECTION' | 'COURSE_UNIT';
  id: number;
  title: string;
  activity?: Activity;
  likes: number;
  /** What it is chosen by, in each group of filters. */
  marks: () => Marks;
}

/** The whole tree of the search. */
export const searchCategoriesOf = (call: Call): Shelf[] => [
  ...categoriesOf(call),
  ...shelvesOf(call.company),
];

/**
 * Puts each branch before what is below it, at any depth.
 */
const flat = <T extends { below: T[] }>(tree: T[]): T[] =>
  tree.flatMap((one) => [one, ...flat(one.below)]);

/** The kinds of `Kinds`. */
export const offerKinds = { activity: 1, collection: 2, content: 3 } as const;

/** The longest that a course of each of `Time` takes, in minutes. */
export const offerTimes = [15, 60, 240, 2400];

/**
 * An activity is marked with its category and all those above it, unless categories are given, as
 * the shelves of the academy are. Time is the place of the first limit that is long enough,
 * counted from 1: 45 minutes give 2, no duration gives 1, and more than 2400 minutes give 0.
 */
function marksOf(call: Call, activity: Activity, kind: number, categories?: number[]): Marks {
  const { activityExpectedDuration: minutes = 0, companies } = activity.record;
  const isRegistered = enrolmentOf(call.world, call.person, activity).state === 'registered';
  return {
    Categories:
      categories ??
      flat(categoriesOf(call))
        .filter((category) => isIn(category, activity))
        .map(({ id }) => id),
    Kinds: [kind],
    Types: [...new Set(unitsIn(activity.content).map(({ record }): number => record.unitType))],
    Registers: [isRegistered ? 1 : 2],
    Time: [offerTimes.findIndex((longest) => minutes <= longest) + 1],
    Companies: companies?.map(({ companyCode }) => companyCode) ?? [],
  };
}

/** All that the search can show to somebody. */
export function offersFor(call: Call): Offer[] {
  const { world, company } = call;
  // Turned round below because a Map keeps the last value set for a key.
  const all = world.activities.get(company.code) ?? [];
  // A course that stands in several activities is found once.
  const contents = new Map(contentsOf(all.toReversed()).map((one) => [one.course.id, one]));
  const academy = world.academy.get(company.code) ?? [];
  // Academy activities bring their shelves as categories and are offered without asking isShownTo.
  const activityOffer = (activity: Activity, categories?: number[]): Offer => ({
    ...{ type: 'ACTIVITY', id: activity.record.id, title: activity.record.title, activity },
    likes: activity.record.likeCount ?? 0,
    // Worked out only when a filter is chosen, as it walks the tree of categories and the units.
    marks: () => marksOf(call, activity, offerKinds.activity, categories),
  });
  return [
    ...all.filter((one) => isShownTo(call, one)).map((activity) => activityOffer(activity)),
    ...collectionsOf(company).map(({ id, title }): Offer => ({
      ...{
        type: 'COLLECTION',
        id,
        title,
        likes: 0,
        // With no other groups here, a collection drops out as soon as anything but its kind is
        // filtered by.
        marks: () => ({ Kinds: [offerKinds.collection] }),
      },
    })),
    ...[...contents.values()]
      .filter(({ activity }) => isShownTo(call, activity))
      .map(({ activity, course }): Offer => ({
        ...{ type: 'COURSE_UNIT', id: course.id, title: course.title },
        likes: course.numberOfLikes ?? 0,
        // The offer itself carries no activity, so courseFor gives nothing for it.
        marks: () => marksOf(call, activity, offerKinds.content),
      })),
    ...academy.map(({ activity, shelves }) => activityOffer(activity, shelves)),
  ];
}

/**
 * Turkish rules turn "I" into "ı" and "İ" into "i", so titles and keywords must both pass through
 * here before they are compared.
 */
const lower = (text: string) => text.toLocaleLowerCase('tr');

/** By the chosen filters, one of each group, and the words that are looked for. */
export function chosenFrom({ request: { query } }: Call, offers: Offer[]): Offer[] {
  const chosen = new Map<string, string[]>();
  for (const [key, value] of query) {
    // Takes keys such as "cf.Kinds[0].id" and "ccf.Kinds[0].id". The number in brackets is
    // ignored: values of one group are collected in one list.
    const group = /^c?cf\.(\w+)\[\d+\]\.id$/.exec(key)?.[1];
    if (group) chosen.set(group, [...(chosen.get(group) ?? []), value]);
  }
  const keyword = lower(query.get('keyword') ?? '');
  const named = offers.filter(({ title }) => lower(title).includes(keyword));
  if (!chosen.size) return named;
  return named.filter((offer) => {
    const marks = offer.marks();
    // Groups narrow each other, values within a group widen: Kinds 1 and 2 with Time 2 finds
    // activities and collections that also carry Time 2. Marks may be numbers, the query holds
    // text, hence the String.
    return [...chosen].every(([group, ids]) =>
      marks[group]?.some((mark) => ids.includes(String(mark))),
    );
  });
}

/**
 * A fixed number from 0 to 96 for an id, so that the order stays the same between calls: 10 gives
 * 530 % 97 = 45 and 11 gives 583 % 97 = 1, which puts 10 first.
 */
const registered = ({ id }: Offer) => (id * 53) % 97;

/** By the number of the order; others: what begins with the words comes first. */
export function inOrder({ request: { query } }: Call, offers: Offer[]): Offer[] {
  const keyword = lower(query.get('keyword') ?? '');
  const begins = ({ title }: Offer) => Number(lower(title).startsWith(keyword));
  const orders: Record<string, (one: Offer, other: Offer) => number> = {
    0: (one, other) => one.title.localeCompare(other.title, 'tr'),
    1: (one, other) => registered(other) - registered(one),
    2: (one, other) => other.likes - one.likes,
    3: (one, other) => other.id - one.id,
  };
  // A missing or unknown order falls back to the beginnings. Sorting is stable, so without a
  // keyword, where every title "begins" with it, the offers stay as they came.
  const compare = orders[query.get('order') ?? ''];
  return offers.toSorted(compare ?? ((one, other) => begins(other) - begins(one)));
}

const types: Record<Offer['type'], SearchResultItem['objectType']> = {
  ACTIVITY: searchListType.activity,
  COLLECTION: searchListType.collection,
  COURSE_UNIT: searchListType.unit_detail,
};

const describe = (call: Call, { type, id }: Offer): ObjectListItem | undefined =>
  itemFor(call, [type, id], id);

export function resultFor(call: Call, offer: Offer): SearchResultItem[] {
  const item = describe(call, offer);
  // The offer's own id and type replace those of the item; what can't be described leaves no gap
  // in the flattened results.
  return item ? [{ ...item, id: offer.id, objectType: types[offer.type] }] : [];
}

const day = (days: number) =>
  new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10) + 'T09:00:00';

/** A course with the activities that give it; every third has several dates. */
export function courseFor(call: Call, offer: Offer, place: number): CatalogCourse[] {
  const item = describe(call, offer);
  if (!item || !offer.activity) return [];
  // Place 3 takes the academy entries 6 and 7, so neighbouring courses with several dates don't
  // share them. Near the end of the academy there are fewer, or none.
  const later = (call.world.academy.get(call.company.code) ?? []).slice(place * 2, place * 2 + 2);
  const dates = [offer.activity, ...(place % 3 ? [] : later.map(({ activity }) => activity))];
  // The first date starts today and ends in 2100; the next ones start 30 days apart and last five
  // days, so the second runs from day 30 to day 35.
  const Activities = dates.map(({ record }, index): CatalogActivity => {
    const known = itemFor(call, ['ACTIVITY', record.id], record.id);
    return {
      ...{ ActivityId: record.id, ActivityTitle: record.title, ActivityObjectID: record.objectID },
      ...{ NumberOfLikes: record.likeCount ?? 0, IsNew: false, LearningPlan: false },
      ...{ IsRegistered: known?.isRegistered ?? false, IsMandatory: record.isMandatory ?? false },
      ...{
        SuccessStatus: known?.successStatus ?? 0,
        CompletionStatus: known?.completionStatus ?? 0,
      },
      ...{ ActivityStatus: known?.activityStatus ?? -1, ActivityType: record.type },
      ClassUnitCount: record.classUnitCount ?? 0,
      VirtualClassUnitCount: record.virtualClassUnitCount ?? 0,
      StartDate: day(index * 30),
      EndDate: index ? day(index * 30 + 5) : '2100-01-01T00:00:00',
    };
  });
  return [
    {
      ...{ Id: 70_000 + offer.id, Title: offer.title, LearningPlan: false, Activities },
      ...{ ExpectedDuration: item.expectedDuration ?? 0, ExpectedDurationDay: 0 },
      ...{ ImageFileName: item.imageFileName ?? '' },
      LargeImageFileName: item.largeImageFileName ?? '',
      TotalLikesofActivities: offer.likes,
      UserHasLikedCourse: item.userHasLiked ?? false,
    },
  ];
}
