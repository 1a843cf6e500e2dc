/*
 * Draws an answered choice question, read-only, with the same marks as in the exam. Each option
 * gets its mark from the Mark component passed in, and before it a picture that tells whether the
 * option is right or was wrongly chosen. Nothing is kept in state: it all follows from the
 * question's options.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import type { ExamResultOption, ExamResultQuestion } from '../records';
import type { ChoiceMark } from './ChoiceQuestion';
import { OptionList } from './OptionList';
import { markWidth } from './OptionMark';
import { QuestionPage } from './QuestionPage';

interface Props {
  question: ExamResultQuestion;
  Mark: ChoiceMark;
  takesMany?: boolean;
  /** The options' texts are markup that was stored encoded. */
  hasEncodedOptions?: boolean;
}

/**
 * Texts that were stored encoded are handed to OptionList without isResult, so they are read the
 * way ChoiceQuestion's texts are.
 */
export function ChoiceResult({ question, Mark, takesMany, hasEncodedOptions }: Props) {
  const texts = useMemo(() => question.options.map(({ title }) => title), [question]);
  return (
    <QuestionPage html={question.title} isResult>
      <OptionList
        // The next question may come into the same place.
        key={question.id}
        texts={texts}
        isResult={!hasEncodedOptions}
        indent={judgementWidth + markWidth}
        markOf={(position) => {
          const option = question.options[position]!;
          // An option without input was not chosen.
          const isChosen = Boolean(option.input?.isChecked);
          return {
            accessibilityRole: takesMany ? 'checkbox' : 'radio',
            'aria-checked': isChosen,
            disabled: true,
            children: (
              <View style={styles.marks}>
                <Judgement option={option} />
                <Mark position={position} isChosen={isChosen} />
              </View>
            ),
          };
        }}
      />
    </QuestionPage>
  );
}

/**
 * A correct option gets the check whether or not it was chosen, a wrong one gets the cross only if
 * it has input.
 */
function Judgement({ option: { isCorrect, input } }: { option: ExamResultOption }) {
  const { correct, wrong } = useLanguage();
  // The empty view keeps its width, so that the marks of all options stand in one column.
  if (!isCorrect && !input) return <View style={styles.judgement} />;
  return (
    <View style={styles.judgement}>
      <Image
        source={
          isCorrect
            ? require('@assets/images/greenCheckIcon.png')
            : require('@assets/images/redWrongIcon.png')
        }
        accessibilityLabel={isCorrect ? correct : wrong}
        style={styles.picture}
      />
    </View>
  );
}

/**
 * Used for the column itself and for the indent given to OptionList; the two must agree or the
 * texts would not begin beside the marks.
 */
const judgementWidth = 28;

const styles = StyleSheet.create({
  marks: { width: judgementWidth + markWidth, flexDirection: 'row', alignItems: 'center' },
  judgement: { width: judgementWidth },
  picture: { width: 20, height: 20 },
});
