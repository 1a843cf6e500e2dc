/*
 * Draws the tab bar of a group and reports presses; which tab is active is up to the parent. The
 * list of names at the top sets the order, the type GroupTab and the texts, so a new tab starts
 * there.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, useThemeColors } from '@/core/ui';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';

/**
 * "as const" keeps the names as literal types. Without it GroupTab would be any string, and
 * language[name] would lose its check.
 */
const tabs = (['wall', 'members', 'resources', 'about', 'notifications'] as const).map(
  (name, index) => ({ name, index }),
);
export type GroupTab = (typeof tabs)[number]['name'];

/**
 * onChange is called for the active tab too, as presses aren't filtered.
 */
interface Props {
  active: GroupTab;
  onChange: (tab: GroupTab) => void;
  hasNotifications: boolean;
}

export function GroupTabs({ active, onChange, hasNotifications }: Props) {
  const language = useLanguage();
  const { backgroundColor } = useThemeColors();
  // The bar wants a position and not a name: 'resources' becomes 2. The dot is drawn beside the
  // tab, so it doesn't depend on which one is active.
  return (
    <TopTabBar
      tabData={tabs}
      innerContainerStyle={[styles.bar, { backgroundColor }]}
      active={tabs.findIndex(({ name }) => name === active)}
      renderItem={({ name }) => (
        <View>
          <TopTab name={language[name]} isActive={name === active} onPress={() => onChange(name)} />
          {name === 'notifications' && hasNotifications && <View style={styles.dot} />}
        </View>
      )}
    />
  );
}

/**
 * The dot is placed by end and not by right, so it changes sides in languages written from right
 * to left. The -8 moves it by its own width past the edge of the tab, clear of the name.
 */
const styles = StyleSheet.create({
  // Its shade would reach over the cover.
  bar: { overflow: 'hidden' },
  dot: {
    backgroundColor: Colors.notificationPointColor,
    borderRadius: 4,
    end: -8,
    height: 8,
    position: 'absolute',
    top: 8,
    width: 8,
  },
});
