/*
 * Lays out the categories as wrapping chips, cut to two rows until the user asks for the rest. A
 * first pass draws all the chips unseen so that each reports its width; packRows then decides
 * which places fit and in which order. The second pass draws those places, with a button that
 * opens or closes the list if some would be hidden.
 */
import { useMemo, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import type { FilterEntry } from '@/net/records';
import { CategoryChip } from './CategoryChip';
import { packRows } from './packing';

interface Props {
  /** Undefined until they are known. */
  categories?: FilterEntry[];
  onPress: (category: FilterEntry) => void;
}

/** The categories in two rows, and all of them on demand. */
export function CategoryChips({ categories, onPress }: Props) {
  const { activeTabColor } = useThemeColors();
  // An empty list takes no space at all, while an undefined one keeps the height of two rows for
  // the spinner.
  if (categories?.length === 0) return null;
  return (
    <View style={styles.area}>
      {categories ? (
        <Chips key={JSON.stringify(categories)} categories={categories} onPress={onPress} />
      ) : (
        <ActivityIndicator size={24} color={activeTabColor} style={styles.wait} />
      )}
    </View>
  );
}

const widthOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.width;

/**
 * The key made from the categories mounts this anew for a different list, so widths measured for
 * one list are not used for another.
 */
function Chips({ categories, onPress }: Required<Props>) {
  const { seeLess } = useLanguage();
  const [room, setRoom] = useState(0);
  const [widths, setWidths] = useState<number[]>();
  const [isOpen, setIsOpen] = useState(false);
  const measured = useRef(new Map<number, number>());
  // The map is keyed by place, so a chip that reports twice counts once, and nothing is packed
  // before all have reported. Each width includes a gap and the room gets one extra: in a room of
  // 200, chips of 100 and 92 take 108 + 100 = 208, which just fits 200 + 8.
  const measure = (place: number, width: number) => {
    measured.current.set(place, width + gap);
    if (measured.current.size === categories.length)
      setWidths(categories.map((_, at) => measured.current.get(at) ?? 0));
  };
  const packed = useMemo(
    () => (widths && room ? packRows(widths, room + gap, buttonRoom) : undefined),
    [widths, room],
  );
  const shown = packed && (isOpen ? packed.whole : packed.firstTwoRows);
  // Of 12 categories with 7 in the first two rows, 5 are hidden and the button says +5. The number
  // doesn't depend on isOpen, so the button remains to close the list.
  const hidden = categories.length - (packed?.firstTwoRows.length ?? 0);
  return (
    <View
      onLayout={(event) => setRoom(widthOf(event))}
      // The chips are drawn unseen until it is known how they fit.
      style={[styles.chips, !shown && styles.unseen]}
    >
      {(shown ?? categories.map((_, place) => place)).map((place) => (
        <CategoryChip
          key={place}
          title={categories[place]!.title}
          onPress={() => onPress(categories[place]!)}
          onLayout={shown ? undefined : (event) => measure(place, widthOf(event))}
        />
      ))}
      {shown && hidden > 0 && (
        <CategoryChip
          title={isOpen ? seeLess : `+${hidden}`}
          look={isOpen ? 'filled' : 'bold'}
          onPress={() => setIsOpen(!isOpen)}
        />
      )}
    </View>
  );
}

const gap = 8;
const rowGap = 12;
const buttonRoom = actuatedNormalize(45) + gap;
/**
 * The 34 has to agree with the height of CategoryChip, or the page would jump once the chips
 * replace the spinner.
 */
const twoRows = 2 * actuatedNormalize(34) + rowGap;

const styles = StyleSheet.create({
  area: { minHeight: twoRows },
  wait: { height: twoRows },
  chips: { columnGap: gap, flexDirection: 'row', flexWrap: 'wrap', rowGap },
  unseen: { height: twoRows, opacity: 0, overflow: 'hidden', pointerEvents: 'none' },
});
