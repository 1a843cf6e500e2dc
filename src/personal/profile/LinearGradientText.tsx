/*
 * Writes a number as large as the column allows, filled with a gradient from left to right, or as
 * plain text in one colour when Arabic is shown.
 */
import { Defs, Stop, Svg, SvgGradient, SvgText } from '@/platform/svg';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, useThemeColors, useWindow } from '@/core/ui';
import { isShownIn } from './statisticsFigures';

const largest = actuatedNormalize(100);

/** A large number; its colours run along with the writing, which Arabic has the other way. */
export function LinearGradientText({ children }: { children: number }) {
  // Called for its subscription alone: isShownIn is no hook, so this redraws the number when the
  // language changes.
  useLanguage();
  const width = useWindow().column * 0.68;
  const { primaryTextColor: color } = useThemeColors();
  const text = String(children);
  // Reckons 0.65 of the font size per character: five digits in a width of 260 get 80, unless
  // largest is smaller.
  const fontSize = Math.min(largest, width / (0.65 * text.length));
  if (isShownIn('ar'))
    return <Text style={{ color, fontFamily: fontFamily.bold, fontSize }}>{text}</Text>;
  return (
    <Svg width={width} height={fontSize * 1.1}>
      <Defs>
        <SvgGradient id="numberGradient" x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0.2" stopColor="#2DDFFF" />
          <Stop offset="0.95" stopColor="#b7df2d" />
        </SvgGradient>
      </Defs>
      <SvgText
        x={width / 2}
        y={fontSize * 0.9}
        fill="url(#numberGradient)"
        fontFamily={fontFamily.bold}
        fontSize={fontSize}
        textAnchor="middle"
      >
        {text}
      </SvgText>
    </Svg>
  );
}
