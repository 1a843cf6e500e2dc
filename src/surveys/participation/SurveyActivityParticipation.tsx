/*
 * Holds the participation form of one activity and takes it from the opened survey to the
 * finishing modal. The survey is turned into a form once, Questions changes that form, and
 * finishing checks first that nothing is missing and then that the dates fit. Only then is the
 * form turned into an answer and given to the modal through the store, together with a way to ask
 * the server whether it has arrived.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { store } from '@/core/store';
import { useThemeColors } from '@/core/ui';
import { getActivityParticipationSurvey } from '@/net/surveys';
import { gaSendView } from '@/net/usageLogs';
import { SurveyHeader } from '../form/SurveyHeader';
import { useHeldSurvey } from '../useHeldSurvey';
import { answerOf, datesFault, formOf } from './participationForm';
import { Questions } from './Questions';
import { buttonCondition, shownQuestions } from './asked';
import type { BudgetSurvey, ParticipationParams, ParticipationSurveyAnswer } from './records';

/**
 * Passing a survey through the form and back gives it the same key order and date style as an
 * answer, so the two can be compared as text. A stored "2026-05-04T14:00:00" becomes "2026-05-04
 * 14:00".
 */
const storedIn = (survey: BudgetSurvey) => JSON.stringify(answerOf(formOf(survey), survey));

/** Whether the server has this answer, and hadn't when the form was opened. */
async function hasArrived(answer: ParticipationSurveyAnswer, opened: BudgetSurvey) {
  const { data } = await getActivityParticipationSurvey(opened.activityID);
  const stored = data.budgetSurvey && storedIn(data.budgetSurvey);
  // If the answer equals what was stored at opening, finding it on the server proves nothing about
  // this sending, so the result is false. It is also false when no survey comes back.
  return stored === JSON.stringify(answer) && stored !== storedIn(opened);
}

/** Asks participants whether they come, from where, and for which nights. */
export default function SurveyActivityParticipation() {
  const params = useParams('SurveyActivityParticipation');
  useEffect(() => gaSendView('SurveyActivityParticipation'), []);
  // The form is read from the survey only on mounting. The key remounts it for another activity,
  // which would otherwise inherit the previous answers.
  return <OneForm key={params.budgetSurvey.activityID} {...params} />;
}

function OneForm(params: ParticipationParams) {
  const { budgetSurvey: survey, isCompulsory = false, imageActivity, fromSurveyList } = params;
  const { backgroundColor } = useThemeColors();
  const navigation = useNavigation();
  const [stored] = useState(() => formOf(survey));
  const [form, change] = useState(stored);
  // Compared by identity: each update makes a new object, so going back to the first answer still
  // counts as a change.
  const screen = useHeldSurvey(isCompulsory, form !== stored);
  // A layout effect runs before the screen is painted, so the navigator's header doesn't flash
  // above SurveyHeader.
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: false, gestureEnabled: !isCompulsory }),
    [navigation, isCompulsory],
  );
  // A compulsory one is left only by finishing it.
  useScreenBackKey(() => true, isCompulsory);

  function finishSurvey(): void {
    const refuse = (text2: string) => store.dispatch(show(modals.error, { text2 }));
    const { canFinish, count } = buttonCondition(survey, form);
    // Completeness comes first, because datesFault finds no fault in a stay without an arrival or
    // a departure date.
    if (!canFinish) return void refuse(language.mustQuestions);
    // Dates that aren't asked for can't be put right here either.
    const fault = shownQuestions(survey, form).dates && datesFault(form, survey);
    // Runs without a fault too, which clears the marks of an earlier refusal.
    change((current) => ({ ...current, failAll: Boolean(fault) }));
    // The fault is itself a key of the language catalog, so a new kind of fault needs a text of
    // the same name.
    if (fault) return void refuse(language[fault]);
    const answer = answerOf(form, survey);
    store.dispatch(
      show(modals.surveyFinish, {
        activityID: survey.activityID,
        header: language.finishSurvey,
        text: language.areYouSureToFinishSurvey,
        numberOfQuestions: count,
        notAnsweredFunc: 0,
        survey: answer,
        // Bound to the very answer that is handed over, so later changes to the form don't affect
        // the comparison.
        hasArrived: () => hasArrived(answer, survey),
        surveyType: -1,
        fromSurveyList,
        form: screen,
        isCompulsory: survey.isCompulsory,
      }),
    );
  }

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <SurveyHeader
        info={{ surveyName: survey.activity, activityPhotoUrl: imageActivity }}
        finish={finishSurvey}
      />
      <Questions survey={survey} form={form} change={change} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
