/*
 * Draws one activity as a row in two forms, one for the user's own and one for an offered one.
 * Both hand their props on to a shared frame, which sets the picture, the title and the way of
 * pressing, and give it their own lines of detail as children. Details that are missing leave no
 * empty line behind.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardPicture } from '@/catalog';
import { unitCompletetionTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { dateTimeText } from '@/core/rules';
import { convertAchievedPoint, getTextFromMinute, withDashes } from '@/core/text';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  smallText,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import type { OtherActivity } from '@/net/units';

interface RowProps {
  activity: OtherActivity;
  isCurrent?: boolean;
  /** Shown as a button; without one the whole row is pressed. */
  button?: string;
  onPress: () => void;
  children: ReactNode;
}

function Row({ activity, isCurrent, button, onPress, children }: RowProps) {
  const { primaryTextColor, secondaryTextColor, applyButtonBg } = useThemeColors();
  // A current row differs from the others by the colour of its title alone.
  const color = isCurrent ? Colors.successfulBgColor : primaryTextColor;
  const title = activity.title.trim();
  const content = (
    <>
      <View style={styles.picture}>
        <CardPicture path={activity.imageFileName} />
      </View>
      <View style={styles.texts}>
        <Text style={[styles.title, { color }]}>{title}</Text>
        {children}
      </View>
    </>
  );
  // Tested against undefined, so the shape of the row depends on whether a label was given and not
  // on what it says.
  if (button === undefined)
    return (
      <Touchable onPress={onPress} style={styles.row}>
        {content}
      </Touchable>
    );
  // With a button, the picture and texts no longer react to a press. The spoken label joins both
  // words, as in "Register: Group 3", because several rows may carry the same button.
  return (
    <View style={styles.row}>
      {content}
      <Touchable
        accessibilityLabel={`${button}: ${title}`}
        onPress={onPress}
        style={[styles.button, { backgroundColor: applyButtonBg }]}
      >
        <Text style={[styles.buttonText, { color: secondaryTextColor }]}>{button}</Text>
      </Touchable>
    </View>
  );
}

function Line({ children }: { children: ReactNode }) {
  const { primaryTextColor: color } = useThemeColors();
  return <Text style={[styles.line, { color }]}>{children}</Text>;
}

interface RegisteredProps {
  activity: OtherActivity;
  /** The unit was opened from it. */
  isCurrent: boolean;
  courseTitle?: string;
  button?: string;
  onPress: () => void;
}

/** One that the user takes part in. */
export function RegisteredActivityRow({ courseTitle, ...row }: RegisteredProps) {
  const { continues2, completed2, notStartedYet, point } = useLanguage();
  const { startDate, endDate, completionStatus, score } = row.activity;
  // Just two states have words of their own; the keys come from the enumeration, so the numbers
  // stand in one place.
  const states: Record<number, string> = {
    [unitCompletetionTypes.continue]: continues2,
    [unitCompletetionTypes.completed]: completed2,
  };
  // A missing status is looked up as -1. A number without an entry gives undefined, and the words
  // for not having started take its place.
  const state = states[completionStatus ?? -1] ?? notStartedYet;
  const dates = withDashes([startDate, endDate].map(dateTimeText));
  // A score of 0 counts as no score: `Boolean(0)` is false, so neither the number nor the word for
  // points appears.
  return (
    <Row {...row}>
      {dates !== '' && <Line>{dates}</Line>}
      {Boolean(courseTitle) && <Line>{courseTitle}</Line>}
      <View style={styles.state}>
        <Line>{state}</Line>
        {Boolean(score) && <Line>{`${convertAchievedPoint(score)}  ${point}`}</Line>}
      </View>
    </Row>
  );
}

interface OfferedProps {
  activity: OtherActivity;
  button: string;
  onPress: () => void;
}

/** One that the user may get into. */
export function OfferedActivityRow(row: OfferedProps) {
  const { startDate, endDate, activityExpectedDuration: minutes } = row.activity;
  // Start and end stand on lines of their own here, not joined by dashes as in the other row. The
  // index can serve as key because the array has two fixed places. A duration of 0 is left out
  // like a missing one.
  return (
    <Row {...row}>
      {[startDate, endDate]
        .map(dateTimeText)
        .map((date, index) => date !== '' && <Line key={index}>{date}</Line>)}
      {Boolean(minutes) && <Line>{getTextFromMinute(minutes!).trim()}</Line>}
    </Row>
  );
}

/**
 * Used for both width and height, which keeps the picture square.
 */
const side = actuatedNormalize(55);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingVertical: 12 },
  picture: {
    alignSelf: 'flex-start',
    borderRadius: 8,
    height: side,
    overflow: 'hidden',
    width: side,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  line: { fontSize: smallText(13) },
  state: { columnGap: 12, flexDirection: 'row', flexWrap: 'wrap' },
  button: { borderRadius: 18, maxWidth: '36%', paddingHorizontal: 14, paddingVertical: 9 },
  buttonText: {
    fontFamily: fontFamily.semiBold,
    fontSize: smallText(13),
    textAlign: 'center',
  },
});
