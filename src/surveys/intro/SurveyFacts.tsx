/*
 * Lays out the facts of one loaded survey from top to bottom: the head, rows for its kind,
 * activity, course and number of questions, then its sessions and two HTML texts. The values come
 * from the record and the captions from the language; `params` goes to the head as it is and gives
 * the session cards their `surveyID`. No state is kept here.
 */
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { HtmlPart } from '@/core/ui/HtmlPart';
import type { SurveyRecord } from '../records';
import { ActivityRow, CourseRow, FactRow, KindRow } from './FactRow';
import { IntroHead } from './IntroHead';
import { SessionCards } from './SurveySessionCard';

interface Props {
  record: SurveyRecord;
  params: SurveyDetailParams;
}

export function SurveyFacts({ record, params }: Props) {
  const { numOfQuestions, coverLetter, description } = useLanguage();
  const { info } = record.survey;
  return (
    <>
      <IntroHead
        picture={info.activityPhotoUrl}
        name={info.surveyName}
        endsOn={info.endDate}
        params={params}
      />
      <KindRow kind={info.surveyType} />
      <ActivityRow title={info.activity} />
      <CourseRow title={info.education} />
      <FactRow
        icon={require('@assets/images/questionIcon.png')}
        label={numOfQuestions}
        value={info.numberOfQuestions}
      />
      <SessionCards sessions={record.activityUnit?.sessions} surveyID={params.surveyID} />
      <HtmlPart title={coverLetter} html={info.surveyCoverLetter} style={styles.letter} />
      <HtmlPart title={description} html={info.surveyDescription} style={styles.letter} />
    </>
  );
}

/**
 * One style for both HTML texts, so that the letter and the description keep the same side
 * margins.
 */
const styles = StyleSheet.create({ letter: { marginHorizontal: 20 } });
