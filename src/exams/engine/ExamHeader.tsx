/*
 * Draws the bar above a running exam, with the way to the question list on one side and the finish
 * button on the other. It holds no state: `showsList` comes from the page, and each press goes
 * back there through a callback.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, sized, Text, Touchable } from '@/core/ui';
import { HeaderBackButton } from '@/core/ui/headers';
import { headerEdge } from '@/core/ui/headers/edge';

interface Props {
  /** The list of questions is there for whoever may go back. */
  hasList: boolean;
  /**
   * Turns the left side round: the arrow and the return text both call `closeList`, in place of
   * the text that opens the list.
   */
  showsList: boolean;
  openList: () => void;
  closeList: () => void;
  /**
   * Does not end the exam yet: the page passes `askToFinish`, which opens a dialog.
   */
  finish: () => void;
}

/** While an exam runs nothing leads out of it but its end. */
export function ExamHeader({ hasList, showsList, openList, closeList, finish }: Props) {
  const { finishExam, returnToQuestions, seeAllQuestions } = useLanguage();
  return (
    <View style={[styles.row, { paddingTop: useSafeAreaInsets().top }]}>
      <View style={styles.side}>
        {showsList && (
          <View style={styles.arrow}>
            <HeaderBackButton backFunction={closeList} />
          </View>
        )}
        {showsList && <HeaderText text={returnToQuestions} onPress={closeList} />}
        {hasList && !showsList && <HeaderText text={seeAllQuestions} onPress={openList} />}
      </View>
      <View style={styles.side}>
        <HeaderText text={finishExam} onPress={finish} />
      </View>
    </View>
  );
}

/**
 * Long translations may shrink and wrap to two lines, so that both sides fit in one row.
 */
const HeaderText = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable hitSlop={8} style={styles.button} onPress={onPress}>
    <Text numberOfLines={2} style={styles.text}>
      {text}
    </Text>
  </Touchable>
);

/**
 * `minHeight` keeps the bar at 52 with or without the arrow, whose negative margin moves it out by
 * `headerEdge` into the row's padding.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  side: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 8, minHeight: 52 },
  arrow: { marginStart: -headerEdge },
  button: { flexShrink: 1, paddingVertical: 6 },
  text: {
    color: Colors.unitTouchableTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(15),
  },
});
