import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { getWebViewScreenTimeLog } from '@/core/session/screenTime';
import { store } from '@/core/store';
import { deleteAllInClassSession } from '@/core/store/inClassSessions';
import { gaSendView } from '@/net/usageLogs';
import { lockPortrait } from '@/platform/orientation';
import { openAnnouncements } from './openAnnouncements';
import type { ActivityDetailParams } from './params';

/** Some tablets can't be held in one orientation. */
export const holdPortrait = () => void lockPortrait().catch(() => undefined);

/** What happens once around the time that the user spends on the screen. */
export function useVisit(activityId: number, params: ActivityDetailParams): void {
  const arrive = useEffectEvent((isOpen: () => boolean) => {
    gaSendView('ActivityDetail');
    void openAnnouncements(activityId, isOpen);
    holdPortrait();
    const { fromPush, fromSuggested, navigateToCommentsParams: comments } = params;
    if (fromPush && comments && !fromSuggested)
      void NavigationService.navigate('CommentsMain', { ...comments, forActivity: true });
  });
  useEffect(() => {
    let isOpen = true;
    arrive(() => isOpen);
    return () => {
      isOpen = false;
      store.dispatch(deleteAllInClassSession());
      holdPortrait();
    };
  }, []);
}

/** The activity may have changed while the user was in another app. */
export function useReturnToApp(reload: () => Promise<void>): void {
  const comeBack = useEffectEvent(async () => {
    await reload();
    await getWebViewScreenTimeLog();
  });
  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      if (last === 'background' && state === 'active') void comeBack();
      last = state;
    });
    return () => subscription.remove();
  }, []);
}
