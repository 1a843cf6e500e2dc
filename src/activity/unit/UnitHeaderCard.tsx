/*
 * Draws the card at the top of a unit's page as a row: picture, title with a time line, and an end
 * column with a menu button above the score. The card hands the same unit record down, and the
 * time line and the score pick their fields from it and draw nothing when these are missing. State
 * lives in the menu part alone, which opens a modal through the store and hears back from it
 * through a callback.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CardPicture } from '@/catalog';
import { getUnitProperties, unitSuccessStatusTypes } from '@/core/enumerations';
import { turkishToUpper, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { convertAchievedPoint, getTextFromSecond } from '@/core/text';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  smallText,
  Text,
  useThemeColors,
} from '@/core/ui';
import { MenuButton } from '@/core/ui/MenuButton';
import type { UnitRecord } from '@/net/records';
import { durationText } from '../about/facts';

/** What the unit is, how long it takes and how the user did in it. */
export function UnitHeaderCard({ unit }: { unit: UnitRecord }) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        <CardPicture path={unit.course?.imageFileName} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, { color }]}>
          {getUnitProperties(unit).title?.trim()}
        </Text>
        <TimeLine unit={unit} />
      </View>
      <View style={styles.end}>
        {unit.course && <OtherActions unit={unit} course={unit.course} />}
        <Score unit={unit} />
      </View>
    </View>
  );
}

/**
 * Time already spent wins over the estimate. A timeSpentOn of 0, like a missing one, falls through
 * to the estimate of the course.
 */
function TimeLine({ unit: { timeSpentOn, course } }: { unit: UnitRecord }) {
  const { timeSpentOn: label } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  if (timeSpentOn)
    return (
      <Text style={[styles.time, { color }]}>
        <Text style={styles.faint}>{label}</Text> {getTextFromSecond(timeSpentOn).trim()}
      </Text>
    );
  const duration = durationText(course?.estimatedDay, course?.estimatedMin);
  // An empty text means that there is no estimate to show, so the clock icon goes too instead of
  // standing alone.
  if (duration === '') return null;
  return (
    <View style={[styles.duration, styles.faint]}>
      <Image
        source={require('@assets/images/clockIcon.png')}
        tintColor={color}
        style={styles.clock}
      />
      <Text style={[styles.time, { color }]}>{duration}</Text>
    </View>
  );
}

/**
 * Statuses without an entry here are coloured by the fallback in Score.
 */
const scoreColors: Record<number, string> = {
  [unitSuccessStatusTypes.successfull]: Colors.successfulBgColor,
  [unitSuccessStatusTypes.failed]: Colors.unsuccessfulBgColor,
};

function Score({ unit: { score, successStatus } }: { unit: UnitRecord }) {
  const { pointForCongrats, point } = useLanguage();
  // The loose comparison catches null and undefined but lets 0 through: a user who got no points
  // still sees a score.
  if (score == null) return null;
  // A missing status is looked up as -1, since undefined can't index the record. Without an entry
  // for the key, the points take the neutral colour.
  const color = scoreColors[successStatus ?? -1] ?? Colors.unitDetailPointTextColor;
  return (
    <View style={styles.score}>
      <Text style={[styles.points, { color }]}>{convertAchievedPoint(score)}</Text>
      <Text style={[styles.pointsWord, { color }]}>
        {turkishToUpper(pointForCongrats ?? point)}
      </Text>
    </View>
  );
}

interface ActionsProps {
  unit: UnitRecord;
  course: NonNullable<UnitRecord['course']>;
}

/** Recommends the content, asks for it, or opens its demo. */
function OtherActions({ unit, course }: ActionsProps) {
  // Remembers a request for as long as the card is mounted, because the unit record isn't changed
  // by it. With canRequestCourse set, the modal first gets isRequested as true; once requestForMe
  // has run, the next opening gets false.
  const [hasRequested, setRequested] = useState(false);
  const open = () =>
    store.dispatch(
      show(modals.unitOtherActions, {
        unit,
        objectID: course.objectID,
        courseId: course.id,
        isRequested: Boolean(course.canRequestCourse) && !hasRequested,
        requestForMe: () => setRequested(true),
      }),
    );
  return <MenuButton color={Colors.unitDetailPointTextColor} size={22} onPress={open} />;
}

/**
 * Height and width share this value, so the picture is a square, and overflow has to be hidden for
 * its rounded corners to show.
 */
const side = actuatedNormalize(70);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: designWidth / 18,
    paddingVertical: actuatedNormalize(14),
  },
  picture: { borderRadius: 8, height: side, overflow: 'hidden', width: side },
  texts: { flex: 1, gap: 7 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  time: { flexShrink: 1, fontSize: actuatedNormalize(14) },
  faint: { opacity: 0.6 },
  duration: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  clock: { height: 15, width: 15 },
  end: { alignItems: 'flex-end', gap: 6, justifyContent: 'space-between' },
  score: { alignItems: 'center' },
  points: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(22) },
  pointsWord: { fontFamily: fontFamily.semiBold, fontSize: smallText(11) },
});
