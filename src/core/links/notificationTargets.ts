import { NavigationService } from '../navigation';
import { openUnitOfCourse } from './openUnitOfCourse';

/** What a push speaks of, and an entry of the notification list. */
export interface Notified {
  /** 0 to 18. */
  pushType?: number | null;
  activityID?: number | null;
  surveyID?: number | null;
  socialGroupID?: number | null;
  groupID?: number | null;
  groupTitle?: string | null;
  courseID?: number | null;
}

/** What a tapped push opens in one way, and the notification list in another. */
export interface Handlers<Item extends Notified> {
  activity: (activityId: number) => unknown;
  comments: (activityId: number) => unknown;
  surveys: (activityId: number) => unknown;
  survey: (item: Item) => unknown;
  group: (groupId: number, item: Item) => unknown;
  /** Whether the user still waits for what they have tapped; always, without it. */
  isWanted?: () => boolean;
}

type Target = <Item extends Notified>(item: Item, handlers: Handlers<Item>) => unknown;

/** Notifications that name no activity are about a survey. */
const ofActivity =
  (way: 'activity' | 'comments' | 'surveys'): Target =>
  (item, handlers) =>
    item.activityID ? handlers[way](item.activityID) : handlers.survey(item);
const activity = ofActivity('activity');

/** The answer isn't waited for. */
const group: Target = (item, handlers) => {
  const id = item.socialGroupID || item.groupID;
  if (id) void handlers.group(id, item);
};

/** What each type opens; the others only want to be read. */
const targets: Partial<Record<number, Target>> = {
  0: activity,
  1: activity,
  3: activity,
  4: activity,
  6: activity,
  // A comment on a group's wall.
  7: group,
  // A new post.
  8: group,
  // A reminder of the groups.
  9: () => void NavigationService.navigate('Home', { screen: 'Shared' }),
  10: activity,
  11: (item, handlers) => handlers.survey(item),
  12: activity,
  13: ofActivity('surveys'),
  15: activity,
  // A mention in a group.
  16: group,
  17: ofActivity('comments'),
  // A mention in the comments of a content.
  18: ({ courseID }, { isWanted }) =>
    courseID
      ? openUnitOfCourse(courseID, { goToComments: true }, { isQuiet: true, isWanted })
      : undefined,
};

export const targetOf = ({ pushType }: Notified): Target | undefined =>
  targets[Number(pushType ?? -1)];
