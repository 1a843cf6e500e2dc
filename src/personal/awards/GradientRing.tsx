/*
 * Draws a ring in SVG whose filled part is cut into segments, each with its own straight gradient,
 * because SVG has no gradient that follows a curve. Segments and gradients are paired by their
 * place, so `segmentsOf` and `gradientsOf` must count from the same start in the same order. Round
 * caps close both ends.
 */
import { useId, useMemo, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { isRTL } from '@/core/ui';
import { Circle, Defs, Path, Stop, Svg, SvgGradient } from '@/platform/svg';
import { colorAt, gradientsOf, pointAt, sectorPath, segmentsOf, type RingShape } from './ringShape';

interface Props extends RingShape {
  /** Percent. */
  fill: number;
  /** Of what isn't filled. */
  backgroundColor?: string;
  /** Degrees; 90 is upright. */
  rotation?: number;
  style?: StyleProp<ViewStyle>;
  children?: (fill: number) => ReactNode;
}

/** A ring whose colour changes along its turn. */
export function GradientRing(props: Props) {
  const { size, width, segments, beginColor, endColor } = props;
  const { backgroundColor = '#e4e4e4', rotation = 90, style, children } = props;
  // Values outside the range are cut off: 130 becomes 100 and -5 becomes 0. `children` receives
  // this value too.
  const fill = Math.min(100, Math.max(0, props.fill));
  // The id keeps the gradients of several rings apart. Characters that could disturb `url(#…)` are
  // removed.
  const name = useId().replace(/\W/g, '');
  // `fill` isn't a dependency: the gradients don't depend on it, so a new value changes just the
  // paths and the end cap.
  const gradients = useMemo(
    () => (
      <Defs>
        {gradientsOf({ size, width, segments, beginColor, endColor }).map(({ from, to }, place) => (
          <SvgGradient
            key={place}
            id={`${name}-${place}`}
            gradientUnits="userSpaceOnUse"
            x1={from.x}
            y1={from.y}
            x2={to.x}
            y2={to.y}
          >
            <Stop offset={0} stopColor={from.color} />
            <Stop offset={1} stopColor={to.color} />
          </SvgGradient>
        ))}
      </Defs>
    ),
    [name, size, width, segments, beginColor, endColor],
  );
  // A stroke lies half to each side of its radius: size 100 and width 2 give 49, so the outer edge
  // reaches 50 and stays inside the drawing.
  const middle = (size - width) / 2;
  // `share` is a part of the whole turn, from 0 to 1; 0.25 becomes an angle of π/2.
  const cap = (share: number) => {
    const { x, y } = pointAt(size, middle, share * 2 * Math.PI);
    return <Circle cx={x} cy={y} r={width / 2} fill={colorAt(beginColor, endColor, share)} />;
  };
  // The default of 90 turns by 0 degrees, 180 by 90. The mirroring makes the ring fill the other
  // way round in right-to-left languages.
  const turn = [{ scaleX: isRTL ? -1 : 1 }, { rotate: `${rotation - 90}deg` }];
  // The children stand outside the turned view, so their text is neither rotated nor mirrored.
  return (
    <View style={style}>
      <View style={{ height: size, transform: turn, width: size }}>
        <Svg width={size} height={size}>
          {gradients}
          <Circle
            cx={size / 2}
            cy={size / 2}
            r={middle}
            fill="none"
            stroke={backgroundColor}
            strokeWidth={width}
          />
          {cap(0)}
          {segmentsOf(fill, segments).map(({ from, to }, place) => (
            <Path
              key={place}
              d={sectorPath(size, width, from, to)}
              fill={`url(#${name}-${place})`}
            />
          ))}
          {cap(fill / 100)}
        </Svg>
      </View>
      {children?.(fill)}
    </View>
  );
}
