import { editionConfig } from '@/core/edition';
import { RTLLanguages } from '@/core/language';
import { chooseLanguage } from '@/core/language/chooseLanguage';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import { restartWithState } from '@/core/session/restart';
import { store } from '@/core/store';
import { changeDirection } from '@/core/store/settings';
import { setLayoutDirection } from '@/platform/direction';

/** Everything is drawn anew in the chosen language; a layout turns only at a start of the app. */
export async function speak(id: number): Promise<void> {
  const { settings } = store.getState();
  if (id === settings.language) return;
  let isChosen = false;
  await perform(async () => {
    isChosen = await chooseLanguage(id);
  });
  if (!isChosen) return;
  // The sign-in must not choose again.
  editionConfig.languageChange = true;
  const isRightToLeft = RTLLanguages.includes(id);
  if (isRightToLeft === settings.languageIsRTL)
    return NavigationService.replace('Auth', { screen: 'Login' });
  setLayoutDirection(isRightToLeft);
  store.dispatch(changeDirection(isRightToLeft));
  await restartWithState();
}
