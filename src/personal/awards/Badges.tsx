/*
 * Lists the user's badges under two tabs, earned and still possible, in three columns. The data
 * comes from `useGamification`; what the previous screen handed over stands in when loading fails.
 * The page is chosen in order: loading, failure with nothing to show, then the tabs with the list.
 */
import { useState, type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { designHeight, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { Failure } from '@/core/ui/Failure';
import { useHeader } from '@/core/ui/headers';
import { Loading } from '@/core/ui/Loading';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { BadgeTile } from './BadgeTile';
import { badgesOf } from './shares';
import { useGamification } from './useGamification';

/** The badges that the user has, and those that can still be earned. */
export default function Badges() {
  const language = useLanguage();
  const { backgroundColor } = useThemeColors();
  const handedOver = useParams('Badges');
  // A parameter of 1 opens the possible badges at once. It is just the starting value; afterwards
  // the tabs decide.
  const [active, setActive] = useState<number>(handedOver.fromEmpty ?? 0);
  const [refreshing, setRefreshing] = useState(false);
  const { load, reload } = useGamification();
  useHeader({ title: language.badges, titleSize: designHeight / 27.5 });

  // The flag is cleared after `reload` resolves. Whether loading worked is read from `load.state`,
  // not from here.
  const refresh = async () => {
    setRefreshing(true);
    await reload();
    setRefreshing(false);
  };
  // Either source may lack the user or the badges, hence the `?.` further down.
  const { user, badges } = load.state === 'ready' ? load.value : handedOver;
  const tabs = [
    { index: 0, name: language.myBadges, ids: user?.badges, empty: language.noMyBadgeText },
    {
      index: 1,
      name: language.possibleBadges,
      ids: user?.potentialBadges,
      empty: language.noPossibleBadgeText,
    },
  ];
  // An index without a tab falls back to the first one.
  const { ids, empty } = tabs[active] ?? tabs[0]!;
  const hasFailed = load.state === 'failed';

  // The hooks stand above this first early return, so their order is the same in each state.
  if (load.state === 'loading')
    return (
      <Page color={backgroundColor}>
        <Loading />
      </Page>
    );
  // With handed-over badges at hand, a failure doesn't take the page; it shrinks to a small notice
  // above the list.
  if (hasFailed && !badges?.length)
    return (
      <Page color={backgroundColor}>
        <Failure reason={load.reason} retry={reload} />
      </Page>
    );
  // `key={active}` builds a new list for each tab, so the scroll position isn't carried over. The
  // place in the item keys keeps a repeated id unique: id 4 at places 0 and 3 gives `4/0` and
  // `4/3`.
  return (
    <Page color={backgroundColor}>
      <TopTabBar
        tabData={tabs}
        active={active}
        renderItem={({ name, index }) => (
          <TopTab name={name} isActive={index === active} onPress={() => setActive(index)} />
        )}
      />
      {hasFailed && <Failure small reason={load.reason} retry={reload} />}
      <FlatList
        key={active}
        data={badgesOf(badges, ids)}
        numColumns={3}
        keyExtractor={({ id }, place) => `${id}/${place}`}
        renderItem={({ item }) => <BadgeTile badge={item} isLocked={active === 1} />}
        ListEmptyComponent={
          <EmptyStateView
            couldntFindIcon={require('@assets/images/starIcon.png')}
            couldntFindText={empty}
          />
        }
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={() => void refresh()} />}
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

/**
 * Defined outside `Badges`, so it stays the same component from render to render and its children
 * keep their state.
 */
const Page = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={[styles.page, { backgroundColor: color }]}>{children}</View>
);

/**
 * `flexGrow` lets a short or empty list fill the height.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, paddingVertical: 20 },
});
