/*
 * Opens a search result and logs it through the function the caller passes in. A result without
 * dates is opened as it is; one with dates is opened by date, directly or after a choice in a
 * modal. Both ways end in open, which hands openObject the routing and a callback that stores the
 * id.
 */
import { openObject, routings } from '@/catalog';
import { searchListType, suggestionListType, type SuggestionListType } from '@/core/enumerations';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { setIdOfTheContentThatNeedsToBeUpdated } from '@/core/store/objectLists';
import type { CatalogDate, SearchResultItem } from '@/net/records';

/**
 * Object types that are missing here, or not given at all, are opened as courses.
 */
const types: Record<number, SuggestionListType> = {
  [searchListType.activity]: suggestionListType.activity,
  [searchListType.collection]: suggestionListType.collection,
};

type Opened = Pick<SearchResultItem, 'id' | 'title'> & { objectType: SuggestionListType };

function open(item: Opened, routing: (typeof routings)['searchResult' | 'catalogueDate']): void {
  const onOpen = () => void store.dispatch(setIdOfTheContentThatNeedsToBeUpdated(item.id));
  openObject({ ...item, referenceID: item.id }, { ...routing, onOpen });
}

/** Opens what was found; of a course with several dates the user chooses one. */
export function openResult(item: SearchResultItem, log: (objectID?: number) => void): void {
  const { Activities: dates } = item;
  if (!dates) {
    log(item.objectID);
    // One tap can log two ids: that of the result and, if there is one, that of its activity.
    if (item.ActivityObjectID) log(item.ActivityObjectID);
    const objectType = types[item.objectType ?? 0] ?? suggestionListType.course;
    return open({ ...item, objectType }, routings.searchResult);
  }
  const openDate = (date: CatalogDate) => {
    log(date.ActivityObjectID);
    open({ ...date, objectType: suggestionListType.activity }, routings.catalogueDate);
  };
  // A single date is opened without asking. With several, nothing is logged until one is chosen,
  // because openDate does the logging.
  const [first, ...others] = dates;
  if (others.length)
    store.dispatch(show(modals.courseDates, { item, checkCatalogModeAndRedirect: openDate }));
  else if (first) openDate(first);
}
