import { useImperativeHandle, useLayoutEffect, type ReactElement, type Ref } from 'react';
import {
  FlatList,
  StyleSheet,
  View,
  type FlatListProps,
  type ListRenderItemInfo,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { Added, useAddedPlace } from './added';
import { Failure } from './Failure';
import { Loading } from './Loading';
import { PartBoundary } from './PartBoundary';
import { PullToRefresh, useRefreshing } from './PullToRefresh';
import { actuatedNormalize } from './sizes';
import { Spinner } from './Spinner';
import type { usePages } from './usePages';

type Pages<T> = Pick<
  ReturnType<typeof usePages<T, unknown>>,
  'items' | 'busy' | 'failure' | 'refresh' | 'loadMore'
> & { added?: unknown; others?: number };

export interface PagedListProps<T> extends Omit<
  FlatListProps<T>,
  | 'data'
  | 'renderItem'
  | 'refreshControl'
  | 'onEndReached'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'ListHeaderComponent'
> {
  ref?: Ref<FlatList<T>>;
  pages: Pages<T>;
  renderItem: (row: ListRenderItemInfo<T>) => ReactElement | null;
  /** Stands in the place of the items when there are none. */
  empty: ReactElement;
}

/** In heights of the list. */
const endThreshold = 0.5;

/** A list from the server: its pages, the wait for them, and what went wrong. */
export function PagedList<T>({ pages, empty, renderItem, ref, ...list }: PagedListProps<T>) {
  const { items, busy, failure, refresh, loadMore, added, others } = pages;
  const { list: flatList, place } = useAddedPlace<T>(added);
  useImperativeHandle(ref, () => flatList.current!, [flatList]);
  useLayoutEffect(() => {
    // Another list is read from its top, where it also says that it couldn't be had.
    if (others) flatList.current?.scrollToOffset({ offset: 0, animated: false });
  }, [others, flatList]);
  const { refreshing, followScroll } = useRefreshing(busy === 'refresh' && Boolean(items?.length));

  const instead =
    items && busy !== 'refresh' && failure?.during !== 'refresh' ? (
      empty
    ) : failure ? (
      <Failure reason={failure.reason} retry={refresh} />
    ) : (
      <Loading />
    );
  const above = failure?.during === 'refresh' && items && items.length > 0 && (
    <Failure small reason={failure.reason} retry={refresh} />
  );
  const below =
    failure?.during === 'more' ? (
      <Failure small reason={failure.reason} retry={loadMore} />
    ) : busy === 'more' ? (
      <Spinner style={styles.more} />
    ) : null;

  // A failed page waits for the user's word, or the list would ask without end.
  const goOn = () => {
    if (items && failure?.during !== 'more') void loadMore();
  };
  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    list.onScroll?.(event);
    followScroll(event);
    const { contentSize, layoutMeasurement, contentOffset } = event.nativeEvent;
    const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (left <= layoutMeasurement.height * endThreshold) goOn();
  };

  return (
    <Added value={place}>
      <FlatList
        // A list tells of an end only once, and has had one while it waited for the items: they come
        // into a new list. So does another number of columns, which no list can change to.
        key={`${items ? 'items' : 'wait'} ${list.numColumns}`}
        {...list}
        ref={flatList}
        data={items ?? []}
        renderItem={(row) => (
          <PartBoundary small data={row.item}>
            {renderItem(row)}
          </PartBoundary>
        )}
        contentContainerStyle={[styles.content, list.contentContainerStyle]}
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={() => void refresh()} />}
        onEndReached={goOn}
        onEndReachedThreshold={endThreshold}
        // The list itself misses an end that comes faster than its rows are drawn.
        onScroll={follow}
        ListEmptyComponent={<View style={styles.instead}>{instead}</View>}
        ListHeaderComponent={above || null}
        ListFooterComponent={below}
      />
    </Added>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  instead: { flex: 1, justifyContent: 'center' },
  more: { margin: actuatedNormalize(16) },
});
