import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { designWidth, fontFamily, sized, Text, useThemeColors } from '@/core/ui';
import { htmlMargin, HtmlView } from '@/core/ui/HtmlView';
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
      <Letter title={coverLetter} html={info.surveyCoverLetter} />
      <Letter title={description} html={info.surveyDescription} />
    </>
  );
}

function Letter({ title, html }: { title: string; html?: string | null }) {
  const { primaryTextColor: color } = useThemeColors();
  if (!html) return null;
  return (
    <View style={styles.letter}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {title}
      </Text>
      <HtmlView
        htmlText={html}
        specialWidth={designWidth - 2 * (margin - htmlMargin)}
        style={styles.html}
      />
    </View>
  );
}

const margin = 20;

const styles = StyleSheet.create({
  letter: { gap: 4, marginHorizontal: margin, paddingTop: 20 },
  html: { marginStart: -htmlMargin },
  title: { fontFamily: fontFamily.bold, fontSize: sized(17) },
});
