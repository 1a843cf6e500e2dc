import { StyleSheet, View } from 'react-native';
import { Colors, fontFamily, sized, Text, textEnd, Touchable, useThemeColors } from '@/core/ui';
import type { SurveyOption } from '../../records';
import { labelOf, OptionRow } from './OptionRow';
import type { SurveyQuestionProps } from './props';
import { Ring } from '@/core/ui/Ring';

/** Digits stand side by side, words one under the other. */
export function SurveyFiveScaleQuestion({ question, answer, onChoose }: SurveyQuestionProps) {
  const { primaryTextColor: color } = useThemeColors();
  const third = question.answers[2];
  const options = [...question.answers].sort((a, b) => a.optionOrder - b.optionOrder);
  const isChosen = ({ optionCode }: SurveyOption) => answer.selectedOptions.includes(optionCode);
  if (!third || labelOf(third).length > 1)
    return options.map((option) => (
      <OptionRow
        key={option.optionCode}
        option={option}
        isWhole
        isChosen={isChosen(option)}
        mark={<Ring isChosen={isChosen(option)} size={ring} color={color} />}
        onChoose={onChoose}
      />
    ));
  return (
    <>
      <View style={styles.row}>
        {options.map((option) => {
          const shade = isChosen(option) ? Colors.unitTouchableTextColor : color;
          return (
            <Touchable
              key={option.optionCode}
              accessibilityRole="radio"
              aria-checked={isChosen(option)}
              style={styles.touched}
              onPress={() => onChoose(option.optionCode)}
            >
              <View style={[styles.box, { borderColor: shade }]}>
                <Text style={[styles.digit, { color: shade }]}>{labelOf(option)}</Text>
              </View>
            </Touchable>
          );
        })}
      </View>
      <View style={styles.row}>
        {[1, 5].map((end) => (
          <Text key={end} style={[styles.end, end === 5 && styles.last, { color }]}>
            {options.find(({ optionOrder }) => optionOrder === end)?.optionExplanation}
          </Text>
        ))}
      </View>
    </>
  );
}

const textSize = sized(15);
const ring = textSize * 1.2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6, justifyContent: 'space-between', paddingTop: 8 },
  touched: { flexShrink: 1, marginVertical: -2, paddingVertical: 2, width: 60 },
  box: {
    alignItems: 'center',
    borderRadius: 5,
    borderWidth: 1,
    height: 40,
    justifyContent: 'center',
  },
  digit: { fontFamily: fontFamily.semiBold, fontSize: textSize },
  end: { maxWidth: '45%' },
  last: { textAlign: textEnd },
});
