import { useLanguage } from '@/core/language';
import { TopTab } from '@/core/ui/TopTab';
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
  const tabData = [
    { index: tabs.content, name: language.content },
    { index: tabs.about, name: language.about },
    ...(other.isOffered ? [{ index: tabs.other, name: language.other }] : []),
  ];
  const { selected } = other;
  return (
    <TopTabBar
      tabData={tabData}
      active={active}
      selectedOtherSubMenu={selected && { title: language[selected.title] }}
      clearSelectedOtherSubMenu={other.close}
      renderItem={({ index, name }) => (
        <TopTab name={name} isActive={index === active} onPress={() => onSelect(index)} />
      )}
    />
  );
}
