import { useState, type ReactElement } from 'react';
import { FlatList, StyleSheet, type RefreshControlProps } from 'react-native';
import { seenReporter, SuggestionCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import { fontFamily, StyleVariables, Text, useThemeColors } from '@/core/ui';
import type { ObjectListItem } from '@/net/records';
import { ActivitySliderComponent } from '../ActivitySliderComponent';
import { sectionsStyle } from './sectionsStyle';

interface Props {
  items: readonly ObjectListItem[];
  pull: ReactElement<RefreshControlProps>;
}

const halfSeen = { itemVisiblePercentThreshold: 50 };

export function Suggestions({ items, pull }: Props) {
  const [reportSeen] = useState(seenReporter);
  return (
    <FlatList
      data={items}
      keyExtractor={({ objectType, id, referenceID }) => `${objectType}/${id ?? referenceID}`}
      renderItem={({ item }) => <SuggestionCard item={item} />}
      onViewableItemsChanged={reportSeen}
      viewabilityConfig={halfSeen}
      refreshControl={pull}
      contentContainerStyle={styles.list}
      ListHeaderComponent={Header}
    />
  );
}

function Header() {
  const { suggestion } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <>
      <ActivitySliderComponent />
      <Text accessibilityRole="header" style={[styles.title, { color: primaryTextColor }]}>
        {suggestion}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  list: { ...sectionsStyle, gap: 0 },
  title: {
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.listHeaderText,
    marginBottom: 8,
    marginHorizontal: '5%',
    marginTop: 25,
  },
});
