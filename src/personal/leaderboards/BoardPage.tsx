/*
 * Lays out one leaderboard as a page: title, podium and the list of rows. The podium stands
 * outside the list, so it stays in place while the rows scroll, and the first three appear in
 * both. Whether cards can be opened is read once here and handed down to the podium and to each
 * row.
 */
import { FlatList, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { tooltipPlacementTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { areUserCardsOpen } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { Tooltip } from '@/core/ui/Tooltip';
import type { Leaderboard } from '@/net/records';
import { LeaderRow, rowHeight } from './LeaderRow';
import { Podium } from './Podium';

/** Thousands may stand on a board: rows are drawn when they come near the screen. */
export function BoardPage({ board: { title, description, userList } }: { board: Leaderboard }) {
  // Each page is exactly as wide as the window, so that the paging list around it comes to rest on
  // whole pages. The hook follows a rotation or a resized window.
  const { width } = useWindowDimensions();
  const opensCards = useSwitch(areUserCardsOpen);
  // Fewer than three people get no podium, only the list. `getItemLayout` lets the list find a row
  // without measuring it: with a `rowHeight` of 54, row 10 begins at 540. That holds only while
  // all rows have this height and nothing precedes them in the list.
  return (
    <View style={[styles.page, { width }]}>
      <Title title={title} description={description} />
      {userList.length >= 3 && <Podium rows={userList} opensCards={opensCards} />}
      <FlatList
        data={userList}
        // Some share a rank.
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <LeaderRow row={item} opensCards={opensCards} />}
        getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
        initialNumToRender={12}
        maxToRenderPerBatch={5}
        windowSize={5}
        style={styles.list}
      />
    </View>
  );
}

/**
 * The info icon appears only with a description; `Boolean` keeps an empty string from being
 * rendered outside a text element.
 */
function Title({ title, description }: Pick<Leaderboard, 'title' | 'description'>) {
  const { detail } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={styles.title}>
      <Text accessibilityRole="header" numberOfLines={2} style={[styles.titleText, { color }]}>
        {title}
      </Text>
      {Boolean(description) && (
        <Tooltip
          accessibilityLabel={detail}
          placement={tooltipPlacementTypes.leftTop}
          content={<Text style={[styles.description, { color }]}>{description}</Text>}
        >
          <Image
            source={require('@assets/images/infoIcon.png')}
            tintColor={color}
            style={styles.info}
          />
        </Tooltip>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // A list without an end would draw all of its rows.
  page: { height: '100%' },
  list: { flex: 1 },
  title: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 10,
    // The description lies over the podium.
    zIndex: 1,
  },
  titleText: { flexShrink: 1, fontSize: actuatedNormalize(23), textAlign: 'center' },
  description: { fontFamily: fontFamily.bold },
  info: { height: 18, width: 18 },
});
