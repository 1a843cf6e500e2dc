/*
 * Lists a group's notifications, which the server sends in one piece. The first visit loads them
 * and hands them to the parent, which keeps them while other tabs are open. A later visit starts
 * from that kept list and asks for nothing.
 */
import dayjs from 'dayjs';
import { decodeXML } from 'entities';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { setBadgeForNotifications } from '@/core/session/notificationBadge';
import { comma } from '@/core/text';
import { actuatedNormalize, GreyText, smallText, Text, textEnd, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { usePages } from '@/core/ui/usePages';
import type { GroupNotification, SocialgroupDetail } from '@/net/records';
import { getSocialgroupNotifications } from '@/net/socialgroups';

interface Props {
  socialgroupDetail: SocialgroupDetail;
  /** What was loaded on the first visit. */
  notifications: readonly GroupNotification[];
  setNotifications: (list: readonly GroupNotification[]) => void;
}

/** What has happened in the group, in the server's words. */
export function SocialgroupNotificationsTab(props: Props) {
  const { socialgroupDetail, notifications, setNotifications } = props;
  const { noNotification } = useLanguage();
  // An empty list counts as not kept, so a group without notifications is asked about again on
  // each visit.
  const hasKept = notifications.length > 0;
  const load = async (skip: number) => {
    // All of them came at once.
    if (skip > 0) return [];
    const { data: list } = await getSocialgroupNotifications(socialgroupDetail.Id);
    // Only a load that began with nothing kept stores its list and sets the badge.
    if (!hasKept) {
      setNotifications(list);
      setBadgeForNotifications(list);
    }
    return list;
  };
  // The kept list goes in as the starting content, so the rows stand there from the first drawing.
  const pages = usePages(load, { stored: hasKept ? notifications : undefined });
  const { refresh } = pages;
  useEffect(() => {
    if (!hasKept) void refresh();
    // Only the first visit asks.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return (
    <PagedList
      pages={pages}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Row notification={item} />}
      empty={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/bellIcon.png')}
          couldntFindText={noNotification}
        />
      }
    />
  );
}

/**
 * The text is decoded but not read as markup: "A &amp; <b>B</b>" appears as "A & <b>B</b>".
 */
function Row({ notification }: { notification: GroupNotification }) {
  const { primaryTextColor: color, questionSeperator: borderBottomColor } = useThemeColors();
  const { NotificationText, NewsDate } = notification;
  // dayjs takes undefined for the present moment, so a missing NewsDate must not reach it bare, or
  // the row would claim to be from just now. The check of isValid below leaves the place blank for
  // a date that can't be read.
  const date = dayjs(NewsDate ?? '');
  return (
    <View style={[styles.row, { borderBottomColor }]}>
      <GreyText style={styles.text}>{decodeXML(NotificationText)}</GreyText>
      <Text style={[styles.date, { color }]}>
        {date.isValid() && date.format(`DD MMM${comma}HH:mm`)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
    marginHorizontal: '5%',
    paddingVertical: actuatedNormalize(16),
  },
  text: { flex: 3, fontSize: actuatedNormalize(15) },
  date: { flex: 1, fontSize: smallText(13), textAlign: textEnd },
});
