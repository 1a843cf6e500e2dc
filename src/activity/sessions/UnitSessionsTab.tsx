import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { GetActivityDetail } from '@/core/navigation/followUnit';
import { getActiveSession } from '@/core/rules';
import { designWidth, useThemeColors } from '@/core/ui';
import type { SessionRecord, UnitRecord } from '@/net/records';
import type { OtherActivity } from '@/net/units';
import { RegisterButton } from '../registration/RegisterButton';
import { checkIn, useCanCheckIn } from './checkIn';
import { SessionDetails } from './SessionDetails';
import { SessionRow } from './SessionRow';

interface Props {
  sessions: readonly SessionRecord[];
  unit: UnitRecord;
  /** The activities with this content that the user takes part in. */
  registered: readonly OtherActivity[];
  /** Loads the unit's page again; true shows it as a pull does. */
  sessionRefreshFunc: (byPull?: boolean) => Promise<void>;
  /** There when the page was opened from an activity. */
  getActivityDetail?: GetActivityDetail;
}

/** The meetings of a class, one of them with all that is known about it. */
export function UnitSessionsTab(props: Props) {
  const { sessions, unit, registered, sessionRefreshFunc, getActivityDetail } = props;
  const { goToActivity } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const isRegistered = registered.length > 0;
  const canCheckIn = useCanCheckIn(unit, isRegistered);
  const [open, setOpen] = useOpenSession(sessions);

  async function attend(session: SessionRecord): Promise<void> {
    if (!(await checkIn(unit, session))) return;
    getActivityDetail?.(unit.activity).catch(() => undefined);
    await sessionRefreshFunc(true);
  }

  return (
    <View style={[styles.tab, { backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.list}>
        {sessions.map((session, index) => (
          <View key={session.id}>
            <SessionRow
              session={session}
              unit={unit}
              isRegistered={isRegistered}
              number={index + 1}
              isOpen={index === open}
              onPress={() => setOpen(index === open ? -1 : index)}
            />
            {index === open && (
              <SessionDetails
                session={session}
                unit={unit}
                onCheckIn={canCheckIn(session) ? () => void attend(session) : undefined}
              />
            )}
          </View>
        ))}
      </ScrollView>
      <RegisterButton label={goToActivity} onPress={() => NavigationService.goBack()} />
    </View>
  );
}

/** Opens on the session that matters now, and again when the list has been loaded anew. */
function useOpenSession(sessions: readonly SessionRecord[]) {
  const [shown, setShown] = useState(sessions);
  const [open, setOpen] = useState(() => getActiveSession(sessions).targetIndex);
  if (shown !== sessions) {
    setShown(sessions);
    setOpen(getActiveSession(sessions).targetIndex);
  }
  return [open, setOpen] as const;
}

const edge = designWidth / 18;

const styles = StyleSheet.create({
  tab: { flex: 1 },
  list: { paddingBottom: edge, paddingHorizontal: edge },
});
