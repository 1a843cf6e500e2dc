/*
 * The screen turns its parameters into a form object, chooses a layout for the questions and opens
 * the finishing dialog. The form lives outside React state: the layouts read it and write to it,
 * and this component listens just for whether something has changed. That flag and the hold on a
 * compulsory survey go to useHeldSurvey, whose result is used both for leaving and by the dialog.
 * A survey without questions takes a separate path with a plain back button.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { useParams } from '@/core/navigation/useParams';
import { screenNotShown } from '@/core/session/unshownSurveys';
import { store } from '@/core/store';
import { useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { HeaderBackButton } from '@/core/ui/headers';
import { gaSendView } from '@/net/usageLogs';
import type { SurveyParams } from '../records';
import { useHeldSurvey } from '../useHeldSurvey';
import { finishData } from './finishSurvey';
import { GroupPages } from './GroupPages';
import { groupNamesOf } from './groupNames';
import { QuestionList } from './QuestionList';
import { QuestionPages } from './QuestionPages';
import { SurveyForm, useChanged } from './SurveyForm';
import { SurveyHeader } from './SurveyHeader';
import { useSurveyExit } from './useSurveyExit';

/** The form of a survey. */
export default function Survey() {
  const params = useParams('Survey');
  useEffect(() => gaSendView('Survey'), []);
  // The key remounts the screen for another survey; without it the form built for the first one
  // would be kept.
  return <OneSurvey key={params.survey.surveyID} params={params} />;
}

/** Time for a field to hand over its last words. */
const finishDelay = 500;

function OneSurvey({ params }: { params: SurveyParams }) {
  const { backgroundColor } = useThemeColors();
  // The form is built on the first render and then kept, so later params with the same surveyID
  // don't reset the answers.
  const [form] = useState(() => new SurveyForm(params));
  const { info } = params.survey;
  const isEmpty = form.questions.length === 0;
  const isHeld = Boolean(info.isCompulsory) && !isEmpty;
  const screen = useHeldSurvey(isHeld, useChanged(form));
  const leave = useSurveyExit(params, isHeld, screen.letGo);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A screen left during the delay must not open the dialog afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);
  const finishSurveyOnTouch = () => {
    // A second tap starts the delay anew, so two quick taps open one dialog.
    clearTimeout(timer.current);
    const open = () => {
      // The answers are read when the timer fires, not at the tap, so text handed over during the
      // delay is included.
      const data = finishData(params, form.answeredQuestions());
      store.dispatch(show(modals.surveyFinish, { ...data, form: screen }));
    };
    timer.current = setTimeout(open, finishDelay);
  };
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {isEmpty ? (
        <NoQuestions survey={params.survey} leave={leave} />
      ) : (
        <>
          <SurveyHeader info={info} finish={finishSurveyOnTouch} />
          <Questions form={form} info={info} />
        </>
      )}
    </View>
  );
}

function Questions({ form, info }: { form: SurveyForm; info: SurveyParams['survey']['info'] }) {
  // Just a 0 turns the numbers off; an absent value leaves them on.
  const isNumbered = info.showQuestionNumber !== 0;
  const hasGroups = groupNamesOf(form.questions).length > 0;
  if (info.takingShape === 2) return <QuestionPages form={form} isNumbered={isNumbered} />;
  // Shape 1 needs at least one group name; without any, the questions fall through to the plain
  // list, as with shape 0.
  if (info.takingShape === 1 && hasGroups)
    return <GroupPages form={form} isNumbered={isNumbered} />;
  return <QuestionList form={form} isNumbered={isNumbered} />;
}

/** Nobody is held by a survey that can't be answered, nor brought back to it. */
function NoQuestions({ survey, leave }: { survey: SurveyParams['survey']; leave: () => void }) {
  const { noData } = useLanguage();
  const { top } = useSafeAreaInsets();
  // This runs once the empty screen is mounted, without waiting for the user to leave.
  useEffect(() => screenNotShown({ name: 'Survey', params: survey }), [survey]);
  return (
    <View style={{ marginTop: top }}>
      <View style={styles.back}>
        <HeaderBackButton backFunction={leave} />
      </View>
      <EmptyStateView
        couldntFindIcon={require('@assets/images/ic_pencil.png')}
        couldntFindText={noData}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  back: { alignItems: 'flex-start', height: 52, justifyContent: 'center' },
});
