/*
 * Shows the entries of one open group, or the level below an opened category, with an apply button
 * underneath. All data and actions come from the filter state, so the list holds nothing itself. A
 * failure goes before entries, and entries that are still undefined show the loading indicator.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { Failure } from '@/core/ui/Failure';
import { Loading } from '@/core/ui/Loading';
import { CategoryRow, EntryRow } from './EntryRow';
import { isChosen, isEmptyTime } from './groups';
import type { SearchFilterState } from './useSearchFilter';

interface Props {
  state: SearchFilterState;
  group: NonNullable<SearchFilterState['group']>;
}

/** What can be chosen of one group. */
export function EntryList({ state, group }: Props) {
  const { apply } = useLanguage();
  const { entries, failure, isTree, selection } = state;
  // Rows that lead further down need a separate mark and title; on the last level the whole row is
  // one checkbox.
  const Row = isTree ? CategoryRow : EntryRow;
  return (
    <>
      <View style={styles.page}>
        {failure ? (
          <Failure reason={failure} retry={state.retry} />
        ) : entries ? (
          <FlatList
            data={entries}
            keyExtractor={(_, place) => String(place)}
            contentContainerStyle={styles.list}
            renderItem={({ item }) => {
              // A time entry with a count of 0 is greyed and shown unticked, even if the selection
              // contains it because a link chose it.
              const disabled = isEmptyTime(group.key, item);
              return (
                <Row
                  entry={item}
                  isChosen={!disabled && isChosen(selection[group.key], item)}
                  disabled={disabled}
                  onToggle={() => state.toggle(item)}
                  onEnter={() => state.enter(item)}
                />
              );
            }}
          />
        ) : (
          <Loading />
        )}
      </View>
      <ButtonBar>
        <BarButton text={apply} disabled={!group.isChanged} onPress={state.apply} />
      </ButtonBar>
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { paddingHorizontal: '5%' } });
