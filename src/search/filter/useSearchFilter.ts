import { useState } from 'react';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import { cleanSearchFilters, setSearchFilters } from '@/core/store/searchInfo';
import { useLoad } from '@/core/ui/useLoad';
import { getSelectedFiltersStr } from '@/net/catalogSearch';
import type { FilterEntry } from '@/net/records';
import {
  categoryGroup,
  entriesOf,
  loadFilters,
  toggled,
  withTitles,
  type Selection,
} from './groups';
import { loadFirstPage } from './loadFirstPage';

/** A group whose list is open. */
interface OpenGroup {
  key: string;
  /** What was chosen in it before. */
  before: Selection[string] | undefined;
  isChanged: boolean;
}

/** A category that was gone into, with what is below it as far as that has come. */
interface OpenCategory {
  category: FilterEntry;
  below?: { entries: FilterEntry[]; levelCount: number };
  failure?: unknown;
}

const alphabetical = 0;

/** What is chosen on the screen. The search learns of it when its list is asked for. */
export function useSearchFilter() {
  const { keyword = '' } = useParams('SearchFilter');
  const [selection, setSelection] = useState(
    () => store.getState().searchInfo.searchFilters as Selection,
  );
  const { load, reload } = useLoad(async () => {
    const loaded = await loadFilters();
    setSelection((now) => withTitles(now, loaded.groups));
    return loaded;
  });
  const [group, setGroup] = useState<OpenGroup>();
  const [path, setPath] = useState<OpenCategory[]>([]);
  const [isCounting, setCounting] = useState(false);

  const { groups = [], levelCount = 0 } = load.state === 'ready' ? load.value : {};
  const last = path.at(-1);
  const level = last ? last.below : { entries: entriesOf(groups, group?.key ?? ''), levelCount };

  const closeGroup = () => {
    setGroup(undefined);
    setPath([]);
  };
  const count = async (chosen: Selection) => {
    setCounting(true);
    const filters = getSelectedFiltersStr(chosen);
    // Without an answer the earlier count stays.
    await loadFirstPage({ keyword, filters, order: alphabetical }).catch(() => undefined);
    setCounting(false);
  };
  const openCategory = async (category: FilterEntry, above = path) => {
    const opened: OpenCategory = { category };
    setPath([...above, opened]);
    const answer: Partial<OpenCategory> = await loadFilters(category.id).then(
      (below) => ({ below: { ...below, entries: entriesOf(below.groups, categoryGroup) } }),
      (failure: unknown) => ({ failure }),
    );
    // It may have been left meanwhile.
    setPath((now) => now.map((one) => (one === opened ? { ...opened, ...answer } : one)));
  };
  const toggle = (entry: FilterEntry) => {
    if (!group) return;
    setSelection(toggled(selection, group.key, entry));
    setGroup({ ...group, isChanged: true });
  };

  return {
    load,
    reload,
    groups,
    selection,
    group,
    category: last?.category,
    failure: last?.failure,
    /** Nothing while it is loaded. */
    entries: level?.entries,
    /** Rows lead further down. */
    isTree: group?.key === categoryGroup && (!last || levelCount - path.length > 1),
    isCounting,

    openGroup: (key: string) => setGroup({ key, before: selection[key], isChanged: false }),
    toggle,
    /** Goes into a category; one that the tree ends with is chosen. */
    enter(entry: FilterEntry) {
      if ((level?.levelCount ?? 0) - path.length > 1) void openCategory(entry);
      else toggle(entry);
    },
    retry: () => last && void openCategory(last.category, path.slice(0, -1)),
    back() {
      if (!group) return NavigationService.goBack();
      if (last) return setPath(path.slice(0, -1));
      const { [group.key]: _, ...others } = selection;
      setSelection(
        group.before === undefined ? others : { ...selection, [group.key]: group.before },
      );
      closeGroup();
    },
    apply() {
      closeGroup();
      void count(selection);
    },
    showList() {
      store.dispatch(setSearchFilters(selection));
      NavigationService.goBack();
    },
    clean() {
      store.dispatch(cleanSearchFilters());
      setSelection({});
      void count({});
      if (group) closeGroup();
      else NavigationService.goBack();
    },
  };
}

export type SearchFilterState = ReturnType<typeof useSearchFilter>;
