import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { useThemeColors } from '@/core/ui';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { Spinner } from '@/core/ui/Spinner';
import { ParticipationFacts } from './ParticipationFacts';
import { startSurvey } from './startSurvey';
import { SurveyFacts } from './SurveyFacts';
import { useIntro } from './useIntro';

/** The page in front of a survey. */
export default function SurveyDetail() {
  const params = useParams('SurveyDetail');
  const { surveyID, activityID, unitID } = params;
  return <OneSurvey key={[surveyID, activityID, unitID].join()} params={params} />;
}

/** Nobody starts before they have seen what it is about. */
const readingTime = 1500;

function OneSurvey({ params }: { params: SurveyDetailParams }) {
  const { start1, noData } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const { intro, isEmpty } = useIntro(params);
  const [isReadingTime, setReadingTime] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setReadingTime(false), readingTime);
    return () => clearTimeout(timer);
  }, []);
  const { survey, participation } = intro ?? {};
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={styles.screen}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          {survey && <SurveyFacts record={survey} params={params} />}
          {participation && <ParticipationFacts record={participation} params={params} />}
          {isEmpty && (
            <EmptyStateView
              couldntFindIcon={require('@assets/images/bookIcon.png')}
              couldntFindText={noData}
            />
          )}
        </ScrollView>
        {(!intro || (isReadingTime && !isEmpty)) && (
          <View style={styles.wait}>
            <Spinner />
          </View>
        )}
      </View>
      <ButtonBar>
        <BarButton
          text={start1}
          disabled={isReadingTime || !intro || isEmpty}
          onPress={() => intro && startSurvey(intro, params)}
        />
      </ButtonBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, paddingBottom: 24 },
  wait: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
