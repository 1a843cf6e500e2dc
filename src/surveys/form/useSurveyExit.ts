import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { NavigationService } from '@/core/navigation';
import { useBackKey } from '@/platform/back';
import { openSurveyList } from '../openSurveyList';
import type { SurveyParams } from '../records';
import { usePostponing } from '../usePostponing';

const information = 0;

function goBack({ surveyType, fromSurveyList }: SurveyParams): void {
  if (fromSurveyList) openSurveyList();
  else if (surveyType === information) void NavigationService.navigate('Home');
  else NavigationService.doubleGoBack();
}

/** A compulsory survey is left only by finishing it; another that is left is postponed. */
export function useSurveyExit(params: SurveyParams, isHeld: boolean): () => void {
  const navigation = useNavigation();
  const postpone = usePostponing(isHeld ? null : params.hideSurveyData);
  const leave = () => {
    postpone();
    goBack(params);
  };
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: false, gestureEnabled: !isHeld }),
    [navigation, isHeld],
  );
  useBackKey(() => {
    if (!isHeld) leave();
    return true;
  }, useIsFocused());
  return leave;
}
