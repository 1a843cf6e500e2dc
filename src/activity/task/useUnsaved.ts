import { usePreventRemove, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { askBeforePageCloses } from '@/platform/pageClosing';

export const askToLose = (leave: () => void) =>
  store.dispatch(
    show(modals.yesCancel, { text: language.TaskSendedAreYouSureModalText, handlePressYes: leave }),
  );

/** Whatever way the user leaves the screen with something unsaved, they are asked first. */
export function useUnsaved(isUnsaved: boolean, discard: () => void): void {
  const navigation = useNavigation();
  usePreventRemove(isUnsaved, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // Whoever is signed out can't stay.
    if (action.type === 'REPLACE' || action.type === 'RESET') leave();
    else
      askToLose(() => {
        discard();
        leave();
      });
  });
  useEffect(() => (isUnsaved ? askBeforePageCloses() : undefined), [isUnsaved]);
}
