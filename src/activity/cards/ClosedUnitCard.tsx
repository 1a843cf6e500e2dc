/*
 * Draws the card of a unit that can't be started from it, in one of two forms. If something blocks
 * the unit, there is a lock and a button that tells the reason; otherwise the button leads to the
 * unit's detail. Title, kind and duration are shown in both.
 */
import { Image, StyleSheet } from 'react-native';
import { getUnitProperties } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import type { UnitRecord } from '@/net/records';
import { useActivityScreen } from '../screen/context';
import { kindAndDuration } from '../tabs/unitTexts';
import { blockedStartText, showBlockedStart } from './blockedStart';
import { CardText } from './CardText';
import { UnitCardButton } from './UnitCardButton';
import { UnitCardFrame } from './UnitCardFrame';

/** Content that the user can't open: says why, and to who isn't registered what it is. */
export function ClosedUnitCard({ unit }: { unit: UnitRecord }) {
  const { seeDetail, whyNotReached } = useLanguage();
  const { onDetailPress } = useActivityScreen();
  // Undefined means that nothing blocks the unit. The checks below compare with undefined, so an
  // empty reason would still count as blocked.
  const blocked = blockedStartText(unit);
  return (
    <UnitCardFrame unit={unit}>
      {blocked !== undefined && (
        <Image
          source={require('@assets/images/lockIcon.png')}
          tintColor="white"
          style={styles.lock}
        />
      )}
      <CardText isHeading numberOfLines={2}>
        {getUnitProperties(unit).title?.trim()}
      </CardText>
      <CardText>{kindAndDuration(unit)}</CardText>
      {blocked !== undefined ? (
        <UnitCardButton text={whyNotReached} onPress={() => showBlockedStart(blocked)} />
      ) : (
        <UnitCardButton text={seeDetail} onPress={() => onDetailPress(unit)} />
      )}
    </UnitCardFrame>
  );
}

const styles = StyleSheet.create({
  lock: { height: 26, width: 26 },
});
