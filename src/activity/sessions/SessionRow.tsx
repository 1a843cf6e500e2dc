import { Image, StyleSheet, View } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { getActiveSession } from '@/core/rules';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { FoldArrow } from '@/core/ui/FoldArrow';
import type { SessionRecord, UnitRecord } from '@/net/records';
import { joinSession } from './join';
import { sessionStates, type SessionState } from './sessionStates';

interface Props {
  session: SessionRecord;
  unit: UnitRecord;
  number: number;
  isRegistered: boolean;
  isOpen: boolean;
  onPress: () => void;
}

/** A session in the list: its number and, for participants, how it stands and the way in. */
export function SessionRow({ session, unit, number, isRegistered, isOpen, onPress }: Props) {
  const { session: name, join } = useLanguage();
  const { primaryTextColor, questionSeperator } = useThemeColors();
  const state = isRegistered ? sessionStates[session.virtualClassStatus] : undefined;
  const mayJoin = state?.isJoin && !unit.isLocked && session.playUrl?.playUrl;
  return (
    <View style={[styles.row, { borderTopColor: questionSeperator }, number === 1 && styles.first]}>
      <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.main}>
        <View style={styles.texts}>
          <Text
            style={[styles.title, { color: isOpen ? Colors.successfulBgColor : primaryTextColor }]}
          >
            {number}. {name}
          </Text>
          {state && (
            <StateBadge state={state}>{getActiveSession([session]).sessionState}</StateBadge>
          )}
        </View>
        <FoldArrow isUnfolded={isOpen} size={18} />
      </Touchable>
      {mayJoin && (
        <Touchable
          onPress={() => joinSession(unit, session)}
          style={[styles.join, state.isActive && styles.active]}
        >
          <Text style={[styles.joinText, state.isActive && styles.activeText]}>
            {turkishToUpper(join)}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const StateBadge = ({ state, children }: { state: SessionState; children: string }) => (
  <View style={styles.state}>
    <View style={[styles.circle, { backgroundColor: state.color }]}>
      <Image source={state.icon} tintColor="white" style={styles.icon} />
    </View>
    <Text style={[styles.stateText, { color: state.color }]}>{children}</Text>
  </View>
);

const circle = actuatedNormalize(18);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
  },
  first: { borderTopWidth: 0 },
  main: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: 10,
    minHeight: actuatedNormalize(60),
    paddingVertical: 10,
  },
  texts: { flex: 1, gap: 5 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  state: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  circle: {
    alignItems: 'center',
    borderRadius: circle / 2,
    height: circle,
    justifyContent: 'center',
    width: circle,
  },
  icon: { height: circle * 0.65, width: circle * 0.65 },
  stateText: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
  join: {
    borderColor: Colors.sessionJoinButtonColor,
    borderRadius: 7,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 38,
    paddingHorizontal: 14,
  },
  active: { backgroundColor: Colors.sessionJoinButtonColor },
  joinText: {
    color: Colors.sessionJoinButtonColor,
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(14),
  },
  activeText: { color: 'white' },
});
