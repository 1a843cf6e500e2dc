import { View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { dateTimeText } from '@/core/rules';
import { fullName } from '@/core/text';
import { htmlWords } from '@/core/text/htmlWords';
import type { SessionPerson, SessionRecord, UnitRecord } from '@/net/records';
import { AboutLink, AboutRow, Section } from '../about/AboutRow';
import { CheckInButton } from './CheckInButton';
import { Recordings } from './Recordings';

interface Props {
  session: SessionRecord;
  unit: UnitRecord;
  /** There when the user may say that they have come. */
  onCheckIn?: () => void;
}

export function SessionDetails({ session, unit, onCheckIn }: Props) {
  const { start, end, instructor, watcher, sessionPlace, address } = useLanguage();
  const { startsOn, endsOn, instructors, watchers, archiveList, hall, location } = session;
  const openInstructor = (person: SessionPerson) =>
    void NavigationService.navigate('Instructor', { instructor: person, unitID: unit.unitID });
  return (
    <View>
      <Section>
        <AboutRow icon={require('@assets/images/calendarIcon.png')} label={start}>
          {dateTimeText(startsOn)}
        </AboutRow>
        {endsOn && <AboutRow label={end}>{dateTimeText(endsOn)}</AboutRow>}
      </Section>
      <People
        icon={require('@assets/images/personIcon.png')}
        label={instructor}
        people={instructors}
        open={openInstructor}
      />
      <People icon={require('@assets/images/eyeIcon.png')} label={watcher} people={watchers} />
      {Boolean(archiveList?.length) && <Recordings list={archiveList!} />}
      {hall?.hallName && (
        <Section>
          <AboutRow icon={require('@assets/images/placeIcon.png')} label={sessionPlace}>
            {[hall.hallName, hall.facilityName].filter(Boolean).join('\n')}
          </AboutRow>
          {onCheckIn && <CheckInButton onPress={onCheckIn} />}
        </Section>
      )}
      {location && (
        <Section>
          <AboutRow icon={require('@assets/images/homeIcon.png')} label={address}>
            {htmlWords(location)}
          </AboutRow>
        </Section>
      )}
    </View>
  );
}

interface PeopleProps {
  icon: number;
  label: string;
  people?: SessionPerson[];
  open?: (person: SessionPerson) => void;
}

function People({ icon, label, people, open }: PeopleProps) {
  if (!people?.length) return null;
  return (
    <Section>
      {people.map((person, index) => (
        <AboutRow
          key={index}
          icon={index === 0 ? icon : undefined}
          label={index === 0 ? label : undefined}
        >
          {open ? (
            <AboutLink onPress={() => open(person)}>{fullName(person)}</AboutLink>
          ) : (
            fullName(person)
          )}
        </AboutRow>
      ))}
    </Section>
  );
}
