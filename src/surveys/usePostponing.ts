import { useEffect, useEffectEvent, useState } from 'react';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { handleSurveyBlacklist } from '@/core/store/survey';
import type { SurveyOrigin } from './records';

/**
 * Whichever way a survey is left, it isn't offered again; a compulsory one hands over nothing.
 * Answers with what does so before a move: the next screen may ask at once which surveys wait.
 */
export function usePostponing(hideSurveyData: SurveyOrigin['hideSurveyData']): () => void {
  const [owner] = useState(sessionOwner);
  const postpone = () => {
    if (hideSurveyData && owner === sessionOwner())
      store.dispatch(handleSurveyBlacklist(hideSurveyData));
  };
  // Not every way out tells the screen before it is taken away.
  const leave = useEffectEvent(postpone);
  useEffect(() => () => leave(), []);
  return postpone;
}
