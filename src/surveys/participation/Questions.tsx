/*
 * Renders the attendance, city, accommodation and stay questions of one survey as a scrolling
 * page. It holds no answers itself: the form comes in from the parent, and each control sends back
 * an updater built on the functions of participationForm. The new form comes down again, and
 * shownQuestions then decides which questions appear and under which number. An answer can
 * therefore reveal or remove the questions below it.
 */
import { useMemo, type Dispatch, type SetStateAction } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { designHeight } from '@/core/ui';
import { DropDown } from '@/core/ui/form/DropDown';
import { ChoiceRow } from './ChoiceRow';
import { FacilityRow } from './FacilityRow';
import {
  activityDates,
  answeredDate,
  attend,
  onOptionAccommodationPressed,
  pickDate,
  yes,
  type DateName,
  type ParticipationForm,
} from './participationForm';
import { Question } from './Question';
import { convertBudgetSurveyData, shownQuestions, type QuestionArray } from './asked';
import type { BudgetSurvey } from './records';
import { StayField } from './StayField';

interface Props {
  survey: BudgetSurvey;
  form: ParticipationForm;
  /**
   * Handlers here pass a function and not a finished form, so two quick presses build on each
   * other and the second can't overwrite the first with an outdated copy.
   */
  change: Dispatch<SetStateAction<ParticipationForm>>;
}

/** The questions that concern the user, on one page. */
export function Questions({ survey, form, change }: Props) {
  const texts = useLanguage();
  // Rebuilt when the survey or the language changes, not after each answer.
  const questionArray = useMemo(() => convertBudgetSurveyData(survey, texts), [survey, texts]);
  const { questionParticipation, questionTransportation } = questionArray;
  // A question that isn't shown has no number here, and the numbers start at 1. The && checks
  // below rely on that: React Native would try to draw a 0 as bare text outside a Text, which
  // fails.
  const shown = shownQuestions(survey, form);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      {shown.attendance && (
        <Question number={shown.attendance} text={questionParticipation.text}>
          {questionParticipation.choices.map(({ label, value }) => (
            <ChoiceRow
              key={value}
              label={label}
              isChosen={form.isSelected === value}
              onChoose={() => change((current) => attend(current, value))}
            />
          ))}
        </Question>
      )}
      {shown.transportation && (
        <Question number={shown.transportation} text={questionTransportation.text}>
          <DropDown
            onPage
            label={questionTransportation.text}
            placeholder={texts.pleaseSelectCity}
            choices={questionTransportation.choices}
            value={form.city}
            onChoose={(city) => change((current) => ({ ...current, city }))}
          />
        </Question>
      )}
      {shown.transportation && !survey.accommodationConfirmation && <View style={styles.room} />}
      {shown.accommodation && (
        <Accommodation
          questionArray={questionArray}
          form={form}
          change={change}
          number={shown.accommodation}
        />
      )}
      {shown.dates && <Stay survey={survey} form={form} change={change} number={shown.dates} />}
    </ScrollView>
  );
}

interface AccommodationProps extends Omit<Props, 'survey'> {
  number: number;
  /**
   * Carries the survey's own fields as well, which is why the survey is left out of these props.
   */
  questionArray: QuestionArray;
}

function Accommodation({ number, questionArray, form, change }: AccommodationProps) {
  const { questionAccomodation, questionAccomodationPlace: places } = questionArray;
  // The question array stands in for the survey, whose activity dates are needed when the answer
  // is yes. Pressing yes again keeps the facility and the dates; pressing no clears both.
  const choose = (value: number) =>
    change((current) => onOptionAccommodationPressed(current, value, questionArray));
  return (
    <Question number={number} text={questionAccomodation.text}>
      {questionAccomodation.choices.map(({ label, value }) => (
        <View key={value}>
          <ChoiceRow
            label={label}
            isChosen={form.isSelectedAccommodation === value}
            onChoose={() => choose(value)}
          />
          {value === yes &&
            form.isSelectedAccommodation === yes &&
            places.choices.map((facility) => (
              <FacilityRow
                key={facility.id}
                facility={facility}
                label={places.label}
                isChosen={form.isSelectedSubAccomodation === facility.id}
                onChoose={() =>
                  change((current) => ({ ...current, isSelectedSubAccomodation: facility.id }))
                }
              />
            ))}
        </View>
      ))}
    </Question>
  );
}

function Stay({ number, survey, form, change }: Props & { number: number }) {
  const texts = useLanguage();
  // Fallback for a field without a value, as when the survey was stored with accommodation but no
  // dates. The picker then opens at the activity's own date or hour.
  const preset = activityDates(survey);
  // The answer and the start can differ. After a yes to accommodation the form may hold 2026-05-04
  // as a placeholder: the answer is null, so the label stays, while the picker opens at that day.
  // The mode hangs on the field's name, so a new time field has to end in "Hour".
  const field = (name: DateName, label: string) => (
    <StayField
      mode={name.endsWith('Hour') ? 'time' : 'date'}
      label={label}
      answer={answeredDate(form, name)}
      start={form[name] ?? preset[name]}
      hasFailed={form.failAll}
      onConfirm={(value) => change((current) => pickDate(current, name, value))}
    />
  );
  return (
    <Question number={number} text={texts.selectEntryExitDate}>
      <View style={styles.row}>
        {field('date', texts.yourStartDate)}
        {field('dateHour', texts.yourStartHour)}
      </View>
      <View style={styles.row}>
        {field('dateExit', texts.yourExitDate)}
        {field('dateExitHour', texts.yourExitHour)}
      </View>
    </Question>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  /** The open list of cities needs it where nothing follows. */
  room: { height: designHeight / 4 },
  row: { flexDirection: 'row', gap: 10 },
});
