import { StyleSheet } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { tabs } from './tabs';
import type { OtherMenu } from './useOtherMenu';

interface Props {
  active: number;
  onSelect: (tab: number) => void;
  other: OtherMenu;
}

export function ActivityTabs({ active, onSelect, other }: Props) {
  const language = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const tabData = [
    { index: tabs.content, name: language.content },
    { index: tabs.about, name: language.about },
    ...(other.isOffered ? [{ index: tabs.other, name: language.other }] : []),
  ];
  const { selected } = other;
  return (
    <TopTabBar
      tabData={tabData}
      selectedOtherSubMenu={selected && { title: language[selected.title] }}
      clearSelectedOtherSubMenu={other.close}
      renderItem={({ index, name }) => {
        const isActive = index === active;
        return (
          <Touchable
            accessibilityRole="tab"
            accessibilityState={{ selected: isActive }}
            onPress={() => onSelect(index)}
            style={[
              styles.tab,
              isActive ? { borderBottomColor: primaryTextColor } : styles.inactive,
            ]}
          >
            <Text style={[styles.name, { color: primaryTextColor }]}>{turkishToUpper(name)}</Text>
          </Touchable>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  tab: {
    borderBottomColor: 'transparent',
    borderBottomWidth: 2,
    paddingVertical: actuatedNormalize(12),
  },
  inactive: { opacity: 0.49 },
  name: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
