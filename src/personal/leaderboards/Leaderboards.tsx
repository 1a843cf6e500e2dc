/*
 * Loads the leaderboards and shows them as pages side by side, with dots below when there is more
 * than one. `Loaded` passes the value on once it is there, and an empty list leads to a notice
 * instead of pages. Swiping and the dots share one page number, kept by `useSwipedPages`.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { designHeight, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { useLoad } from '@/core/ui/useLoad';
import { useSwipedPages } from '@/core/ui/useSwipedPages';
import { gaSendView } from '@/net/usageLogs';
import type { Leaderboard } from '@/net/records';
import { BoardDots } from './BoardDots';
import { BoardPage } from './BoardPage';
import { loadBoards } from './boards';

/** Where people stand among their colleagues: a page for each objective. */
export default function Leaderboards() {
  const { leaderboards } = useLanguage();
  const { backgroundColor } = useThemeColors();
  useHeader({ title: leaderboards, titleSize: designHeight / 27.5, leaders: true });
  // The empty list of dependencies reports the view once for each mount, not at each render.
  useEffect(() => gaSendView('TopTen'), []);
  const boards = useLoad(loadBoards);
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <Loaded from={boards}>
        {(value) => (value.length ? <Pages boards={value} /> : <NoBoards />)}
      </Loaded>
    </View>
  );
}

/**
 * A component of its own, so that its hook starts only when the boards are there and their number
 * is known. The `ScrollView` mounts all pages at once; it is the list within each page that limits
 * the drawn rows.
 */
function Pages({ boards }: { boards: readonly Leaderboard[] }) {
  const { list, page, showPage, onScroll } = useSwipedPages(boards.length);
  return (
    <>
      <ScrollView
        ref={list}
        horizontal
        contentContainerStyle={styles.pages}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {boards.map((board) => (
          <BoardPage key={board.id} board={board} />
        ))}
      </ScrollView>
      {boards.length > 1 && <BoardDots boards={boards} page={page} showPage={showPage} />}
    </>
  );
}

function NoBoards() {
  const { noLeaderboard } = useLanguage();
  return (
    <EmptyStateView
      couldntFindIcon={require('@assets/images/bookIcon.png')}
      couldntFindText={noLeaderboard}
    />
  );
}

/**
 * The full height on `pages` gives the pages' own 100% something to refer to.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  pages: { height: '100%' },
});
