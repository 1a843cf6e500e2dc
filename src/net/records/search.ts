import type {
  ActivityCompletionStatus,
  ActivitySuccessStatus,
  SearchListType,
} from '@/core/enumerations';
import {
  always,
  code,
  flag,
  list,
  needed,
  number,
  record,
  text,
  textOrNumber,
  title,
  within,
  type RecordOf,
} from '../schema';
import { contentSummary, objectListItem } from './home';

const catalogActivity = record({
  ActivityId: needed(number),
  ActivityTitle: title,
  ActivityObjectID: number,
  NumberOfLikes: number,
  IsNew: flag,
  IsRegistered: flag,
  IsMandatory: flag,
  SuccessStatus: code<ActivitySuccessStatus>(),
  CompletionStatus: code<ActivityCompletionStatus>(),
  LearningPlan: flag,
  ActivityStatus: number,
  ActivityType: number,
  ClassUnitCount: number,
  VirtualClassUnitCount: number,
  /** Local times. */
  StartDate: text,
  EndDate: text,
});
export type CatalogActivity = RecordOf<typeof catalogActivity>;

/** One of the dates on which a course is given, also under the names that the lists read. */
export interface CatalogDate extends CatalogActivity {
  id: CatalogActivity['ActivityId'];
  title: CatalogActivity['ActivityTitle'];
  isRegistered: CatalogActivity['IsRegistered'];
  activityStatus: CatalogActivity['ActivityStatus'];
  activityType: CatalogActivity['ActivityType'];
  classUnitCount: CatalogActivity['ClassUnitCount'];
  virtualClassUnitCount: CatalogActivity['VirtualClassUnitCount'];
}

const searchResultItem = record({
  ...contentSummary,
  /** The id of the activity or the collection; of a unit, its course's. */
  id: needed(number),
  objectID: number,
  ActivityObjectID: number,
  objectType: code<SearchListType>(),
  CourseTypeName: text,
});
/** A result of the catalogue search. */
export interface SearchResultItem extends RecordOf<typeof searchResultItem> {
  /** The dates of a course, where the company's search finds courses. */
  Activities?: CatalogDate[];
}

const meta = always(record({ total: number }));

export const searchReply = record({
  catalogSearch: list<SearchResultItem>(searchResultItem),
  /** What to offer when nothing was found. */
  recommendedObjects: within(record({ objectItems: list(objectListItem) })),
  meta,
});
export type SearchReply = RecordOf<typeof searchReply>;

const catalogCourse = record({
  Id: needed(number),
  Title: title,
  ExpectedDuration: number,
  ExpectedDurationDay: number,
  ImageFileName: text,
  LargeImageFileName: text,
  /** The server's own spelling. */
  TotalLikesofActivities: number,
  UserHasLikedCourse: flag,
  LearningPlan: flag,
  Activities: list(catalogActivity),
});
export type CatalogCourse = RecordOf<typeof catalogCourse>;

export const catalogSearchBody = record({ CatalogCourseSearch: list(catalogCourse), Meta: meta });
export type CatalogSearchBody = RecordOf<typeof catalogSearchBody>;

export const filterEntry = record({
  /** Some groups have words; links write numbers. */
  id: needed(textOrNumber),
  title,
  /** How many results it would leave. */
  count: number,
  /** Of categories. */
  isSubCategoryExist: flag,
});
export type FilterEntry = RecordOf<typeof filterEntry>;

export const catalogFilterEntry = record({ Id: needed(text), Title: title, Count: number });
export type CatalogFilterEntry = RecordOf<typeof catalogFilterEntry>;

export const catalogCategory = record({
  id: needed(text),
  title,
  Count: number,
  lastCategoryLevel: flag,
});
export type CatalogCategory = RecordOf<typeof catalogCategory>;

/** Every value that is a list is a filter group, in the order to show. */
export interface FiltersOf<Entry> {
  [group: string]: Entry[] | number | undefined;
  /** How deep the tree of categories is. */
  CategoryLevelCount?: number;
}
export type SearchFilters = FiltersOf<FilterEntry>;
