import { decodeHTML } from 'entities';
import { useMemo, type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { removeHtmlTags } from '@/core/text';
import { StyleVariables, Touchable } from '@/core/ui';

interface Props extends ComponentProps<typeof Touchable> {
  /** The option's text: the mark is named after it. */
  html: string;
}

/** The letter, number or box of an option: only that is tapped, its text has taps of its own. */
export function OptionMark({ html, style, ...rest }: Props) {
  const name = useMemo(() => removeHtmlTags(decodeHTML(html)).trim(), [html]);
  return (
    <Touchable
      aria-label={name || undefined}
      style={[styles.mark, !rest.disabled && styles.touched, style]}
      {...rest}
    />
  );
}

export const markWidth = StyleVariables.optionImageSize * 1.4 + 8;
/** Between two options. A finger that hits it means the mark below. */
export const rowGap = 10;
const touchWidth = Math.max(markWidth, 44);

const styles = StyleSheet.create({
  mark: {
    minWidth: markWidth,
    alignSelf: 'stretch',
    alignItems: 'flex-start',
    flexDirection: 'row',
    paddingTop: rowGap + 5,
  },
  // It reaches into the page's margin.
  touched: {
    minHeight: 44,
    minWidth: touchWidth,
    marginStart: markWidth - touchWidth,
    paddingStart: touchWidth - markWidth,
  },
});
