/*
 * Draws the home as a scrolling list of sections. The data and the actions come from
 * useHomeSections, and this component only chooses what to show for them: sections as soon as
 * there are some, otherwise placeholders while loading, the reason after a failure, or the
 * invitation card when there is simply nothing. Pulling down and the retry button run the same
 * reload.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { useThemeColors } from '@/core/ui';
import { Failure } from '@/core/ui/Failure';
import { PullToRefresh, useRefreshing } from '@/core/ui/PullToRefresh';
import { useTakesLong } from '@/core/ui/useTakesLong';
import { Veil } from '@/core/ui/Veil';
import { ActivitySliderComponent } from './ActivitySliderComponent';
import { HomeSection } from './sections/HomeSection';
import { SectionPlaceholders } from './sections/SectionPlaceholders';
import { useArrival } from './useArrival';
import { useHomeSections } from './useHomeSections';
import { useNoWayBack } from './useNoWayBack';

/** What to learn today. */
export default function MainScreen() {
  useArrival();
  useNoWayBack();
  const { sections, isLoading, failure, press, reload, loadMore } = useHomeSections();
  const takesLong = useTakesLong(isLoading);
  const isEmpty = sections.length === 0;
  // A long load is shown in one place only: by the pull indicator when there are sections, and by
  // the veil when the list is empty.
  const { refreshing, followScroll } = useRefreshing(takesLong && !isEmpty);
  const { backgroundColor } = useThemeColors();
  // The key joins type and id, so sections of types 1 and 2 that share the id 5 stay apart as 1/5
  // and 2/5.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <FlatList
        data={sections}
        keyExtractor={({ type, id }) => `${type}/${id}`}
        renderItem={({ item }) => <HomeSection section={item} onPress={press} />}
        contentContainerStyle={styles.sections}
        initialNumToRender={4}
        maxToRenderPerBatch={2}
        updateCellsBatchingPeriod={16}
        windowSize={7}
        onEndReached={loadMore}
        onEndReachedThreshold={0.5}
        onScroll={followScroll}
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={reload} />}
        ListEmptyComponent={
          isLoading ? (
            <SectionPlaceholders />
          ) : failure ? (
            <Failure reason={failure.reason} retry={reload} />
          ) : (
            <ActivitySliderComponent />
          )
        }
      />
      {takesLong && isEmpty && <Veil look="dark" />}
    </View>
  );
}

/**
 * With flexGrow the content is at least as tall as the list, so what stands in for an empty list
 * can use the whole height.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  sections: { flexGrow: 1, gap: 25, paddingVertical: 10 },
});
