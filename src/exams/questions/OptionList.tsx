import { useMemo, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { plainText } from '@/core/ui/html/plainText';
import { markWidth, OptionMark, rowGap } from './OptionMark';
import { OptionRow } from './OptionRow';
import { Html, useTextWidth } from './QuestionPage';

interface Props {
  /** The same list as long as the options are the same. */
  texts: readonly string[];
  /** The mark of an option, with all that makes it one to tap. */
  markOf: (position: number) => Omit<ComponentProps<typeof OptionMark>, 'html'>;
  isResult?: boolean;
  isCopyPasteAllowed?: boolean;
  indent?: number;
}

/** Options below each other. Those with pictures or the like share one page, beside their marks. */
export function OptionList({ texts, markOf, indent = markWidth, ...rest }: Props) {
  const { isResult = false, isCopyPasteAllowed } = rest;
  const width = useTextWidth();
  const [tops, setTops] = useState<number[]>([]);
  const needsPage = useMemo(
    () => texts.some((html) => !plainText(html, isResult)),
    [texts, isResult],
  );
  if (!needsPage) {
    return texts.map((html, position) => (
      <OptionRow key={position} html={html} indent={indent} {...rest} {...markOf(position)} />
    ));
  }
  const placeOf = (position: number) => {
    const [top = 0, next] = tops.slice(position);
    return { top: top - rowGap, ...(next === undefined ? { bottom: 0 } : { height: next - top }) };
  };
  return (
    <View>
      <Html
        htmlText={texts}
        indent={indent}
        specialWidth={width}
        forExamResultScreen={isResult}
        isCopyPasteAllowed={isCopyPasteAllowed}
        onRows={setTops}
      />
      {tops.map((_, position) => (
        <OptionMark
          key={position}
          html={texts[position] ?? ''}
          style={[styles.mark, placeOf(position)]}
          {...markOf(position)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ mark: { position: 'absolute', start: 0 } });
