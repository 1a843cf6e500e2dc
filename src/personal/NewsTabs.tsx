import { useState, type ReactElement } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import type { useStoredList } from './useStoredList';

interface Tab<T> {
  name: string;
  has: (item: T) => boolean;
  /** Said when it has nothing. */
  emptyText: string;
}

interface Props<T> {
  list: ReturnType<typeof useStoredList<T>>;
  tabs: readonly Tab<T>[];
  icon: ImageSourcePropType;
  idOf: (item: T) => unknown;
  renderItem: (item: T) => ReactElement;
}

/** What the company tells the user, whole or in parts. */
export function NewsTabs<T>({ list, tabs, icon, idOf, renderItem }: Props<T>) {
  const { backgroundColor } = useThemeColors();
  const [active, setActive] = useState(0);
  const tab = tabs[active]!;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <TopTabBar
        tabData={tabs.map(({ name }, index) => ({ name, index }))}
        active={active}
        renderItem={({ name, index }) => (
          <TopTab name={name} isActive={index === active} onPress={() => setActive(index)} />
        )}
      />
      <PagedList
        key={active}
        pages={{ ...list, items: list.items?.filter(tab.has) }}
        keyExtractor={(item, index) => String(idOf(item) ?? index)}
        renderItem={({ item }) => renderItem(item)}
        empty={<EmptyStateView couldntFindIcon={icon} couldntFindText={tab.emptyText} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
