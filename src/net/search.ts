import type { AxiosResponse } from 'axios';
import { backendVersionIsOld, isCatalogCourseSearchActive } from '@/core/session/switches';
import { readReply, version2 } from './calls';
import {
  updateGetSearchFiltersResponseForCatalogFilters,
  updateSearchWithFilterResponseForCatalogSearch,
  type CatalogSearchBody,
  type FilterCategory,
} from './catalogSearch';
import { routeAddQueryParamater } from './query';
import type { FilterEntry, SearchFilters, SearchReply } from './records';
import { isNamed, recordsOf } from './recordsOf';
import { restApi } from './rest';

export const getAutoCompleteResults = (keyword = '', skip = 0, take = 4) =>
  restApi.get<{
    genericSearchResult?: { id: number; title: string }[] | null;
    meta?: { totalResult?: number } | null;
  }>(routeAddQueryParamater('searchresults', { skip, take, keyword }), version2);

export const getPopularSearch = () =>
  restApi.get<string[] | null>('/searchResults/Popular', version2);

const wholeResults = (body: SearchReply | null): SearchReply => ({
  ...body,
  catalogSearch: recordsOf(body?.catalogSearch, ({ id, title }) => isNamed(id, title)),
});

const wholeCourses = (body: CatalogSearchBody | null): CatalogSearchBody => ({
  ...body,
  Meta: body?.Meta,
  CatalogCourseSearch: recordsOf(body?.CatalogCourseSearch, ({ Id, Title }) =>
    isNamed(Id, Title),
  ).map((course) => ({
    ...course,
    Activities: recordsOf(course.Activities, ({ ActivityId, ActivityTitle }) =>
      isNamed(ActivityId, ActivityTitle),
    ),
  })),
});

/** `filterQuery` is the ready-made query of the chosen filters. */
export async function searchWithFilter(
  filterQuery: string | null | undefined,
  order: number,
  keyword: string,
  skip: number,
  take: number,
): Promise<AxiosResponse<SearchReply>> {
  const isCatalogue = isCatalogCourseSearchActive();
  const route =
    (isCatalogue ? 'CatalogCourses' : 'courses') +
    (backendVersionIsOld() ? '' : '/GetByCatalogFilter');
  const query = routeAddQueryParamater(route, { keyword, skip, take, order });
  const address = filterQuery ? `${query}&${filterQuery}` : query;
  if (!isCatalogue) return readReply(restApi.get<SearchReply>(address, version2), wholeResults);
  const reply = await readReply(restApi.get<CatalogSearchBody>(address, version2), wholeCourses);
  // Its courses have the names of the other search now.
  return updateSearchWithFilterResponseForCatalogSearch(reply) as AxiosResponse<SearchReply>;
}

const topLevel = -1;
const categoriesBelow = <Category>(upperCategory = topLevel) =>
  restApi.get<{ categories: Category[] }>(
    routeAddQueryParamater(
      `${isCatalogCourseSearchActive() ? 'CatalogCourseFilters' : 'CatalogFilters'}/categories`,
      { upperCategory },
    ),
    version2,
  );

export const getCatalogCategories = () => categoriesBelow<FilterEntry>();

/** The filter groups, with the categories below the given one. */
export async function getSearchFilters(
  upperCategory?: number,
): Promise<AxiosResponse<SearchFilters>> {
  const isCatalogue = isCatalogCourseSearchActive();
  const filters = await restApi.get<SearchFilters>(
    routeAddQueryParamater(isCatalogue ? 'CatalogCourseFilters' : 'catalogFilters', {
      upperCategory,
    }),
    version2,
  );
  return isCatalogue
    ? updateGetSearchFiltersResponseForCatalogFilters(
        filters,
        await categoriesBelow<FilterCategory>(upperCategory),
      )
    : filters;
}
