import { useEffect } from 'react';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { alreadyLoggedInAndStarting } from '@/core/session/start';
import { store } from '@/core/store';
import { setFirstLogin } from '@/core/store/loginInfo';
import { gaSendView } from '@/net/usageLogs';
import { createNewPasswordUsingValidPassword } from '@/net/system';
import {
  changePassword,
  CriteriaLink,
  PasswordForm,
  useCriteria,
  usePasswordHeader,
  type PasswordPage,
} from '@/signin';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    SettingsPassword: {
      /** The password has expired: nobody leaves before a new one is set. */
      closeHeaderLeft?: boolean;
    };
  }
}

const openSettings = () => void NavigationService.navigate('Settings');

/** Only now is a first sign-in over: whoever starts the app anew before it is greeted too. */
function openAbout(): void {
  store.dispatch(setFirstLogin(false));
  NavigationService.replace('App', {
    screen: 'OtherAbout',
    params: { continueButtonEnabled: true },
  });
}

function goOn(text: string, forced: boolean): void {
  const { congrats: header, continue: buttonText } = language;
  const info = { header, text, buttonText };
  if (!forced) {
    store.dispatch(setFirstLogin(false));
    store.dispatch(show(modals.info, { ...info, func: openSettings }));
    return;
  }
  store.dispatch(show(modals.lockedInfo, { ...info, func: openAbout }));
  // A session that was resumed here had to wait for the password.
  void alreadyLoggedInAndStarting();
}

const save = (forced: boolean) => (old: string, newPassword: string, page: PasswordPage) => {
  const userToken = store.getState().loginInfo.data?.userToken ?? '';
  return changePassword(
    {
      newPassword,
      send: () => createNewPasswordUsingValidPassword(old, newPassword, userToken),
      goOn: (message) => goOn(message, forced),
      tellNoAnswer: (func) => store.dispatch(show(modals.connectionError, { func })),
    },
    page,
  );
};

/** A new password, for whoever knows the old one. */
export default function SettingsPassword() {
  const { closeHeaderLeft } = useParams('SettingsPassword');
  const forced = closeHeaderLeft === true;
  const texts = useLanguage();
  const criterias = useCriteria();
  usePasswordHeader(texts.changePassword, forced);
  useEffect(() => gaSendView('SettingsPasswordChange'), []);
  return (
    <PasswordForm asksForOld forced={forced} button={texts.change} save={save(forced)}>
      <CriteriaLink label={texts.whatArePasswordCriterias} criterias={criterias} />
    </PasswordForm>
  );
}
