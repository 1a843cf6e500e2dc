import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setFirstLogin } from '@/core/store/loginInfo';
import { StyleVariables } from '@/core/ui';
import { routeOpeningPush } from '@/core/links/tappedPushes';
import { createNewPassword } from '@/net/system';
import { changePassword, type PasswordPage } from './changePassword';
import { CriteriaLink, useCriteria } from './CriteriaLink';
import { PasswordForm } from './PasswordForm';

const backDropOpacity = StyleVariables.loginBackdropOpacity;

function goOn(text: string): void {
  const { congrats: header, continue: buttonText } = language;
  store.dispatch(show(modals.info, { header, text, buttonText, backDropOpacity }));
  store.dispatch(setFirstLogin(false));
  void NavigationService.navigate('Home');
  // Pushes had to wait for the password.
  void routeOpeningPush();
}

function saveNewPassword(newPassword: string, repeated: string, page: PasswordPage) {
  if (newPassword !== repeated) {
    page.markWrong();
    store.dispatch(show(modals.error, { text: language.reenterNewPassword }));
    return;
  }
  return changePassword({ newPassword, send: () => createNewPassword(newPassword), goOn }, page);
}

/** A new password for somebody who is signed in and needn't give the old one. */
export function NewPasswordForm({ forced = false }: { forced?: boolean }) {
  const { passwordCriteria, save } = useLanguage();
  // The last rule is about the old password.
  const criterias = useCriteria()?.slice(0, -1);
  return (
    <PasswordForm forced={forced} button={save} save={saveNewPassword}>
      {criterias && (
        <CriteriaLink
          label={passwordCriteria}
          criterias={criterias}
          backDropOpacity={backDropOpacity}
        />
      )}
    </PasswordForm>
  );
}
