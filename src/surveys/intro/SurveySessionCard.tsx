/*
 * Draws a numbered card for each session of a survey. Each card holds its own folded state, and
 * while it is open the details below its title give the times, the halls and the instructors. A
 * tap on an instructor's name navigates to the instructor's page, taking the person and the
 * survey's number along.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { dateTimeText } from '@/core/rules';
import { fullName } from '@/core/text';
import { Colors, fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { FoldArrow } from '@/core/ui/FoldArrow';
import { ValueRow } from '@/core/ui/ValueRow';
import type { SurveySession } from '../records';
import { FactRow } from './FactRow';

interface ListProps {
  sessions?: SurveySession[];
  surveyID?: number;
}

/**
 * Without sessions the optional chaining gives undefined, which React renders as nothing, so the
 * caller needs no check. The key is the index, so a card's folded state belongs to its place in
 * the list and not to the session.
 */
export const SessionCards = ({ sessions, surveyID }: ListProps) =>
  sessions?.map((item, index) => (
    <SurveySessionCard key={index} item={item} index={index} surveyID={surveyID} />
  ));

interface Props {
  item: SurveySession;
  index: number;
  surveyID?: number;
}

/** A session that the survey is about; a tap on its title folds it. */
function SurveySessionCard({ item, index, surveyID }: Props) {
  const { session } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  // Each card starts open, and folding one leaves the others as they are.
  const [isOpen, setOpen] = useState(true);
  const color = isOpen ? Colors.primaryGreen : primaryTextColor;
  return (
    <View>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <Text style={[styles.title, { color }]}>{`${index + 1}. ${session}`}</Text>
        <FoldArrow isUnfolded={isOpen} size={14} color={color} />
      </Touchable>
      {isOpen && <Details item={item} surveyID={surveyID} />}
    </View>
  );
}

/**
 * Mounted only while the card is open. The route to the instructor carries `surveyID` under the
 * name `unitID`, with `survey: true` beside it.
 */
function Details({ item, surveyID }: Omit<Props, 'index'>) {
  const { start, end, sessionPlace, instructor } = useLanguage();
  // Entries without `personalInfo` are dropped here: of three where the first lacks it, two people
  // remain, at places 0 and 1. The instructor caption goes to place 0 of this array, so it still
  // stands beside the first person shown.
  const people = item.instructorList.flatMap(({ personalInfo }) => personalInfo ?? []);
  const calendar = require('@assets/images/calendarIcon.png');
  return (
    <>
      <FactRow icon={calendar} label={start} value={dateTimeText(item.startDate)} />
      <FactRow icon={calendar} label={end} value={dateTimeText(item.endDate)} />
      {item.halls.map(({ hallName, facilityName }, place) => (
        <FactRow
          key={place}
          icon={require('@assets/images/placeIcon.png')}
          label={sessionPlace}
          value={[hallName, facilityName].filter(Boolean).join('\n')}
        />
      ))}
      {people.map((person, place) => (
        <ValueRow
          key={place}
          icon={require('@assets/images/personIcon.png')}
          label={place === 0 ? instructor : ''}
          value={
            <Text
              accessibilityRole="link"
              style={styles.link}
              onPress={() =>
                void NavigationService.navigate('Instructor', {
                  instructor: person,
                  unitID: surveyID,
                  survey: true,
                })
              }
            >
              {fullName(person)}
            </Text>
          }
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: 20,
    minHeight: 44,
    paddingTop: 12,
  },
  title: { fontFamily: fontFamily.bold, fontSize: sized(16) },
  link: { color: Colors.unitTouchableTextColor },
});
