import type { ContentFormatType, SearchListType } from '@/core/enumerations';
import type { CatalogActivity } from '../catalogSearch';
import type { ContentSummary, ObjectListItem } from './home';

/** A result of the catalogue search. */
export interface SearchResultItem extends ContentSummary {
  /** The id of the activity or the collection; of a unit, its course's. */
  id: number;
  objectID?: number;
  ActivityObjectID?: number;
  objectType?: SearchListType;
  contentFormat?: ContentFormatType | null;
  CourseTypeName?: string | null;
  activityStatus?: number;
  activityType?: number;
  classUnitCount?: number;
  virtualClassUnitCount?: number;
  /** The dates of a course, where the company's search finds courses. */
  Activities?: CatalogActivity[];
}

export interface SearchReply {
  catalogSearch: SearchResultItem[];
  /** What to offer when nothing was found. */
  recommendedObjects?: { objectItems?: ObjectListItem[] | null } | null;
  meta?: { total?: number } | null;
}

export interface FilterEntry {
  id: number;
  title: string;
  /** How many results it would leave. */
  count?: number;
  /** Of categories. */
  isSubCategoryExist?: boolean;
}

/** Every value that is a list is a filter group, in the order to show. */
export interface SearchFilters {
  /** How deep the tree of categories is. */
  CategoryLevelCount?: number;
  Categories?: FilterEntry[] | null;
  [group: string]: FilterEntry[] | number | null | undefined;
}
