import { decodeHTML } from 'entities';
import { useMemo, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { removeHtmlTags } from '@/core/text';
import { StyleVariables, Touchable } from '@/core/ui';
import { columnWidth, Html } from './QuestionPage';

interface Props extends Omit<ComponentProps<typeof Touchable>, 'children' | 'style'> {
  /** The letter, number or box of the option: only that is tapped, its text has taps of its own. */
  mark: ReactNode;
  html: string;
  isResult?: boolean;
  isCopyPasteAllowed?: boolean;
  /** Room that is taken beside the row. */
  indent?: number;
}

export function OptionRow(props: Props) {
  const { mark, html, isResult, isCopyPasteAllowed, indent = 0, ...rest } = props;
  const text = useMemo(() => removeHtmlTags(decodeHTML(html)).trim(), [html]);
  return (
    <View style={styles.row}>
      <Touchable aria-label={text || undefined} hitSlop={10} style={styles.mark} {...rest}>
        {mark}
      </Touchable>
      <Html
        htmlText={html}
        specialWidth={columnWidth - markWidth - indent}
        forExamResultScreen={isResult}
        isCopyPasteAllowed={isCopyPasteAllowed}
      />
    </View>
  );
}

const markWidth = StyleVariables.optionImageSize * 1.4 + 8;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 10 },
  mark: { width: markWidth, marginTop: 5 },
});
