import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { sessionOwner } from '@/core/session/owner';
import { store } from '@/core/store';
import { handleSurveyBlacklist } from '@/core/store/survey';
import type { SurveyOrigin } from './records';

/** Whichever way a survey is left, it isn't offered again; a compulsory one hands over nothing. */
export function usePostponing(hideSurveyData: SurveyOrigin['hideSurveyData']): void {
  const navigation = useNavigation();
  const [owner] = useState(sessionOwner);
  useEffect(() => {
    if (!hideSurveyData) return;
    return navigation.addListener('beforeRemove', () => {
      if (owner === sessionOwner()) store.dispatch(handleSurveyBlacklist(hideSurveyData));
    });
  }, [navigation, hideSurveyData, owner]);
}
