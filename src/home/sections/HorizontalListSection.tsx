/*
 * Puts a header above a strip and translates between the strip's positions and the items, which
 * differ when cards stand in pairs. The strip asks for a position when it is to be drawn and tells
 * when another one has come into view. Right-to-left layouts get the pager with buttons and the
 * others the swiped strip, both with the same props. The first card is told separately, since no
 * swipe leads to it.
 */
import { useEffect, useRef, type ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import {
  actuatedNormalize,
  fontFamily,
  isRTL,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { CardStrip } from './CardStrip';
import { RtlCardPager } from './RtlCardPager';
import { edge, gap, type StripProps } from './strip';

interface Props<T> {
  title: string;
  items: readonly T[];
  /**
   * The index counts items and not positions: in pairs, position 2 draws the indexes 4 and 5.
   */
  renderCard: (item: T, index: number) => ReactElement;
  height: number;
  /** Small cards stand two to a position. */
  hasPairs?: boolean;
  /**
   * Puts the link icon before the title.
   */
  hasLinks?: boolean;
  /** Where the rest of the list is. */
  more?: { text: string; open: () => void };
  /** Tells which card the user has come to. */
  getFocusedItem?: (item: T, position: number) => void;
}

/** The first card is seen without a swipe; that is told once, when the list has been loaded anew. */
function useFirstFocus<T>(items: readonly T[], tell: Props<T>['getFocusedItem']): void {
  // The ref keeps the items of the first drawing and never moves on to later ones. When another
  // array arrives, the card that is told is therefore the first of the earlier array. A list that
  // was empty at first tells nothing.
  const first = useRef({ items, isTold: false });
  useEffect(() => {
    const { items: before, isTold } = first.current;
    if (isTold || before === items || before[0] === undefined) return;
    // The mark is set in the ref, so it causes no drawing, and a changed `tell` that runs the
    // effect again finds it set.
    first.current.isTold = true;
    tell?.(before[0], 0);
  }, [items, tell]);
}

/** A titled row of cards. */
export function HorizontalListSection<T>({
  items,
  renderCard,
  hasPairs = false,
  getFocusedItem,
  height,
  ...header
}: Props<T>) {
  // This has to stay above the return for an empty list, because hooks must run on every drawing.
  useFirstFocus(items, getFocusedItem);
  if (items.length === 0) return null;
  const renderPosition = (position: number) => {
    if (!hasPairs) return renderCard(items[position]!, position);
    // With five items in pairs, position 1 draws items 2 and 3, and position 2 draws item 4 alone.
    const first = position * 2;
    const second = items[first + 1];
    return (
      <View style={styles.pair}>
        {renderCard(items[first]!, first)}
        {second !== undefined && renderCard(second, first + 1)}
      </View>
    );
  };
  const strip: StripProps = {
    count: hasPairs ? Math.ceil(items.length / 2) : items.length,
    renderPosition,
    height,
    // Of a pair only the first card is told, along with the position in the strip: position 2
    // gives item 4 and the number 2.
    onFocus: (position) => getFocusedItem?.(items[hasPairs ? position * 2 : position]!, position),
  };
  return (
    <View style={styles.section}>
      <Header {...header} />
      {isRTL ? <RtlCardPager {...strip} /> : <CardStrip {...strip} />}
    </View>
  );
}

/**
 * The header never touches the items, so their type doesn't matter and `never` will do.
 */
function Header({ title, hasLinks, more }: Pick<Props<never>, 'title' | 'hasLinks' | 'more'>) {
  const { primaryTextColor } = useThemeColors();
  const color = { color: primaryTextColor };
  return (
    <View style={styles.header}>
      {hasLinks && (
        <Image
          source={require('@assets/images/linkIcon64x64.png')}
          tintColor={primaryTextColor}
          style={styles.linkIcon}
        />
      )}
      <Text accessibilityRole="header" numberOfLines={2} style={[styles.title, color]}>
        {title}
      </Text>
      {more && (
        <Touchable
          accessibilityLabel={`${more.text}: ${title}`}
          hitSlop={12}
          onPress={more.open}
          style={styles.more}
        >
          <Text style={[styles.moreText, color]}>{more.text}</Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The header has the same `edge` as the strips, so the title starts in line with the first card.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  header: { alignItems: 'center', flexDirection: 'row', gap: 8, paddingHorizontal: edge },
  // A long word breaks; it must not push the link to the rest off the screen.
  title: {
    flex: 1,
    minWidth: 0,
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.listHeaderText,
  },
  linkIcon: { height: actuatedNormalize(15), width: actuatedNormalize(15) },
  more: { maxWidth: '45%', opacity: 0.62 },
  moreText: { fontSize: StyleVariables.seeAllText, textAlign: 'auto' },
  pair: { flexDirection: 'row', gap },
});
