/*
 * Shows cards in a row that is moved by an animated offset instead of scrolling. The user's moves,
 * by button or by key focus, go through `turn`, which widens the range of drawn cards, sets the
 * position and reports it. A new `position` from outside only sets the state and isn't reported.
 * An effect then moves the row, but no further than `last`, so the position can be greater than
 * the place where the row stands.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import { onKeyFocus } from '@/platform/strips';
import { edge, gap, useFurthest, useStrip, type StripProps } from './strip';

/** The strip of right-to-left layouts: buttons move it by one position. */
export function RtlCardPager({
  count,
  renderPosition,
  height,
  position: wanted = 0,
  onFocus,
}: StripProps) {
  const { back, forward } = useLanguage();
  // `inView` counts a card that is seen in part, so one less is taken as whole. With six cards and
  // an `inView` of 3, `last` is 4, where cards 4 and 5 are both seen.
  const { positionWidth, step, inView } = useStrip();
  // In a wide window the last ones never come to the start.
  const last = Math.max(0, count - Math.max(1, inView - 1));
  const [position, setPosition] = useState(wanted);
  const [furthest, comeNear] = useFurthest(0);
  // Remembers the last position asked for from outside. Only a change of it overrides the state;
  // otherwise each drawing would undo the user's own turns.
  const [followed, setFollowed] = useState(wanted);
  if (wanted !== followed) {
    setFollowed(wanted);
    setPosition(wanted);
  }
  // The row starts at the wanted position, so opening it shows no movement.
  const offset = useRef(new Animated.Value(wanted * step)).current;

  // The offset is positive because the row begins at the right and its later cards lie to the
  // left. Stopping the earlier animation lets the next one begin from wherever the row is.
  useEffect(() => {
    const move = Animated.timing(offset, {
      toValue: Math.min(position, last) * step,
      duration: 400,
      useNativeDriver: Platform.OS !== 'web',
    });
    move.start();
    return () => move.stop();
  }, [position, last, step, offset]);

  // With six cards and a `last` of 4, forward from 3 goes to 5, the final card, since 4 and 5 look
  // the same. Back from 5 then goes to 3, as 4 would not move the row.
  const turn = (to: number) => {
    comeNear(to);
    setPosition(to);
    onFocus?.(to);
  };

  // `position + 1` draws the cards around a position set from outside, which doesn't go through
  // `comeNear`. The check in the key focus keeps the current card from being reported again.
  return (
    <View style={[styles.frame, { height }]}>
      <Animated.View style={[styles.row, { transform: [{ translateX: offset }] }]}>
        {Array.from({ length: count }, (_, index) => (
          <View
            key={index}
            {...onKeyFocus(() => index !== position && turn(index))}
            style={{ width: positionWidth }}
          >
            {index <= Math.max(furthest + inView, position + 1) && renderPosition(index)}
          </View>
        ))}
      </Animated.View>
      {position > 0 && (
        <PagerButton
          label={back}
          onPress={() => turn(Math.min(position, last) - 1)}
          place={styles.previous}
        />
      )}
      {position < last && (
        <PagerButton
          isNext
          label={forward}
          onPress={() => turn(position + 1 < last ? position + 1 : count - 1)}
          place={styles.next}
        />
      )}
    </View>
  );
}

interface ButtonProps {
  label: string;
  onPress: () => void;
  place: object;
  isNext?: boolean;
}

/**
 * Both directions use the same picture and are told apart by `isDirected`.
 */
function PagerButton({ label, onPress, place, isNext = false }: ButtonProps) {
  return (
    <View style={[styles.side, place]}>
      <IconButton
        label={label}
        icon={require('@assets/images/backArrow.png')}
        size={25}
        color="white"
        isDirected={!isNext}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  );
}

const size = actuatedNormalize(50);

/**
 * With `box-none` the column beside a button lets touches through to the cards. `start` and `end`
 * follow the direction of the layout.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  row: { flexDirection: 'row', gap, paddingHorizontal: edge },
  // Above the cards' texts.
  side: {
    bottom: '46%',
    justifyContent: 'center',
    pointerEvents: 'box-none',
    position: 'absolute',
    top: 0,
  },
  previous: { start: 0 },
  next: { end: 0 },
  button: {
    alignItems: 'center',
    backgroundColor: '#000000B3',
    borderRadius: size / 2,
    height: size,
    justifyContent: 'center',
    width: size,
  },
});
