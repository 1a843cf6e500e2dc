import { useNavigation } from '@react-navigation/native';
import { letGo } from '@/core/navigation/held';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useLeave } from '@/core/navigation/useLeave';
import type { FormScreen } from './records';

const routes = ['SurveyDetail', 'Survey', 'SurveyActivityParticipation'];

/** The form of a survey with answers in it, or one that must be answered. */
export function useHeldSurvey(isCompulsory: boolean, isChanged: () => boolean): FormScreen {
  const navigation = useNavigation();
  const { leaveBoth } = useLeave();
  useHeldScreen(() => isCompulsory || isChanged(), { isDuty: isCompulsory });
  return {
    // The page in front of a compulsory survey holds the user too.
    letGo: () =>
      navigation
        .getState()
        ?.routes.filter(({ name }) => routes.includes(name))
        .forEach(({ key }) => letGo(key)),
    takeAway: leaveBoth,
  };
}
