import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import type { ExamResultOption, ExamResultQuestion } from '../records';
import type { ChoiceMark } from './ChoiceQuestion';
import { OptionRow } from './OptionRow';
import { QuestionPage } from './QuestionPage';

interface Props {
  question: ExamResultQuestion;
  Mark: ChoiceMark;
  takesMany?: boolean;
  /** The options' texts are markup that was stored encoded. */
  hasEncodedOptions?: boolean;
}

export function ChoiceResult({ question, Mark, takesMany, hasEncodedOptions }: Props) {
  return (
    <QuestionPage html={question.title} isResult>
      {question.options.map((option, position) => {
        const isChosen = Boolean(option.input?.isChecked);
        return (
          <View key={option.id} style={styles.row}>
            <Judgement option={option} />
            <OptionRow
              accessibilityRole={takesMany ? 'checkbox' : 'radio'}
              aria-checked={isChosen}
              disabled
              mark={<Mark position={position} isChosen={isChosen} />}
              html={option.title}
              isResult={!hasEncodedOptions}
              indent={judgementWidth}
            />
          </View>
        );
      })}
    </QuestionPage>
  );
}

function Judgement({ option: { isCorrect, input } }: { option: ExamResultOption }) {
  const { correct, wrong } = useLanguage();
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

const judgementWidth = 28;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  judgement: { width: judgementWidth, marginTop: 18 },
  picture: { width: 20, height: 20 },
});
