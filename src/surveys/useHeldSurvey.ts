import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { letGo } from '@/core/navigation/held';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useLeave } from '@/core/navigation/useLeave';
import { screenNotShown } from '@/core/session/unshownSurveys';
import type { FormScreen } from './records';

const routes = ['SurveyDetail', 'Survey', 'SurveyActivityParticipation'];

/** The form of a survey with answers in it, or one that must be answered. */
export function useHeldSurvey(isCompulsory: boolean, isChanged: boolean): FormScreen {
  const navigation = useNavigation();
  const { leaveBoth } = useLeave();
  useHeldScreen(isCompulsory || isChanged, {
    isDuty: isCompulsory,
    isEntered: isChanged,
  });
  const isReleased = useRef(false);
  const pages = () => navigation.getState()?.routes.filter(({ name }) => routes.includes(name));
  return {
    // The page in front of a compulsory survey holds the user too.
    letGo: () => pages()?.forEach(({ key }) => letGo(key)),
    takeAway: leaveBoth,
    release: () => {
      isReleased.current = true;
    },
    isReleased: () => isReleased.current,
    giveUp: () => pages()?.forEach(screenNotShown),
  };
}
