/*
 * Shows recommendations in two tabs, with a search field and a button that turns the date order
 * round. The tab, the direction and the searched keyword together form the question that usePages
 * hands to loadRecommendations with an offset and a limit. A change of tab or direction reloads
 * through an effect, while a search calls refresh on the pages itself. The cards receive the same
 * reload, so that they can have the list fetched again after a change.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recommendsTypes, type RecommendsTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, StyleVariables, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { IconButton } from '@/core/ui/IconButton';
import { useHeader } from '@/core/ui/headers';
import { PagedList } from '@/core/ui/PagedList';
import { SearchField } from '@/core/ui/SearchField';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { usePages } from '@/core/ui/usePages';
import { useSearch } from '@/core/ui/useSearch';
import { gaSendView } from '@/net/usageLogs';
import type { RecommendationRecord } from '@/net/records';
import { loadRecommendations, type Question } from './loadRecommendations';
import { RecommendationCardComponent } from './RecommendationCardComponent';

const tabs = [recommendsTypes.recommendsToMe, recommendsTypes.myRecommends].map((id, index) => ({
  id,
  index,
}));
/**
 * Identifies a record both to usePages and to the rendered list, so the two agree on which entries
 * are the same. The list turns it into a string because React keys are strings.
 */
const keyOf = ({ RecommendationID }: RecommendationRecord) => RecommendationID;

/** What colleagues recommended to the user, and what the user recommended. */
export default function Recommendations() {
  const texts = useLanguage();
  const { backgroundColor } = useThemeColors();
  const [tab, setTab] = useState<RecommendsTypes>(recommendsTypes.recommendsToMe);
  const [sortDirection, setDirection] = useState<Question['sortDirection']>('desc');
  // The callback names pages before that constant is assigned. This works because it runs only
  // later, when a search happens; calling it during this render would throw a ReferenceError.
  const search = useSearch({ search: () => void pages.refresh() });
  const pages = usePages((skip, take, asked) => loadRecommendations(asked, skip, take), {
    keyOf,
    list: tab,
    // Reads the tab, the direction and the keyword at the moment of the call, so the loader gets
    // them as one value instead of closing over each.
    question: (): Question => ({ tab, sortDirection, search: search.keyword() }),
  });
  const { reload } = pages;
  useHeader({ title: texts.recommends, titleSize: StyleVariables.largeHeaderText });
  // The empty dependency list makes this run once per mount, not at each return to the screen,
  // unlike the reload below.
  useEffect(() => gaSendView('RecommendationScreen'), []);
  const isFocused = useIsFocused();
  // Reloads whenever the screen gains focus, and again when the tab or the direction changes while
  // it is focused. The body doesn't read tab or sortDirection, but they must stay in the
  // dependencies, or switching them would leave the old list standing.
  useEffect(() => {
    if (isFocused) void reload();
  }, [isFocused, reload, tab, sortDirection]);

  // The list is keyed by tab, so React mounts a new one on a switch and nothing of its inner
  // state, such as the scroll position, carries over to the other tab.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <TopTabBar
        tabData={tabs}
        active={tabs.findIndex(({ id }) => id === tab)}
        renderItem={({ id }) => (
          <TopTab name={texts[id]} isActive={id === tab} onPress={() => setTab(id)} />
        )}
      />
      <View style={styles.tools}>
        <SearchField search={search} placeholder={texts.searchRecommends} style={styles.field} />
        <OrderButton
          isOldestFirst={sortDirection === 'asc'}
          onPress={() => setDirection(sortDirection === 'asc' ? 'desc' : 'asc')}
        />
      </View>
      <PagedList
        key={tab}
        pages={pages}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(item) => String(keyOf(item))}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <RecommendationCardComponent
            item={item}
            index={index}
            activeTab={tab}
            refreshFunc={reload}
          />
        )}
        empty={<Nothing tab={tab} isSearched={search.text.length > 1} />}
      />
    </View>
  );
}

/**
 * Pressed means oldest first, the opposite of the initial order. The icon and the background then
 * swap their two colours, while the border keeps the active colour in both states.
 */
function OrderButton({ isOldestFirst, onPress }: { isOldestFirst: boolean; onPress: () => void }) {
  const { sort } = useLanguage();
  const { activeTabColor, backgroundColor } = useThemeColors();
  return (
    <IconButton
      label={sort}
      icon={require('@assets/images/calendarIcon.png')}
      size={height / 2}
      color={isOldestFirst ? backgroundColor : activeTabColor}
      aria-pressed={isOldestFirst}
      onPress={onPress}
      style={[
        styles.order,
        { backgroundColor: isOldestFirst ? activeTabColor : backgroundColor },
        { borderColor: activeTabColor },
      ]}
    />
  );
}

/**
 * The caller sets isSearched from two typed characters on. With one character the tab's own
 * message is still shown, not the one about a search without results.
 */
function Nothing({ tab, isSearched }: { tab: RecommendsTypes; isSearched: boolean }) {
  const { notFindRecommend, dontRecommendedYet, dontMadeRecommedYet } = useLanguage();
  if (isSearched)
    return (
      <EmptyStateView
        couldntFindIcon={require('@assets/images/searchIcon.png')}
        couldntFindText={notFindRecommend}
      />
    );
  const isMine = tab === recommendsTypes.myRecommends;
  return (
    <EmptyStateView
      couldntFindIcon={require('@assets/images/sharedIcon.png')}
      couldntFindHeader={isMine ? dontMadeRecommedYet : dontRecommendedYet}
    />
  );
}

const side = actuatedNormalize(26);
/**
 * Gives the order button both its height and its width, which keeps it square; its icon takes half
 * of this.
 */
const height = actuatedNormalize(40);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  tools: { flexDirection: 'row', gap: 10, marginBottom: 20, marginHorizontal: side, marginTop: 20 },
  field: { flex: 1 },
  order: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    height,
    justifyContent: 'center',
    width: height,
  },
  list: { gap: 20, paddingBottom: 50, paddingHorizontal: side },
});
