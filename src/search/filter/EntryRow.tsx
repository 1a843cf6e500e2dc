/*
 * Draws the two kinds of row in a filter list, both from the same props so that the list can swap
 * one for the other. The plain row is one checkbox over its full width. The category row splits
 * into a mark, which toggles, and a title, which enters the category. Neither keeps state: the
 * tick follows isChosen.
 */
import { StyleSheet, View } from 'react-native';
import { Colors, sized, GreyText, Text, Touchable, useThemeColors } from '@/core/ui';
import { CheckBox } from '@/core/ui/CheckBox';
import type { FilterEntry } from '@/net/records';
import { ForwardArrow } from './ForwardArrow';

interface Props {
  entry: FilterEntry;
  isChosen: boolean;
  /**
   * Only the plain row reads this; a category's title is blocked by isSubCategoryExist instead.
   */
  disabled: boolean;
  onToggle: () => void;
  /**
   * Used by the category row alone, since a plain row has nothing below it.
   */
  onEnter: () => void;
}

export function EntryRow({ entry: { title, count }, isChosen, disabled, onToggle }: Props) {
  const { primaryTextColor, questionSeperator: borderColor } = useThemeColors();
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      disabled={disabled}
      onPress={onToggle}
      style={[styles.row, styles.whole, { borderColor }]}
    >
      <CheckBox isTicked={isChosen} />
      <Text
        numberOfLines={1}
        style={[styles.title, { color: disabled ? Colors.primaryGray : primaryTextColor }]}
      >
        {title}
      </Text>
      <GreyText style={styles.count}>{count}</GreyText>
    </Touchable>
  );
}

/** A category is chosen by its mark; its title leads to what is below it. */
export function CategoryRow({ entry, isChosen, onToggle, onEnter }: Props) {
  // Without subcategories the title can't be pressed and the arrow is left out, but its box keeps
  // its width so that the counts stay in one column.
  const { title, count, isSubCategoryExist } = entry;
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  // The mark contains no text, so it needs the title as its label for screen readers. Wrapping
  // count in Boolean matters too: a bare 0 would be rendered as a value outside a Text, which
  // React Native rejects.
  return (
    <View style={[styles.row, { borderColor }]}>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={title}
        aria-checked={isChosen}
        onPress={onToggle}
        style={styles.mark}
      >
        <CheckBox isTicked={isChosen} />
      </Touchable>
      <Touchable disabled={!isSubCategoryExist} onPress={onEnter} style={styles.way}>
        <Text numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </Text>
        {Boolean(count) && <GreyText style={styles.count}>{count}</GreyText>}
        <View style={styles.arrow}>{isSubCategoryExist && <ForwardArrow />}</View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', borderBottomWidth: 1, flexDirection: 'row', minHeight: 52 },
  whole: { gap: 14 },
  mark: { alignSelf: 'stretch', justifyContent: 'center', paddingEnd: 14 },
  way: { alignItems: 'center', alignSelf: 'stretch', flex: 1, flexDirection: 'row', gap: 10 },
  title: { flex: 1, fontSize: sized(16) },
  count: { fontSize: sized(14) },
  arrow: { width: sized(14) },
});
