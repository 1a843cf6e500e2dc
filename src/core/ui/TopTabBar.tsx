import { Fragment, useEffect, useRef, useState, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { IconButton } from './IconButton';
import { LinearGradient } from '@/platform/gradient';
import { useLanguage } from '../language';
import { actuatedNormalize, designWidth, fontFamily, isRTL } from './sizes';
import { Text } from './Text';
import { useThemeColors } from '../theme';

interface Props<Tab> {
  tabData: readonly Tab[];
  /** The `index` of the open tab, which is brought into view. */
  active?: number;
  /** Draws one tab; give it the role "tab". */
  renderItem: (tab: Tab) => ReactElement;
  /** Covers the tabs with its title and a way back to them. */
  selectedOtherSubMenu?: { title?: string } | null;
  clearSelectedOtherSubMenu?: () => void;
  innerContainerStyle?: StyleProp<ViewStyle>;
  listContainerStyle?: StyleProp<ViewStyle>;
  componentFor?: string;
}

/** The row of tabs under a screen's header. */
export function TopTabBar<Tab extends { index: number }>(props: Props<Tab>) {
  const { tabData, renderItem, selectedOtherSubMenu, listContainerStyle } = props;
  const { tabBottomColor } = useThemeColors();
  const tabs = tabData.map((tab) => <Fragment key={tab.index}>{renderItem(tab)}</Fragment>);
  const spread = props.componentFor === 'ActivityScreen' && styles.spread;
  return (
    <View style={props.innerContainerStyle}>
      {isRTL ? (
        <View accessibilityRole="tablist" style={[styles.still, spread, listContainerStyle]}>
          {tabs}
        </View>
      ) : (
        <ScrollingTabs
          active={tabData.findIndex(({ index }) => index === props.active)}
          style={listContainerStyle}
        >
          {tabs}
        </ScrollingTabs>
      )}
      <View style={[styles.line, { backgroundColor: tabBottomColor }]} />
      {selectedOtherSubMenu && (
        <SubMenuBar title={selectedOtherSubMenu.title} onBack={props.clearSelectedOtherSubMenu} />
      )}
    </View>
  );
}

interface ScrollingProps {
  /** The place of the open tab; none when it is negative. */
  active: number;
  style: StyleProp<ViewStyle>;
  children: ReactElement[];
}

function ScrollingTabs({ active, style, children }: ScrollingProps) {
  const { backgroundColor, weakLinearColor } = useThemeColors();
  const row = useRef<ScrollView>(null);
  const starts = useRef<number[]>([]);
  const [isAtEnd, setAtEnd] = useState(false);
  const known = useRef({ passed: 0, width: 0, content: Infinity });
  const learn = (news: Partial<typeof known.current>) => {
    const { passed, width, content } = Object.assign(known.current, news);
    setAtEnd(passed + width >= content - 1);
  };
  useEffect(() => {
    const start = starts.current[active];
    // The tab before it stays in sight.
    if (start !== undefined) row.current?.scrollTo({ x: start - designWidth / 3, animated: true });
  }, [active]);
  return (
    <View>
      <ScrollView
        ref={row}
        horizontal
        scrollEventThrottle={64}
        onLayout={({ nativeEvent }) => learn({ width: nativeEvent.layout.width })}
        onContentSizeChange={(content) => learn({ content })}
        onScroll={({ nativeEvent }) => learn({ passed: nativeEvent.contentOffset.x })}
        accessibilityRole="tablist"
        showsHorizontalScrollIndicator={false}
        style={style}
        contentContainerStyle={styles.scrolling}
      >
        {children.map((tab, place) => (
          <View
            key={tab.key}
            onLayout={({ nativeEvent }) => void (starts.current[place] = nativeEvent.layout.x)}
          >
            {tab}
          </View>
        ))}
      </ScrollView>
      {!isAtEnd && (
        <LinearGradient
          colors={[weakLinearColor, backgroundColor]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.fade}
        />
      )}
    </View>
  );
}

function SubMenuBar({ title, onBack }: { title?: string; onBack?: () => void }) {
  const { back } = useLanguage();
  const { primaryTextColor, secondaryTextColor } = useThemeColors();
  return (
    <View style={[styles.subMenu, { backgroundColor: secondaryTextColor }]}>
      <IconButton
        label={back}
        icon={require('@assets/images/backArrow.png')}
        size={arrowSize}
        isDirected
        onPress={onBack}
        style={styles.side}
      />
      <Text numberOfLines={1} style={[styles.subMenuTitle, { color: primaryTextColor }]}>
        {title}
      </Text>
      <View style={styles.side} />
    </View>
  );
}

const edge = designWidth / 18;
const arrowSize = 17;

const styles = StyleSheet.create({
  scrolling: { gap: 26, paddingHorizontal: edge },
  // It doesn't scroll: what has no room goes below.
  still: {
    columnGap: actuatedNormalize(18),
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: edge,
    rowGap: 8,
  },
  spread: {
    alignSelf: 'center',
    columnGap: 0,
    justifyContent: 'space-between',
    paddingHorizontal: 0,
    width: '90%',
  },
  fade: { height: 40, pointerEvents: 'none', position: 'absolute', right: 0, top: -10, width: 62 },
  line: { height: 0.5, marginStart: edge },
  subMenu: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    borderTopColor: '#E5E5E5',
    borderTopWidth: 1,
    flexDirection: 'row',
    zIndex: 1,
  },
  side: {
    alignItems: 'flex-end',
    alignSelf: 'stretch',
    justifyContent: 'center',
    width: designWidth * 0.05 + arrowSize,
  },
  subMenuTitle: { flex: 1, fontFamily: fontFamily.semiBold, fontSize: 16, textAlign: 'center' },
});
