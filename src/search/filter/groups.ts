/*
 * Turns the server's filter answer into groups and works out changes to a selection without
 * touching the screen or the store. The filter hook loads groups with it, adds missing titles and
 * toggles entries, while the lists use it for labels and ticks. Entries are matched by id as text,
 * so 7 and "7" are the same entry. Selections are copied, not altered, which lets React notice the
 * change.
 */
import { searchTimeFilter } from '@/core/enumerations';
import { language } from '@/core/language';
import { getImproveTag, isCatalogCourseSearchActive } from '@/core/rules/switches';
import type { FilterEntry } from '@/net/records';
import { getSearchFilters } from '@/net/search';

interface FilterGroup {
  key: string;
  entries: FilterEntry[];
}

/** What is chosen, by the keys of the groups. A link leaves null where it chooses nothing. */
export type Selection = Record<string, FilterEntry[] | null>;

export const categoryGroup = 'Categories';

/** What can be chosen, with the categories right below the given one. */
export async function loadFilters(upperCategory?: number | string) {
  const { data } = await getSearchFilters(upperCategory);
  // Keeps only the keys that hold an array: Kinds becomes a group, while a number such as
  // CategoryLevelCount drops out.
  const groups = Object.entries(data).flatMap(([key, entries]): FilterGroup[] =>
    Array.isArray(entries) ? [{ key, entries }] : [],
  );
  return { groups, levelCount: data.CategoryLevelCount ?? 0 };
}

/**
 * An unknown key gives an empty array, so callers needn't check whether the group exists.
 */
export const entriesOf = (groups: readonly FilterGroup[], key: string): FilterEntry[] =>
  groups.find((group) => group.key === key)?.entries ?? [];

/**
 * Looks the label up at each call, as both the catalogue switch and the language may decide it. A
 * key without a label gives an empty string.
 */
export function labelOf(key: string): string {
  const isCatalogue = isCatalogCourseSearchActive();
  if (isCatalogue && key === 'DevelopmentJourney') return getImproveTag();
  const { filterCategories, filterCategoriesCatalog } = language;
  const labels: Record<string, string> = isCatalogue ? filterCategoriesCatalog : filterCategories;
  return labels[key] ?? '';
}

// A link writes numbers.
const isSame = (one: FilterEntry) => (other: FilterEntry) => String(one.id) === String(other.id);

export const isChosen = (chosen: Selection[string] | undefined, entry: FilterEntry): boolean =>
  chosen?.some(isSame(entry)) ?? false;

/**
 * Adds the entry at the end or removes it: with 8 chosen, toggling 7 gives 8, 7, and toggling 8
 * then leaves 7. The order of ticking is kept and reaches the request.
 */
export function toggled(selection: Selection, key: string, entry: FilterEntry): Selection {
  // Covers a group that was not touched yet as well as the null that a link leaves.
  const before = selection[key] ?? [];
  const others = before.filter((one) => !isSame(entry)(one));
  return { ...selection, [key]: others.length < before.length ? others : [...before, entry] };
}

/** A link chooses by ids alone. */
export const withTitles = (selection: Selection, groups: readonly FilterGroup[]): Selection =>
  Object.fromEntries(
    Object.entries(selection).map(([key, chosen]) => [
      key,
      chosen &&
        chosen.map((entry) => ({
          ...entry,
          title: entry.title || (entriesOf(groups, key).find(isSame(entry))?.title ?? ''),
        })),
    ]),
  );

/** No course takes so long. */
export const isEmptyTime = (key: string, { count = 0 }: FilterEntry): boolean =>
  key === searchTimeFilter && count <= 0;
