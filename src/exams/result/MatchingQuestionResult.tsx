/*
 * Shows a matching question with the user's pairs. The options are split into a left half, marked
 * with letters, and a right half, marked with numbers. Under each left option Match repeats the
 * right option that belongs to it, and below a line all right options follow in order, so that the
 * numbers in the hints can be looked up there.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, sized, Text, useThemeColors } from '@/core/ui';
import { OptionImage } from '@/core/ui/OptionImage';
import { markWidth } from '../questions/OptionMark';
import { OptionRow } from '../questions/OptionRow';
import { sidesOf } from '../questions/pairs';
import { QuestionPage } from '../questions/QuestionPage';
import type { ExamResultOption, ExamResultQuestion } from '../records';

/** What the user has paired, and what would have been right. */
export function MatchingQuestionResult({ question }: { question: ExamResultQuestion }) {
  const { examBackground: backgroundColor } = useThemeColors();
  // Five options give three on the left and two on the right. Positions count from 0 within each
  // half.
  const [left, right] = sidesOf(question.options);
  return (
    <QuestionPage html={question.title} isResult>
      {left.map((item, position) => (
        <View key={item.id} style={[styles.left, { backgroundColor }]}>
          <OptionRow disabled html={item.title} isResult>
            <OptionImage kind="smallLetter" position={position} isActive={Boolean(item.input)} />
          </OptionRow>
          <Match item={item} position={position} right={right} />
        </View>
      ))}
      <View style={styles.line} />
      {right.map((item, position) => (
        <OptionRow key={item.id} disabled html={item.title} isResult>
          <OptionImage kind="number" position={position} isActive={false} />
        </OptionRow>
      ))}
    </QuestionPage>
  );
}

/**
 * right has to be the whole right half in its drawn order, since places in it become the numbers
 * shown.
 */
interface MatchProps {
  item: ExamResultOption;
  position: number;
  right: ExamResultOption[];
}

/** The user's match; where there is none, the right one. */
function Match({ item, position, right }: MatchProps) {
  const { didNotMatched } = useLanguage();
  const { input, matchWithOption } = item;
  // Gives -1 for an id that is not on the right. Reading the array there yields undefined, and no
  // match is drawn.
  const placeOf = (id?: number) => right.findIndex((option) => option.id === id);
  // Once there is input, the user's own choice is shown even if it is wrong; the right partner
  // stands in only when there is no input.
  const shown = placeOf(input ? input.matchWithOption : matchWithOption);
  const match = right[shown];
  if (!match) return null;
  // Input is asked for first, because without it the row shows the right partner, which must not
  // pass for the user's success.
  const isRight = Boolean(input) && input?.matchWithOption === matchWithOption;
  // Position 0 gives a, 1 gives b. A wrong match of b whose right partner is second on the right
  // gets the hint "b - 2", with 1 added to the place counted from 0.
  const letter = String.fromCharCode('a'.charCodeAt(0) + position);
  return (
    <View style={styles.match}>
      <Image
        source={
          isRight
            ? require('@assets/images/correctChain.png')
            : require('@assets/images/wrongChain.png')
        }
        style={styles.chain}
      />
      <View>
        {!isRight && (
          <Text style={styles.hint}>
            {input ? `${letter} - ${placeOf(matchWithOption) + 1}` : didNotMatched}
          </Text>
        )}
        <OptionRow disabled html={match.title} isResult indent={indent + markWidth}>
          <OptionImage kind="number" position={shown} isActive={Boolean(input)} />
        </OptionRow>
      </View>
    </View>
  );
}

/**
 * Where the matched option starts: 20 of padding, 24 for the chain and the 12 that marginEnd makes
 * of 56 - 44. The 44 is that padding plus the chain's width, so it has to change with either. Must
 * stand above the styles, which read it as they are created.
 */
const indent = 56;

const styles = StyleSheet.create({
  left: {
    borderRadius: 8,
    marginHorizontal: -8,
    marginTop: 8,
    paddingBottom: 6,
    paddingHorizontal: 8,
  },
  match: { flexDirection: 'row', paddingStart: 20 },
  chain: { height: 24, marginTop: 14, width: 24, marginEnd: indent - 44 },
  hint: { color: Colors.successfulBgColor, fontSize: sized(15), marginTop: 14 },
  line: { backgroundColor: Colors.optionTextColor, height: 1, marginVertical: 12 },
});
