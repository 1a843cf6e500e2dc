import { backendVersionIsOld, isCatalogCourseSearchActive } from '@/core/rules/switches';
import { readReply, version2 } from './calls';
import {
  updateGetSearchFiltersResponseForCatalogFilters,
  updateSearchWithFilterResponseForCatalogSearch,
} from './catalogSearch';
import { routeAddQueryParamater } from './query';
import type { FiltersOf, SearchFilters, SearchReply } from './records';
import {
  catalogCategory,
  catalogFilterEntry,
  catalogSearchBody,
  filterEntry,
  searchReply,
} from './records/search';
import { restApi } from './rest';
import {
  list,
  needed,
  number,
  optionalList,
  read,
  readAs,
  record,
  title,
  type RecordOf,
  type Schema,
} from './schema';

const suggestion = record({ id: needed(number), title });
export type Suggestion = RecordOf<typeof suggestion>;

export const getAutoCompleteResults = (keyword = '', skip = 0, take = 4) =>
  readAs(
    record({ genericSearchResult: list(suggestion) }),
    restApi.get(routeAddQueryParamater('searchresults', { skip, take, keyword }), version2),
  );

export const getPopularSearch = () =>
  readAs(list(title), restApi.get('/searchResults/Popular', version2));

/** `filterQuery` is the ready-made query of the chosen filters. */
export async function searchWithFilter(
  filterQuery: string | null | undefined,
  order: number,
  keyword: string,
  skip: number,
  take: number,
): Promise<{ data: SearchReply }> {
  const isCatalogue = isCatalogCourseSearchActive();
  const route =
    (isCatalogue ? 'CatalogCourses' : 'courses') +
    (backendVersionIsOld() ? '' : '/GetByCatalogFilter');
  const query = routeAddQueryParamater(route, { keyword, skip, take, order });
  const call = restApi.get(filterQuery ? `${query}&${filterQuery}` : query, version2);
  if (!isCatalogue) return readAs(searchReply, call);
  return updateSearchWithFilterResponseForCatalogSearch(await readAs(catalogSearchBody, call));
}

const topLevel = -1;
const categoriesBelow = <T>(entry: Schema<T>, upperCategory: number | string = topLevel) =>
  readAs(
    record({ categories: list(entry) }),
    restApi.get(
      routeAddQueryParamater(
        `${isCatalogCourseSearchActive() ? 'CatalogCourseFilters' : 'CatalogFilters'}/categories`,
        { upperCategory },
      ),
      version2,
    ),
  );

export const getCatalogCategories = () => categoriesBelow(filterEntry);

const askForFilters = <T>(entry: Schema<T>, route: string, upperCategory?: number | string) =>
  readReply(
    restApi.get<object | null>(routeAddQueryParamater(route, { upperCategory }), version2),
    (body): FiltersOf<T> => ({
      ...Object.fromEntries(
        Object.entries(body ?? {}).flatMap(([name, value]) => {
          const group = read(optionalList(entry), value);
          return group ? [[name, group]] : [];
        }),
      ),
      CategoryLevelCount: read(number, (body as SearchFilters | null)?.CategoryLevelCount),
    }),
  );

/** The filter groups, with the categories below the given one. */
export async function getSearchFilters(
  upperCategory?: number | string,
): Promise<{ data: SearchFilters }> {
  if (!isCatalogCourseSearchActive())
    return askForFilters(filterEntry, 'catalogFilters', upperCategory);
  return updateGetSearchFiltersResponseForCatalogFilters(
    await askForFilters(catalogFilterEntry, 'CatalogCourseFilters', upperCategory),
    await categoriesBelow(catalogCategory, upperCategory),
  );
}
