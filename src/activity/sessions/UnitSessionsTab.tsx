import { ScrollView, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { getActiveSession, writtenDate } from '@/core/rules';
import { actuatedNormalize, designWidth } from '@/core/ui';
import type { SessionRecord, UnitRecord } from '@/net/records';
import type { OtherActivity } from '@/net/units';
import { AboutRow, Section } from '../about/AboutRow';
import type { GetActivityDetail } from '../screen/context';

export interface UnitSessionsTabProps {
  sessions: readonly SessionRecord[];
  unit: UnitRecord;
  /** The activities with this content that the user takes part in. */
  registered: readonly OtherActivity[];
  /** Loads the unit's page again; true shows it as a pull does. */
  sessionRefreshFunc: (byPull?: boolean) => Promise<void>;
  /** There when the page was opened from an activity. */
  getActivityDetail?: GetActivityDetail;
}

/** When and where the meetings of a class are. */
export function UnitSessionsTab({ sessions, registered }: UnitSessionsTabProps) {
  const { session: name, start, end } = useLanguage();
  const dateText = (date: string) => writtenDate(date, 'DD MMMM YYYY  HH:mm');
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {sessions.map((session, index) => (
        <Section key={session.id}>
          <AboutRow label={`${index + 1}. ${name}`}>
            {registered.length > 0 && getActiveSession([session]).sessionState}
          </AboutRow>
          <AboutRow label={start}>{dateText(session.startsOn)}</AboutRow>
          <AboutRow label={end}>{dateText(session.endsOn)}</AboutRow>
        </Section>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: actuatedNormalize(32), paddingHorizontal: designWidth / 18 },
});
