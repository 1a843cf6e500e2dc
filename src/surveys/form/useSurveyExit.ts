import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { NavigationService } from '@/core/navigation';
import { sessionOwner } from '@/core/session/owner';
import { store } from '@/core/store';
import { handleSurveyBlacklist } from '@/core/store/survey';
import { useBackKey } from '@/platform/back';
import { openSurveyList } from '../openSurveyList';
import type { SurveyParams } from '../records';

const information = 0;

function goBack({ surveyType, fromSurveyList }: SurveyParams): void {
  if (fromSurveyList) openSurveyList();
  else if (surveyType === information) void NavigationService.navigate('Home');
  else NavigationService.doubleGoBack();
}

/** A compulsory survey is left only by finishing it; another that is left is postponed. */
export function useSurveyExit(params: SurveyParams, isHeld: boolean): () => void {
  const navigation = useNavigation();
  const [owner] = useState(sessionOwner);
  const { hideSurveyData } = params;
  const leave = () => goBack(params);
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: false, gestureEnabled: !isHeld }),
    [navigation, isHeld],
  );
  useBackKey(() => {
    if (!isHeld) leave();
    return true;
  }, useIsFocused());
  useEffect(() => {
    if (isHeld || !hideSurveyData) return;
    return navigation.addListener('beforeRemove', () => {
      if (owner === sessionOwner()) store.dispatch(handleSurveyBlacklist(hideSurveyData));
    });
  }, [navigation, isHeld, hideSurveyData, owner]);
  return leave;
}
