/*
 * Sums up a unit in a few lines: title, kind and duration, progress, session dates and score. It
 * starts nothing itself. A blocked unit gets a lock and a button that gives the reason, while
 * others get a button to their detail where there is one. The block also decides whether progress
 * is mentioned.
 */
import { Image, StyleSheet } from 'react-native';
import { activityUnitTypes, getUnitProperties, unitCompletetionTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { getActiveSession } from '@/core/rules';
import { fontFamily, Text, windowHeight } from '@/core/ui';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { hasDetail } from '../tabs/unitMenu';
import { isUnitCompleted } from '../tabs/UnitStatusIcons';
import { kindAndDuration } from '../tabs/unitTexts';
import { blockedStartText, showBlockedStart } from './blockedStart';
import { dateRangeText } from './dateRange';
import { UnitCardButton } from './UnitCardButton';
import { UnitCardFrame } from './UnitCardFrame';
import { UnitScoreBadge } from './UnitScoreBadge';

/** Tells what a unit is and how far the user has come, for kinds that can't be worked on here yet. */
export function PlainUnitCard({ unit, activity }: UnitCardProps) {
  const { completed2, continues, notStartedYet, seeDetail, whyNotReached } = useLanguage();
  const { onDetailPress } = useActivityScreen();
  const { title, type } = getUnitProperties(unit);
  // Undefined when nothing blocks the unit, and everything below that depends on the block
  // compares with exactly that.
  const blocked = blockedStartText(unit);
  // Completion is checked first, and a status that is neither completed nor continuing reads as
  // not started. It is called only for a unit that isn't blocked; for a blocked one the line ends
  // after kind and duration.
  const state = () => {
    if (isUnitCompleted(unit)) return completed2;
    return unit.completionStatus === unitCompletetionTypes.continue ? continues : notStartedYet;
  };
  // An application never gets the detail button, whatever hasDetail would say. For other kinds the
  // answer also depends on whether the user is registered.
  const canSeeDetail = type !== activityUnitTypes.app && hasDetail(unit, activity.isRegistered);
  // There may be no target session. Both dates are then undefined, and the line is drawn only if
  // the range text isn't empty.
  const session = getActiveSession(unit.sessions).targetSession;
  const dates = dateRangeText(session?.startsOn, session?.endsOn);
  return (
    <UnitCardFrame unit={unit}>
      {blocked !== undefined && (
        <Image
          source={require('@assets/images/lockIcon.png')}
          tintColor="white"
          style={styles.lock}
        />
      )}
      <Text numberOfLines={2} style={styles.title}>
        {title?.trim()}
      </Text>
      <Text style={styles.line}>
        {[kindAndDuration(unit), blocked === undefined && state()].filter(Boolean).join('  ·  ')}
      </Text>
      {dates !== '' && <Text style={styles.line}>{dates}</Text>}
      <UnitScoreBadge unit={unit} />
      {blocked !== undefined ? (
        <UnitCardButton text={whyNotReached} onPress={() => showBlockedStart(blocked)} />
      ) : (
        canSeeDetail && <UnitCardButton text={seeDetail} onPress={() => onDetailPress(unit)} />
      )}
    </UnitCardFrame>
  );
}

/** Keeps the text readable above a light picture. */
const shadow = {
  textShadowColor: 'rgba(0,0,0,0.7)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
};

/**
 * Text grows with the window up to a limit: a height of 900 gives a title of 20, while 1200 would
 * give 26.7 and is held at 24. The smaller lines are capped at 21 before the factor 0.85, so they
 * end at 17.85.
 */
const styles = StyleSheet.create({
  lock: { height: 26, width: 26 },
  title: {
    ...shadow,
    color: 'white',
    fontFamily: fontFamily.semiBold,
    fontSize: Math.min(windowHeight / 45, 24),
    textAlign: 'center',
  },
  line: {
    ...shadow,
    color: 'white',
    fontSize: Math.min(windowHeight / 48, 21) * 0.85,
    textAlign: 'center',
  },
});
