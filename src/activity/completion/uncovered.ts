import { AppState } from 'react-native';
import { store } from '@/core/store';

const isCovered = () => {
  const { show, showAwards, showCongrats } = store.getState().modal;
  // Nobody can close anything while the phone is in the pocket, and podcasts play on.
  return AppState.currentState !== 'background' && (show || showAwards || showCongrats);
};

/** Waits until the user has closed every dialog and card above the screen. */
export async function uncovered(): Promise<void> {
  while (isCovered())
    await new Promise<void>((resolve) => {
      const stop = store.subscribe(() => {
        stop();
        resolve();
      });
    });
}
