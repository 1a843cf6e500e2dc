import { NavigationService } from '../navigation';
import { untilIdle } from '../navigation/arrivals';
import { store } from '../store';
import { mustSetPassword, sessionOwner } from '../store/owner';
import { passwordChangeControl } from './start';

/** The new session of somebody who was in the app already may say that their password has expired. */
async function leadToNewPassword(): Promise<void> {
  const owner = sessionOwner();
  await untilIdle();
  // Whoever is only coming in is led there by the first screen.
  if (owner !== sessionOwner() || NavigationService.getActiveScreen() === 'Login') return;
  passwordChangeControl();
}

let known = { owner: sessionOwner(), isDue: mustSetPassword() };
store.subscribe(() => {
  const before = known;
  known = { owner: sessionOwner(), isDue: mustSetPassword() };
  if (known.isDue && !before.isDue && known.owner && known.owner === before.owner)
    void leadToNewPassword();
});
