/*
 * Draws the course states as a ring whose pieces can be tapped, with the selected state's count in
 * the middle. slicesOf supplies the pieces, which are turned into parts of a full turn, then into
 * points and an SVG path. The selection is the one piece of state: it raises its piece and picks
 * the count, and a second tap on the same piece clears it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  Text,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { useLanguage } from '@/core/language';
import type { CourseStats } from '@/net/records';
import { G, Path, Svg, SvgText, switchable } from '@/platform/svg';
import { slicesOf, type State } from './slices';
import { courseWord } from './statisticsFigures';

const outer = 0.3 * designWidth;
const inner = actuatedNormalize(45);
/**
 * A selected piece grows by 8 percent. The drawing is sized for that radius, so it is not cut off,
 * and its centre lies at (raised, raised).
 */
const raised = outer * 1.08;
const side = 2 * raised;

/**
 * Turns run clockwise from the top, as y grows downwards: 0 gives (raised, raised - radius) and
 * 0.25 gives (raised + radius, raised).
 */
const pointAt = (turn: number, radius: number): [number, number] => [
  raised + radius * Math.sin(2 * Math.PI * turn),
  raised - radius * Math.cos(2 * Math.PI * turn),
];

/** A piece of the ring, between two parts of a turn from the top. */
function pieceOfRing(from: number, to: number, radius: number): string {
  // SVG would take the shorter way round between two points; a piece of 0.6 of a turn needs the
  // flag to go the long way.
  const isLong = to - from > 0.5 ? 1 : 0;
  const [a, b, c, d] = [
    pointAt(from, radius),
    pointAt(to, radius),
    pointAt(to, inner),
    pointAt(from, inner),
  ];
  // Out along the outer arc clockwise, then back along the inner one the other way, hence the
  // sweep flags 1 and 0. A point written into the text becomes "x,y".
  return `M${a} A${radius} ${radius} 0 ${isLong} 1 ${b} L${c} A${inner} ${inner} 0 ${isLong} 0 ${d} Z`;
}

/** How many courses are in each state; a tap on one tells its number in the middle. */
export function CourseStatusPieChart({ data }: { data: CourseStats }) {
  const language = useLanguage();
  const theme = useThemeColors();
  const shown = Math.min(side, useWindow().column * 0.68);
  const [selected, setSelected] = useState<State>();
  const looks = {
    notStarted: [theme.coursesNewColor, language.notStartedYet],
    contenuing: [theme.coursesContinuingColor, language.continues2],
    completed: [theme.coursesFinishedColor, language.completed2],
  } as const;
  const slices = slicesOf(data);
  const whole = slices.reduce((sum, { value }) => sum + value, 0);
  // Each piece starts where those before it end: values 1, 1 and 2 give 0 to 0.25, 0.25 to 0.5 and
  // 0.5 to 1.
  const pieces = slices.map((slice, index) => {
    const before = slices.slice(0, index).reduce((sum, { value }) => sum + value, 0);
    return { ...slice, from: before / whole, to: (before + slice.value) / whole };
  });
  // value sets a piece's size, while count is the number told. With nothing selected, or a count
  // of 0, the middle stays empty.
  const count = slices.find(({ name }) => name === selected)?.count;
  return (
    <View style={styles.box}>
      <Svg width={shown} height={shown} viewBox={`0 0 ${side} ${side}`}>
        {pieces.map(({ name, label, from, to, offset }) => {
          // The label sits halfway along the piece and halfway between the resting radii, so it
          // does not move when the piece is raised.
          const [x, y] = pointAt((from + to) / 2, (outer + inner) / 2);
          return (
            <G
              key={name}
              {...switchable(`${looks[name][1]} ${label}`, name === selected, () =>
                setSelected(name === selected ? undefined : name),
              )}
            >
              <Path
                d={pieceOfRing(from, to, name === selected ? raised : outer)}
                fill={label ? looks[name][0] : theme.profileCardBackground}
              />
              <SvgText
                x={x + offset.x}
                y={y + offset.y + 5}
                fill={Colors.noDataIconColor}
                fontFamily={fontFamily.semiBold}
                fontSize={actuatedNormalize(16)}
                textAnchor="middle"
              >
                {label}
              </SvgText>
            </G>
          );
        })}
      </Svg>
      {Boolean(count) && (
        <View style={styles.middle}>
          <Text testID="selectedCount" style={styles.count}>
            {count}
          </Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.word}>
            {courseWord(count!)}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The middle lies over the ring's hole, a little narrower than it, and lets taps through to the
 * drawing.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', alignSelf: 'center', justifyContent: 'center' },
  middle: {
    alignItems: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    width: 2 * inner - 8,
  },
  count: { color: Colors.thirdColor, fontSize: actuatedNormalize(24) },
  word: { color: Colors.thirdColor, fontSize: actuatedNormalize(13) },
});
