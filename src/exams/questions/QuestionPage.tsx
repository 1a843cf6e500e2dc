import { memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useWindow } from '@/core/ui';
import { htmlMargin, HtmlView } from '@/core/ui/HtmlView';
import { useKeyboardInsets } from '@/platform/keyboardInsets';

const margin = 20;

/** The width of a question's texts, also in a wide window. */
export const useTextWidth = () => useWindow().column - 2 * margin;

/** Questions hold pictures of megabytes: they are read again only when they change. */
export const Html = memo(HtmlView);

interface Props {
  /** The question itself. */
  html: string;
  isResult?: boolean;
  isCopyPasteAllowed?: boolean;
  blankClicked?: (blank: string) => void;
  /** Stands above the question. */
  heading?: ReactNode;
  children?: ReactNode;
  /** Stays in sight below the page. */
  footer?: ReactNode;
}

export function QuestionPage(props: Props) {
  const { html, isResult, isCopyPasteAllowed, blankClicked, heading, children, footer } = props;
  const { column } = useWindow();
  const keyboardInsets = useKeyboardInsets();
  return (
    <View style={styles.page} testID="question">
      <ScrollView
        style={styles.page}
        contentContainerStyle={[styles.column, { maxWidth: column }]}
        keyboardShouldPersistTaps="handled"
        {...keyboardInsets}
      >
        {heading}
        <Html
          htmlText={html}
          specialWidth={column - 2 * (margin - htmlMargin)}
          style={styles.question}
          forExamResultScreen={isResult}
          isCopyPasteAllowed={isCopyPasteAllowed}
          blankClicked={blankClicked}
        />
        {children}
      </ScrollView>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Its text begins where the options do.
  question: { marginHorizontal: -htmlMargin },
  column: {
    width: '100%',
    alignSelf: 'center',
    paddingHorizontal: margin,
    paddingTop: 8,
    paddingBottom: 24,
  },
});
