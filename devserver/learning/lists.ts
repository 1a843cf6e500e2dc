/*
 * Builds the course lists a user can page through: their own by list type, or a featured one by
 * its ID. `wholeList` picks the activities and turns them into records for this person, then
 * `listFor` narrows them by search word, compulsory flag and filters, sorts them and cuts out one
 * page. An undefined result means that there is no such list, while a list without matches comes
 * back empty with a total of 0.
 */
import type { ActivityRecord } from '../../src/net/records';
import type { Call } from '../rest/routes';
import { featuredListsOf } from '../company/featuredLists';
import { activityInList, isShownTo } from './activities';
import { isOver } from './clock';
import { findActivity } from './enrolments';
import { filterFor } from './filters';

type Choice = (activity: ActivityRecord, isOver: boolean) => boolean;

/** By list type. */
const choices: Record<string, Choice> = {
  // `reachedBy` uses 1 for completed, 2 for begun and 0 for neither. Types 0 to 3 don't overlap: a
  // completed course stays in 2 even when its end date has passed, and 3 takes only uncompleted
  // ones.
  0: ({ completionStatus }, over) => completionStatus === 2 && !over,
  1: ({ completionStatus }, over) => completionStatus === 0 && !over,
  2: ({ completionStatus }) => completionStatus === 1,
  3: ({ completionStatus }, over) => completionStatus !== 1 && over,
  4: ({ userHasFavorited }) => Boolean(userHasFavorited),
  6: ({ completionStatus }, over) => completionStatus === 2 && !over,
};

/**
 * Without an end date an activity sorts as if it ended in 2100, so it comes last when the earliest
 * end goes first.
 */
const end = ({ endDate }: ActivityRecord) => Date.parse(endDate ?? '2100-01-01');
const rate = ({ completionPercentage }: ActivityRecord) => completionPercentage ?? 0;
const length = ({ activityExpectedDuration }: ActivityRecord) => activityExpectedDuration ?? 0;

/** By the number of the order. */
const orders: [value: (activity: ActivityRecord) => number, direction: 1 | -1][] = [
  [end, 1],
  [end, -1],
  [rate, -1],
  [rate, 1],
  [length, 1],
  [length, -1],
];

/** One of the user's own lists, or a featured one; nothing when there is no such list. */
function wholeList(call: Call): ActivityRecord[] | undefined {
  const { world, company, request } = call;
  const { query } = request;
  // `listID` wins over `listType` when both are given. IDs without an activity drop out through
  // the empty array.
  if (query.has('listID')) {
    const list = featuredListsOf(company).find(({ id }) => String(id) === query.get('listID'));
    return list?.activities
      .flatMap((id) => findActivity(world, company, id) ?? [])
      .filter((activity) => isShownTo(call, activity))
      .map((activity) => activityInList(call, activity));
  }
  const isChosen = choices[query.get('listType') ?? ''];
  return (
    isChosen &&
    (world.activities.get(company.code) ?? [])
      .map((activity) => activityInList(call, activity))
      .filter(
        (activity) => activity.isRegistered && isChosen(activity, isOver(world, activity.endDate)),
      )
  );
}

/** A page of a list, as far as it fits what is searched; nothing when there is no such list. */
export function listFor(call: Call) {
  const { query } = call.request;
  // Title and keyword must be lowered by the same Turkish rules, where "I" becomes "ı" and "İ"
  // becomes "i".
  const keyword = query.get('keyword')?.toLocaleLowerCase('tr') ?? '';
  const isMeant = filterFor(call);
  const found = wholeList(call)
    ?.filter(({ title }) => title.toLocaleLowerCase('tr').includes(keyword))
    .filter(({ isMandatory }) => isMandatory || query.get('compulsory') !== 'true')
    .filter(({ id }) => isMeant(findActivity(call.world, call.company, id)!));
  if (!found) return undefined;
  // `NaN` matches no entry, so without an `order` the list keeps its sequence; a bare
  // `Number(null)` would be 0 and sort by end date.
  const order = orders[Number(query.get('order') ?? NaN)];
  if (order) {
    const [value, direction] = order;
    found.sort((one, other) => direction * (value(one) - value(other)));
  }
  // A missing `skip` counts as 0. With `skip=20` and no `take`, entries 20 to 29 are returned,
  // while `total` still counts the whole filtered list.
  const skip = Number(query.get('skip'));
  const activities = found.slice(skip, skip + Number(query.get('take') ?? 10));
  return { activities, meta: { total: found.length } };
}
