/*
 * Shows the first level of the filter screen: one row for each group, with the titles chosen in
 * it, and a button that takes the choice over into the search. Groups and selection come from the
 * filter state, while the number on the button comes from the store, where a finished count puts
 * it. A tap on a row opens the group; pulling the list loads the groups again.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useAppSelector } from '@/core/store';
import { withCommas } from '@/core/text';
import { Colors, fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { Failure } from '@/core/ui/Failure';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import { ForwardArrow } from './ForwardArrow';
import { labelOf } from './groups';
import type { SearchFilterState } from './useSearchFilter';

/** What the search can be narrowed by, each with what is chosen of it. */
export function GroupList({ state }: { state: SearchFilterState }) {
  const { showList } = useLanguage();
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  const { groups, selection, load, reload } = state;
  // Changes when a new first page is stored, not with each tick: after a choice is applied, the
  // button shows for example "List (42)".
  const total = useAppSelector(({ searchInfo }) => searchInfo.searchResultSize);
  // Set only by a pull, so a retry after a failure doesn't show the pull indicator.
  const [isPulled, setPulled] = useState(false);
  const refresh = async () => {
    setPulled(true);
    await reload();
    setPulled(false);
  };
  return (
    <>
      <FlatList
        data={groups}
        keyExtractor={({ key }) => key}
        refreshControl={<PullToRefresh refreshing={isPulled} onRefresh={() => void refresh()} />}
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          load.state === 'failed' ? <Failure reason={load.reason} retry={reload} /> : null
        }
        renderItem={({ item: { key } }) => {
          // What a link chose further down the categories has no title here.
          const chosen = selection[key]?.flatMap(({ title }) => title || []) ?? [];
          // Entries without a title have dropped out by now, as flatMap removes the empty array
          // put in their place: titles "Book", "" and "Video" leave two. A group that is null or
          // missing in the selection gives an empty array and so no second line.
          return (
            <Touchable onPress={() => state.openGroup(key)} style={[styles.row, { borderColor }]}>
              <View style={styles.texts}>
                <Text numberOfLines={1} style={[styles.label, { color }]}>
                  {labelOf(key)}
                </Text>
                {chosen.length > 0 && (
                  <Text numberOfLines={2} style={styles.chosen}>
                    {withCommas(chosen)}
                  </Text>
                )}
              </View>
              <ForwardArrow />
            </Touchable>
          );
        }}
      />
      {groups.length > 0 && (
        <ButtonBar>
          <BarButton
            text={`${showList} (${total})`}
            isDimmed={Object.keys(selection).length === 0}
            onPress={state.showList}
          />
        </ButtonBar>
      )}
    </>
  );
}

/**
 * With flexGrow the content fills the height even without rows, which gives the failure message
 * the whole area.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: '5%' },
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    minHeight: 60,
    paddingVertical: 10,
  },
  texts: { flex: 1, gap: 4 },
  label: { fontFamily: fontFamily.semiBold, fontSize: sized(17) },
  chosen: { color: Colors.buttonText, fontSize: sized(14) },
});
