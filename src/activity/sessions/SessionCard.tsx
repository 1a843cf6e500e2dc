import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { getActiveSession, dateRangeText } from '@/core/rules';
import { fullName } from '@/core/text';
import type { SessionRecord, UnitRecord } from '@/net/records';
import { CardText } from '../cards/CardText';
import { UnitCardButton } from '../cards/UnitCardButton';
import { UnitCardFrame } from '../cards/UnitCardFrame';
import { useActivityScreen } from '../screen/context';

interface Props {
  unit: UnitRecord;
  isRegistered: boolean;
  place?: (session: SessionRecord) => string;
  /** What can be done about the session. */
  action: (session: SessionRecord) => ReactNode;
}

/** The session of a class that matters now, and the way to all of them. */
export function SessionCard({ unit, isRegistered, place, action }: Props) {
  const { allSessions, detail, instructor } = useLanguage();
  const { onDetailPress } = useActivityScreen();
  const { targetSession: session, sessionState } = getActiveSession(unit.sessions);
  if (!session)
    return (
      <UnitCardFrame unit={unit}>
        <UnitCardButton size="small" text={detail} onPress={() => onDetailPress(unit)} />
      </UnitCardFrame>
    );
  const teacher = session.instructors?.[0];
  const lines = [
    dateRangeText(session.startsOn, session.endsOn),
    place?.(session),
    teacher && `${instructor}: ${fullName(teacher)}`,
  ].filter(Boolean);
  return (
    <UnitCardFrame unit={unit}>
      <View style={styles.texts}>
        {isRegistered && sessionState !== '' && (
          <CardText isHeading numberOfLines={1}>
            {sessionState}
          </CardText>
        )}
        {lines.map((line, index) => (
          <CardText key={index} numberOfLines={1}>
            {line}
          </CardText>
        ))}
      </View>
      {action(session)}
      <UnitCardButton size="big" text={allSessions} onPress={() => onDetailPress(unit, true)} />
    </UnitCardFrame>
  );
}

const styles = StyleSheet.create({
  texts: { maxWidth: '100%' },
});
