import { darkTheme } from '../theme/colors';
import { themeColors } from '../theme';

export function getInputStyleProps() {
  if (themeColors !== darkTheme) return { isDark: false, style: {} };
  const { inputBorderColor: borderColor, inputBgColor: backgroundColor } = themeColors;
  return { isDark: true, style: { borderWidth: 1, borderColor, backgroundColor } };
}

export function hexToRgb(color: string): { r: number; g: number; b: number } {
  const pair = (start: number) => parseInt(color.slice(start, start + 2), 16);
  return { r: pair(1), g: pair(3), b: pair(5) };
}

/** Names an element for automated tests. */
export const testProps = (id: string) => ({ testId: id, accessibilityLabel: id });
