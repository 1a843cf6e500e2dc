import { Image, StyleSheet } from 'react-native';
import { getUnitProperties } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { fontFamily, Text, windowHeight } from '@/core/ui';
import type { UnitRecord } from '@/net/records';
import { useActivityScreen } from '../screen/context';
import { kindAndDuration } from '../tabs/unitTexts';
import { blockedStartText, showBlockedStart } from './blockedStart';
import { UnitCardButton } from './UnitCardButton';
import { UnitCardFrame } from './UnitCardFrame';

/** Content that the user can't open: says why, and to who isn't registered what it is. */
export function ClosedUnitCard({ unit }: { unit: UnitRecord }) {
  const { seeDetail, whyNotReached } = useLanguage();
  const { onDetailPress } = useActivityScreen();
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
      <Text numberOfLines={2} style={styles.title}>
        {getUnitProperties(unit).title?.trim()}
      </Text>
      <Text style={styles.line}>{kindAndDuration(unit)}</Text>
      {blocked !== undefined ? (
        <UnitCardButton text={whyNotReached} onPress={() => showBlockedStart(blocked)} />
      ) : (
        <UnitCardButton text={seeDetail} onPress={() => onDetailPress(unit)} />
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
