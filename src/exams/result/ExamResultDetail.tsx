/*
 * Loads the result of one unit and shows it under a header card with three tabs. The loaded value
 * goes from loadResult through Loaded to ResultPage, which passes it whole to the active tab, so
 * switching tabs loads nothing. From there the questions and the exam are handed on to the
 * ExamResult screen.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { useLoad } from '@/core/ui/useLoad';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { ExamResultHeaderCard } from './ExamResultHeaderCard';
import { loadResult, type Result } from './loadResult';
import { AboutExam, CriteriaResult, GeneralResult } from './ResultTabs';

/** How a finished exam went. */
export default function ExamResultDetail() {
  const { unit, title, getActivityDetail } = useParams('ExamResultDetail');
  const { backgroundColor } = useThemeColors();
  const result = useLoad(() => loadResult(unit.id));
  // The reload is started but not awaited, so the user leaves at once while the activity is
  // fetched.
  const reloadAndLeave = () => {
    void getActivityDetail?.(unit.activity);
    NavigationService.goBack();
  };
  // Without getActivityDetail there is nothing to reload, and the header gets no back handler from
  // here.
  useHeader({ title, back: getActivityDetail && reloadAndLeave });
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <Loaded from={result}>{(value) => <ResultPage result={value} />}</Loaded>
    </View>
  );
}

/**
 * The order must match that of the names in ResultPage: both are read with the same index.
 */
const parts = [GeneralResult, CriteriaResult, AboutExam];

function ResultPage({ result }: { result: Result }) {
  const { generalResult, distributionByCriteria, about, seeResults } = useLanguage();
  const [active, setActive] = useState(0);
  const { unit, exam, questions } = result;
  const tabs = [generalResult, distributionByCriteria, about];
  // The index starts at 0 and is set only by tabs made from the three names, so there is a part
  // for it.
  const Part = parts[active]!;
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <ExamResultHeaderCard unit={unit} title={exam.title} />
        <TopTabBar
          tabData={tabs.map((name, index) => ({ name, index }))}
          active={active}
          renderItem={({ name, index }) => (
            <TopTab name={name} isActive={index === active} onPress={() => setActive(index)} />
          )}
        />
        <Part result={result} />
      </ScrollView>
      {questions.length > 0 && (
        <ButtonBar>
          <BarButton
            text={seeResults}
            onPress={() => void NavigationService.navigate('ExamResult', { questions, exam })}
          />
        </ButtonBar>
      )}
    </>
  );
}

/**
 * The padding keeps the last row clear of the page's end.
 */
const styles = StyleSheet.create({ screen: { flex: 1 }, page: { paddingBottom: 24 } });
