/*
 * Drives the intro from loading to leaving. The state of the load shows whether there is anything
 * to answer, and on that depend the back button, the hold on the screen and postponing. A failure
 * goes back and shows an error, while an empty reply is handed to the caller as `isEmpty`.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { screenNotShown } from '@/core/session/unshownSurveys';
import { store } from '@/core/store';
import { useHeader } from '@/core/ui/headers';
import { useLoad } from '@/core/ui/useLoad';
import { failureText } from '@/net/failure';
import { serverText } from '@/core/text/htmlWords';
import { usePostponing } from '../usePostponing';
import { isParticipation, loadIntro } from './loadIntro';

/**
 * Loads the survey. A compulsory one holds the user, unless there is nothing to answer; such a
 * survey isn't brought again until the next start.
 */
export function useIntro(params: SurveyDetailParams) {
  const { load } = useLoad(() => loadIntro(params));
  const isEmpty = load.state === 'ready' && !load.value.survey && !load.value.participation;
  // False while the load is still running, so a compulsory survey holds the user from the first
  // render and lets go once the reply is empty or the load fails.
  const hasNothing = isEmpty || load.state === 'failed';
  const isCompulsory = Boolean(params.isCompulsory);

  useHeader({ back: isCompulsory && !hasNothing ? false : undefined });
  useHeldScreen(isCompulsory && !hasNothing, { isDuty: true });
  const navigation = useNavigation();
  // A layout effect runs before the screen is painted, so the option is set earlier than a plain
  // effect would set it.
  useLayoutEffect(() => {
    if (isCompulsory) navigation.setOptions({ animation: 'none' });
  }, [navigation, isCompulsory]);
  usePostponing(isCompulsory || hasNothing ? null : params.hideSurveyData);
  useEffect(() => {
    if (hasNothing) screenNotShown({ name: 'SurveyDetail', params });
  }, [hasNothing, params]);

  const isFocused = useIsFocused();
  // A failure counts only while this screen is focused, since otherwise `goBack` would be called
  // with another screen in front. If the load fails while the screen is covered, the effect runs
  // when focus returns.
  const failure = load.state === 'failed' && isFocused ? load : undefined;
  useEffect(() => {
    if (!failure) return;
    const { reason } = failure;
    // For an ordinary survey the server's own text comes first, and `failureText` steps in when
    // that is null or undefined.
    const text = isParticipation(params)
      ? language.unexpectedError
      : (serverText(reason) ?? failureText(reason));
    NavigationService.goBack();
    store.dispatch(show(modals.error, { text }));
  }, [failure, params]);
  return { intro: load.state === 'ready' ? load.value : undefined, isEmpty };
}
