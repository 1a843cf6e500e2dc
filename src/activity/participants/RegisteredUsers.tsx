/*
 * Lists who takes part in an activity, page by page, with the number of loaded people on top and
 * the user's own name in another colour. Mounting calls refresh; usePages then asks its callback
 * for entries from a given skip, and PagedList draws what has been gathered. A pull goes through a
 * wrapper that lowers the page size before it refreshes. The row style and layoutOf share one
 * fixed height and have to change together.
 */
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { replaceWith, useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { useAppSelector } from '@/core/store';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  Text,
  useThemeColors,
} from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { useHeader } from '@/core/ui/headers';
import { PagedList } from '@/core/ui/PagedList';
import { usePages } from '@/core/ui/usePages';
import { UserRow } from '@/core/ui/UserRow';
import { getRegisteredUsers } from '@/net/participants';
import type { AuthorRecord } from '@/net/records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The activity's. */
    RegisteredUsers: { id: number };
  }
}

/** Who takes part in an activity. */
export default function RegisteredUsers() {
  const { id } = useParams('RegisteredUsers');
  const { registeredUsers, totalUserNumber, couldntFindRegisteredUsers } = useLanguage();
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  const ownId = useAppSelector(({ userInfo }) => userInfo.user?.id);
  useHeader({ title: registeredUsers });

  // A ref, because the size is read when a page is asked for and a change needs no render. Once
  // lowered to 10 it stays there, also for the pages that follow.
  const pageSize = useRef(50);
  const pages = usePages(async (skip) => {
    const { entries, received } = await getRegisteredUsers(id, skip, pageSize.current);
    return { items: entries, received };
  });
  // The default serves the count line only. Whether anything has loaded is told by pages.items
  // itself, so a retry after a failed first load keeps the size of 50.
  const { items = [], refresh } = pages;
  useEffect(() => void refresh(), [refresh]);
  const pull = () => {
    // Whoever pulls the list down wants to see the newest soon.
    if (pages.items) pageSize.current = 10;
    return refresh();
  };

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {/* Its place is kept: a list that shrinks takes its own end for reached. */}
      <Text style={[styles.count, { color }]}>
        {items.length > 0 ? replaceWith(totalUserNumber, items.length) : ' '}
      </Text>
      <PagedList
        pages={{ ...pages, refresh: pull }}
        renderItem={({ item }) => <Participant user={item} isOwn={item.id === ownId} />}
        keyExtractor={(user) => String(user.id)}
        getItemLayout={layoutOf}
        windowSize={7}
        empty={
          <EmptyStateView
            couldntFindIcon={require('@assets/images/sharedIcon.png')}
            couldntFindHeader={couldntFindRegisteredUsers}
          />
        }
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/**
 * memo skips a row whose props are unchanged. Passing isOwn rather than the user's id means that a
 * change of that id redraws only the rows it concerns.
 */
const Participant = memo(function Participant(props: { user: AuthorRecord; isOwn: boolean }) {
  return (
    <View style={styles.row}>
      <UserRow user={props.user} nameColor={props.isOwn ? Colors.successfulBgColor : undefined} />
    </View>
  );
});

/** Thousands may take part: rows of one height needn't be measured. Two lines of a name fit. */
const rowHeight = Math.ceil(designWidth / 10) + 12;
/**
 * Offsets start at 0 and leave no gaps, so this holds only while the list has no top padding or
 * header and rows have no margins. With a designWidth of 360 a row is 36 + 12 = 48 high, and row
 * 10 begins at 480.
 */
const layoutOf = (_: unknown, index: number) => ({
  length: rowHeight,
  offset: rowHeight * index,
  index,
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  count: {
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(16),
    padding: actuatedNormalize(12),
    textAlign: 'center',
  },
  list: { paddingBottom: 24, paddingHorizontal: designWidth / 18 },
  row: { height: rowHeight, justifyContent: 'center', overflow: 'hidden' },
});
