import { pendingApprovalTypes, suggestionListType } from '@/core/enumerations';
import type { PendingApproval } from '@/net/activities';
import type { ObjectListItem } from '@/net/records';

const { activity, collection, course, learningPath, link, list, portal, socialGroup } =
  suggestionListType;
const suggested = [activity, collection, course] as const;
const listed = [...suggested, link, list, portal, socialGroup] as const;
type ObjectType = (typeof suggestionListType)[keyof typeof suggestionListType];

/** What differs from place to place when an item is opened. */
export interface Routing {
  /** Items of other types open nothing. */
  opens: readonly ObjectType[];
  /** A course that was left after it began is resumed or started over, where the company wants. */
  asksToResume?: boolean;
  /** An activity waits until the user's manager has approved it. */
  checksApproval?: boolean;
  /**
   * Where the item was suggested, as `whereASimilarEducationalSuggestionsIsMade` counts: the
   * server learns of the click.
   */
  suggestionPlace?: number;
  /** What opens learns by which suggestion the user came. */
  passesRecommendation?: boolean;
  opensTasks?: boolean;
  /** A unit that can't be had is explained. */
  explainsFailedUnit?: boolean;
  /** A group opens only to whom the group's rule admits. */
  checksGroup?: boolean;
  /** A link of the portal opens outside the app, too. */
  opensLinksOutside?: boolean;
  /** Handed to the screen of a list. */
  listParams?: { listId?: number; fromScreen?: string };
  /** Called when something is about to open. */
  onOpen?: () => void;
}

/** By the card that shows the item. */
export const routings = {
  objectCard: {
    opens: listed,
    asksToResume: true,
    checksApproval: true,
    opensTasks: true,
    checksGroup: true,
    listParams: { fromScreen: 'Main' },
  },
  largeSuggestion: {
    opens: suggested,
    asksToResume: true,
    suggestionPlace: 5,
    passesRecommendation: true,
    explainsFailedUnit: true,
  },
  suggestion: { opens: suggested, suggestionPlace: 7, passesRecommendation: true },
  listDetailItem: { opens: listed, asksToResume: true, opensLinksOutside: true },
  searchResult: {
    opens: suggested,
    asksToResume: true,
    checksApproval: true,
    explainsFailedUnit: true,
  },
  /** One of the dates of a course in the catalogue. */
  catalogueDate: { opens: [activity], asksToResume: true },
  recommendedItem: { opens: [...listed, learningPath], asksToResume: true },
} satisfies Record<string, Routing>;

/** An address that signs the user in goes before the portal's own. */
export type Target = ObjectType | 'SSO_LINK';

export function targetOf(
  { objectType, ssoLink }: Pick<ObjectListItem, 'objectType' | 'ssoLink'>,
  { opens }: Pick<Routing, 'opens'>,
): Target | undefined {
  const isOpened = objectType !== undefined && opens.includes(objectType);
  if (isOpened && objectType !== portal) return objectType;
  if (ssoLink && opens.includes(portal)) return 'SSO_LINK';
  return isOpened ? objectType : undefined;
}

/** Whether the user began the course once and left it; class sessions can't be resumed. */
export const canResume = (item: ObjectListItem): boolean =>
  item.activityStatus === 0 &&
  item.activityType !== 0 &&
  item.classUnitCount === 0 &&
  item.virtualClassUnitCount === 0;

const { pendingFromAdministerMan, pendingFromEducationMan } = pendingApprovalTypes;
const pending: readonly number[] = [pendingFromAdministerMan, pendingFromEducationMan];

export const isPendingApproval = (
  activities: readonly PendingApproval[] | null | undefined,
  activityId: number,
): PendingApproval | undefined =>
  activities?.find(
    ({ id, approveStatus }) => pending.includes(approveStatus) && String(id) === String(activityId),
  );
