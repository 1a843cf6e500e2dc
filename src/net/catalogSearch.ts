import { isCatalogCourseSearchActive } from '@/core/rules/switches';
import type {
  CatalogActivity,
  CatalogCategory,
  CatalogCourse,
  CatalogDate,
  CatalogFilterEntry,
  CatalogSearchBody,
  FiltersOf,
  SearchFilters,
  SearchReply,
  SearchResultItem,
} from './records';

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

const statesOf = (activity: CatalogActivity) => ({
  numberOfLikes: activity.NumberOfLikes,
  isNew: activity.IsNew,
  isRegistered: activity.IsRegistered,
  isMandatory: activity.IsMandatory,
  successStatus: activity.SuccessStatus,
  completionStatus: activity.CompletionStatus,
});

const nameActivity = (activity: CatalogActivity): CatalogDate => ({
  ...activity,
  id: activity.ActivityId,
  title: activity.ActivityTitle,
  isRegistered: activity.IsRegistered,
  activityStatus: activity.ActivityStatus,
  activityType: activity.ActivityType,
  classUnitCount: activity.ClassUnitCount,
  virtualClassUnitCount: activity.VirtualClassUnitCount,
});

function nameCourse(course: CatalogCourse): SearchResultItem {
  const named = {
    ...course,
    id: course.Id,
    title: course.Title,
    expectedDuration: course.ExpectedDuration,
    expectedDurationDay: course.ExpectedDurationDay,
    imageFileName: course.ImageFileName,
    largeImageFileName: course.LargeImageFileName,
    numberOfLikes: course.TotalLikesofActivities,
    userHasLiked: course.UserHasLikedCourse,
  };
  const dates = course.Activities;
  const [only] = dates;
  // A course with one activity is shown as that activity.
  if (only && dates.length === 1)
    return {
      ...named,
      ...statesOf(only),
      learningPlan: course.LearningPlan,
      Activities: dates.map(nameActivity),
    };
  return {
    ...named,
    isRegistered: dates.some(({ IsRegistered }) => IsRegistered),
    Activities: dates.map((date) => ({
      ...nameActivity(date),
      ...statesOf(date),
      learningPlan: date.LearningPlan,
    })),
  };
}

export const updateSearchWithFilterResponseForCatalogSearch = (reply: {
  data: CatalogSearchBody;
}): { data: SearchReply } => ({
  data: { catalogSearch: reply.data.CatalogCourseSearch.map(nameCourse), meta: reply.data.Meta },
});

const nameEntry = ({ Id: id, Title: title, Count: count, ...more }: CatalogFilterEntry) => ({
  ...more,
  ...{ id, title, count },
});

/** One record of filter groups out of the filters and the categories, which come apart. */
export const updateGetSearchFiltersResponseForCatalogFilters = (
  filterReply: { data: FiltersOf<CatalogFilterEntry> },
  categoryReply: { data: { categories: CatalogCategory[] } },
): { data: SearchFilters } => ({
  data: {
    Categories: categoryReply.data.categories.map((category) => ({
      ...category,
      isSubCategoryExist: !category.lastCategoryLevel,
      count: category.Count,
    })),
    ...Object.fromEntries(
      Object.entries(filterReply.data).map(([name, group]) => [
        name,
        Array.isArray(group) ? group.map(nameEntry) : group,
      ]),
    ),
  },
});
