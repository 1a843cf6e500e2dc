import { useEffect, useEffectEvent, type RefObject } from 'react';
import { NavigationService } from '@/core/navigation';
import { alreadyLoggedInAndStarting } from '@/core/session/start';
import { store, useAppSelector } from '@/core/store';
import { setFirstLogin } from '@/core/store/loginInfo';
import { mustSetPassword, sessionOwner } from '@/core/store/owner';

/** The password that this page demands may be set on another page of the browser: then the app goes on. */
export function useSetElsewhere(
  forced: boolean,
  isSetHere: RefObject<boolean>,
  letGo: () => void,
): void {
  const isDue = useAppSelector(mustSetPassword);
  const goOn = useEffectEvent(() => {
    if (isSetHere.current || !sessionOwner()) return;
    letGo();
    store.dispatch(setFirstLogin(false));
    NavigationService.replace('App', { screen: 'Home' });
    // A session that was resumed here had to wait for the password.
    void alreadyLoggedInAndStarting();
  });
  useEffect(() => {
    if (forced && !isDue) goOn();
  }, [forced, isDue]);
}
