import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { markWidth, OptionMark, rowGap } from './OptionMark';
import { Html, useTextWidth } from './QuestionPage';

interface Props extends ComponentProps<typeof OptionMark> {
  isResult?: boolean;
  isCopyPasteAllowed?: boolean;
  /** Room that is taken beside the text, with the mark. */
  indent?: number;
}

/** An option with its mark, which are the children. */
export function OptionRow({ isResult, isCopyPasteAllowed, indent = markWidth, ...rest }: Props) {
  const width = useTextWidth();
  return (
    <View style={styles.row}>
      <OptionMark {...rest} />
      <Html
        htmlText={rest.html}
        specialWidth={width - indent}
        forExamResultScreen={isResult}
        isCopyPasteAllowed={isCopyPasteAllowed}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  text: { marginTop: rowGap },
});
