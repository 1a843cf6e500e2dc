import { isCatalogCourseSearchActive } from '@/core/session/switches';
import { recordsOf } from './recordsOf';

/** The chosen entries by filter group; groups may be null. */
type Filters = Record<string, unknown>;
type Chosen = { id: number | string }[];

export const isObjEmpty = (record?: Filters | null): boolean =>
  !Object.values(record ?? {}).some(
    (value) => (Array.isArray(value) || typeof value === 'string') && value.length > 0,
  );

/** The query that stands for the chosen search filters. */
export function getSelectedFiltersStr(filters?: Filters | null): string {
  const prefix = isCatalogCourseSearchActive() ? 'ccf' : '&cf';
  return Object.entries(filters ?? {})
    .filter((group): group is [string, Chosen] => Array.isArray(group[1]))
    .flatMap(([name, chosen]) =>
      chosen.map(({ id }, i) => `${prefix}.${name}[${i}].id=${encodeURIComponent(id)}`),
    )
    .join('&');
}

/*
 * The course search of the catalogue answers with capital field names. The lists read the names of
 * the other search, so each record gets them as well.
 */

interface ActivityStates {
  numberOfLikes?: number;
  isNew?: boolean;
  isRegistered?: boolean;
  isMandatory?: boolean;
  successStatus?: number;
  completionStatus?: number;
  learningPlan?: boolean;
}

export interface CatalogActivity extends ActivityStates {
  ActivityId: number;
  ActivityTitle: string;
  ActivityObjectID?: number;
  NumberOfLikes: number;
  IsNew: boolean;
  IsRegistered: boolean;
  IsMandatory: boolean;
  SuccessStatus: number;
  CompletionStatus: number;
  LearningPlan: boolean;
  ActivityStatus: number;
  ActivityType: number;
  ClassUnitCount: number;
  VirtualClassUnitCount: number;
  /** Local times. */
  StartDate?: string | null;
  EndDate?: string | null;
  id?: number;
  title?: string;
  activityStatus?: number;
  activityType?: number;
  classUnitCount?: number;
  virtualClassUnitCount?: number;
}

export interface CatalogCourse extends ActivityStates {
  Id: number;
  Title: string;
  ExpectedDuration: number;
  ExpectedDurationDay: number;
  ImageFileName: string;
  LargeImageFileName: string;
  /** The server's own spelling. */
  TotalLikesofActivities: number;
  UserHasLikedCourse: boolean;
  LearningPlan: boolean;
  Activities: CatalogActivity[];
  id?: number;
  title?: string;
  expectedDuration?: number;
  expectedDurationDay?: number;
  imageFileName?: string;
  largeImageFileName?: string;
  userHasLiked?: boolean;
}

export interface CatalogSearchBody {
  CatalogCourseSearch: CatalogCourse[];
  Meta: unknown;
  catalogSearch?: CatalogCourse[];
  meta?: unknown;
}

const statesOf = (activity: CatalogActivity): ActivityStates => ({
  numberOfLikes: activity.NumberOfLikes,
  isNew: activity.IsNew,
  isRegistered: activity.IsRegistered,
  isMandatory: activity.IsMandatory,
  successStatus: activity.SuccessStatus,
  completionStatus: activity.CompletionStatus,
});

const nameActivity = (activity: CatalogActivity) =>
  Object.assign(activity, {
    id: activity.ActivityId,
    title: activity.ActivityTitle,
    isRegistered: activity.IsRegistered,
    activityStatus: activity.ActivityStatus,
    activityType: activity.ActivityType,
    classUnitCount: activity.ClassUnitCount,
    virtualClassUnitCount: activity.VirtualClassUnitCount,
  });

function nameCourse(course: CatalogCourse): CatalogCourse {
  Object.assign(course, {
    id: course.Id,
    title: course.Title,
    expectedDuration: course.ExpectedDuration,
    expectedDurationDay: course.ExpectedDurationDay,
    imageFileName: course.ImageFileName,
    largeImageFileName: course.LargeImageFileName,
    numberOfLikes: course.TotalLikesofActivities,
    userHasLiked: course.UserHasLikedCourse,
  });
  const activities = course.Activities;
  activities.forEach(nameActivity);
  const [only] = activities;
  // A course with one activity is shown as that activity.
  if (only && activities.length === 1)
    return Object.assign(course, statesOf(only), { learningPlan: course.LearningPlan });
  for (const activity of activities)
    Object.assign(activity, statesOf(activity), { learningPlan: activity.LearningPlan });
  course.isRegistered = activities.some(({ IsRegistered }) => IsRegistered);
  return course;
}

export function updateSearchWithFilterResponseForCatalogSearch<
  R extends { data: CatalogSearchBody },
>(reply: R): R {
  reply.data.catalogSearch = reply.data.CatalogCourseSearch.map(nameCourse);
  reply.data.meta = reply.data.Meta;
  return reply;
}

interface FilterEntry {
  Id: number | string;
  Title: string;
  Count: number;
  id?: number | string;
  title?: string;
  count?: number;
}
export interface FilterCategory {
  Count: number;
  lastCategoryLevel: boolean;
  isSubCategoryExist?: boolean;
  count?: number;
}

/** One record of filter groups out of the filters and the categories, which come apart. */
export function updateGetSearchFiltersResponseForCatalogFilters<
  R extends { data: Record<string, unknown> },
>(filterReply: R, categoryReply: { data: { categories: FilterCategory[] } }): R {
  for (const group of Object.values(filterReply.data))
    for (const entry of recordsOf(group as FilterEntry[]))
      Object.assign(entry, { id: entry.Id, title: entry.Title, count: entry.Count });
  const categories = recordsOf(categoryReply.data.categories);
  for (const category of categories) {
    category.isSubCategoryExist = !category.lastCategoryLevel;
    category.count = category.Count;
  }
  filterReply.data = { Categories: categories, ...filterReply.data };
  return filterReply;
}
