/*
 * Lets the user join options of a left and a right side into pairs. The first tap is kept as the
 * selection, a tap on the other side completes the pair, and change hands the new pairs to
 * onAnswer, logs the step and clears the selection. Pairs live in answer; the selection and the
 * tick for leaving blank are local. A paired right option moves up beneath its left one, where the
 * chain button parts them again.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, Touchable, useThemeColors } from '@/core/ui';
import { OptionImage } from '@/core/ui/OptionImage';
import type { ExamQuestionProps } from '../records';
import { LeaveBlank } from './LeaveBlank';
import { markWidth } from './OptionMark';
import { OptionRow } from './OptionRow';
import { pairsText, sidesOf, withoutPair, withPair, type Pairs } from './pairs';
import { QuestionPage } from './QuestionPage';
import { useSettled } from './useSettled';

/** The option that waits for its other half. */
interface Selection {
  side: 'left' | 'right';
  code: number;
}

export function ExamMatchingQuestion(props: ExamQuestionProps) {
  const { question, answer, onAnswer, onSettled, addLog, isCopyPasteAllowed } = props;
  const { clean } = useLanguage();
  const { examBackground } = useThemeColors();
  const [selection, setSelection] = useState<Selection>();
  const [isLeftBlank, setLeftBlank] = useState(false);
  // With 3 options on the left and 4 on the right, three pairs settle the question.
  const [left, right] = sidesOf(question.options);
  const pairs = answer.pairs ?? [];
  // Of an odd number one has no other half.
  useSettled(isLeftBlank || pairs.length >= Math.min(left.length, right.length), onSettled);

  const change = (next: Pairs) => {
    onAnswer({ pairs: next });
    // pairs is still the value of this render, so the log gets the state before the change and the
    // one after it.
    addLog(pairsText(pairs), pairsText(next));
    setSelection(undefined);
  };
  // Left 4 and then right 7 gives the pair [4, 7], and so does right 7 and then left 4. A tap on
  // the same side moves the selection, and a second tap on the selected option drops it.
  const press = (side: Selection['side'], code: number) => {
    // Working on the pairs withdraws the wish to leave the question blank, even before a pair is
    // complete.
    setLeftBlank(false);
    if (selection && selection.side !== side) {
      // A pair has the left code first, whichever side was tapped first; the lookups below rely on
      // that order.
      const pair: Pairs[number] = side === 'left' ? [code, selection.code] : [selection.code, code];
      change(withPair(pairs, pair, left));
    } else {
      setSelection(selection?.code === code ? undefined : { side, code });
    }
  };
  const toggleLeftBlank = () => {
    setLeftBlank(!isLeftBlank);
    setSelection(undefined);
    // isLeftBlank is the value before the press: when the tick is taken away, or when there are no
    // pairs, there is no answer to empty and nothing to log. Otherwise pairs A, B, C are logged as
    // ABC to BC, BC to C, and C to none.
    if (isLeftBlank || !pairs.length) return;
    onAnswer({ pairs: [] });
    // The log tells them one by one.
    pairs.forEach((_, gone) =>
      addLog(pairsText(pairs.slice(gone)), pairsText(pairs.slice(gone + 1))),
    );
  };

  // The side is compared as well as the code, so a selection on one side does not light up an
  // option of the other.
  const isSelected = (side: Selection['side'], code: number) =>
    selection?.side === side && selection.code === code;

  return (
    <QuestionPage html={question.questionText} isCopyPasteAllowed={isCopyPasteAllowed}>
      {left.map(({ optionCode, optionText }, position) => {
        const pair = pairs.find(([code]) => code === optionCode);
        // Without a pair nothing is found and match is -1; right[-1] is undefined, so no row is
        // drawn beneath the option.
        const match = right.findIndex((option) => option.optionCode === pair?.[1]);
        const isActive = Boolean(pair) || isSelected('left', optionCode);
        return (
          <View key={optionCode} style={[styles.left, pair && { backgroundColor: examBackground }]}>
            <OptionRow
              aria-pressed={isActive}
              disabled={Boolean(pair)}
              html={optionText}
              isCopyPasteAllowed={isCopyPasteAllowed}
              onPress={() => press('left', optionCode)}
            >
              <OptionImage kind="smallLetter" position={position} isActive={isActive} />
            </OptionRow>
            {right[match] && (
              <View style={styles.match}>
                <Touchable
                  aria-label={clean}
                  style={styles.chain}
                  onPress={() => change(withoutPair(pairs, optionCode))}
                >
                  <Image source={require('@assets/images/matchChain.png')} style={styles.picture} />
                </Touchable>
                <OptionRow
                  disabled
                  html={right[match].optionText}
                  isCopyPasteAllowed={isCopyPasteAllowed}
                  indent={matchIndent + markWidth}
                >
                  <OptionImage kind="number" position={match} isActive />
                </OptionRow>
              </View>
            )}
          </View>
        );
      })}
      <View style={styles.line} />
      {right.map(({ optionCode, optionText }, position) => {
        // A paired option is left out here, yet the others keep their numbers, as position counts
        // in the whole right side: with the first one paired, the next still has position 1.
        if (pairs.some(([, code]) => code === optionCode)) return null;
        const isActive = isSelected('right', optionCode);
        return (
          <OptionRow
            key={optionCode}
            aria-pressed={isActive}
            html={optionText}
            isCopyPasteAllowed={isCopyPasteAllowed}
            onPress={() => press('right', optionCode)}
          >
            <OptionImage kind="number" position={position} isActive={isActive} />
          </OptionRow>
        );
      })}
      <LeaveBlank
        isOffered={props.blankQuestion}
        isTicked={isLeftBlank}
        onPress={toggleLeftBlank}
      />
    </QuestionPage>
  );
}

/**
 * Where the matched option's mark begins: 20 of padding, less the chain's margin of 8, plus its
 * width of 56 - 12 = 44, makes 56. A change to one of these styles must keep that sum.
 */
const matchIndent = 56;

const styles = StyleSheet.create({
  left: { borderRadius: 8, marginHorizontal: -8, paddingHorizontal: 8, paddingBottom: 6 },
  match: { flexDirection: 'row', paddingStart: 20 },
  chain: { width: matchIndent - 12, marginStart: -8, paddingStart: 8, paddingTop: 16 },
  picture: { width: 24, height: 24 },
  line: { height: 1, marginVertical: 12, backgroundColor: Colors.optionTextColor },
});
