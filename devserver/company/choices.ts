/*
 * Prepares what a company offers as pairs of a kind and an id, and returns functions that each
 * pick or order these pairs for one sort of list. The activities that people can ask for and the
 * big mixed list are worked out once per call of choicesFrom; the returned functions share them
 * and must leave them unchanged.
 */
import type { Company } from './companies';
import type { Activity } from './courses/model';
import type { Reference } from './objectLists';
import { collectionsOf, contentsOf, learningPathsOf, type Content } from './offers';

const toActivity = ({ record }: Activity): Reference => ['ACTIVITY', record.id];
const toContent = ({ course }: Content): Reference => ['COURSE_UNIT', course.id];

/** The first of each, then the second of each: neighbours have different pictures. */
const interleaved = <T>(rows: T[][]): T[] =>
  Array.from({ length: Math.max(...rows.map(({ length }) => length)) }, (_, place) =>
    rows.flatMap((row) => row.slice(place, place + 1)),
  ).flat();

/**
 * Only the first category counts. Without one the topic is undefined, and activities without a
 * category then count as being of one topic.
 */
const topicOf = ({ record }: Activity) => record.activityCategories?.[0]?.title;

/** Ways to fill a list with what a company offers. */
export function choicesFrom(company: Company, activities: readonly Activity[]) {
  // Activities with the entry 'path' or 'assigned' are in none of the lists made from this one,
  // and their ids can't be given to contentIn or aboutTopicOf.
  const open = activities.filter(({ entry }) => entry === 'open' || entry === 'approval');
  // Filters before it cuts, so that most counts only contents that are meant.
  const contentsIn = (activity: Activity, most: number, isMeant = (_: Content) => true) =>
    contentsOf([activity]).filter(isMeant).slice(0, most).map(toContent);
  const withContents = (activity: Activity, most: number) => [
    toActivity(activity),
    ...contentsIn(activity, most),
  ];
  // The limit holds for each activity, not for the whole list. With no open activity Math.max
  // gives -Infinity, which Array.from takes as length 0, so the list is empty.
  const fromAll = (most: number, isMeant: (content: Content) => boolean) =>
    interleaved(open.map((activity) => contentsIn(activity, most, isMeant)));
  // The first round takes each activity itself, the first collection and the first learning path;
  // the second takes first contents and second collections. mixture reorders this by a remainder:
  // for number 0, index 0 gets 111 and index 9 gets 1110 % 1009 = 101, so index 9 goes ahead of
  // index 0.
  const everything = interleaved<Reference>([
    ...open.map((activity) => withContents(activity, 5)),
    collectionsOf(company).map(({ id }) => ['COLLECTION', id]),
    learningPathsOf(company).map(({ id }) => ['LEARNING_PATH', id]),
  ]);

  return {
    contentIn: (id: number) =>
      contentsIn(
        open.find(({ record }) => record.id === id)!,
        1,
      ),
    compulsory: () => open.filter(({ record }) => record.isMandatory).map(toActivity),
    // Copied first because sort works in place and the others rely on the order of open.
    // Activities without likes count as 0, and equal ones keep their order.
    mostLiked: () =>
      [...open]
        .sort((one, other) => (other.record.likeCount ?? 0) - (one.record.likeCount ?? 0))
        .map(toActivity),
    /** Of the topic that an activity has. */
    aboutTopicOf(id: number) {
      const topic = topicOf(open.find(({ record }) => record.id === id)!);
      // The activity asked about is in the result too. Here each activity is followed directly by
      // up to four of its contents, not interleaved.
      return open
        .filter((activity) => topicOf(activity) === topic)
        .flatMap((activity) => withContents(activity, 4));
    },
    ofFormat: (...formats: number[]) =>
      fromAll(5, ({ course }) => formats.some((format) => format === course.contentFormat)),
    // Content without an estimate counts as endless, so it fits no finite limit.
    within: (minutes: number) =>
      fromAll(9, ({ course }) => (course.estimatedMin ?? Infinity) <= minutes),
    /** A bit of everything, for every number in another order, which never changes. */
    mixture: (number: number) =>
      everything
        .map((reference, index) => ({ reference, order: ((index + 1) * (number + 3) * 37) % 1009 }))
        .sort((one, other) => one.order - other.order)
        .map(({ reference }) => reference),
  };
}
