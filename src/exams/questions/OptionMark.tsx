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
    <Touchable aria-label={name || undefined} hitSlop={10} style={[styles.mark, style]} {...rest} />
  );
}

export const markWidth = StyleVariables.optionImageSize * 1.4 + 8;

const styles = StyleSheet.create({
  mark: { minWidth: markWidth, marginTop: 5, flexDirection: 'row', alignItems: 'center' },
});
