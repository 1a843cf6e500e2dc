import { useEffect } from 'react';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { gaSendView } from '@/net/usageLogs';
import { NewPasswordForm } from './NewPasswordForm';
import { usePasswordHeader } from './usePasswordHeader';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    CreatePassword: {
      /** Nobody leaves before the password is set. */
      closeHeaderLeft?: boolean;
    };
  }
}

export default function CreatePassword() {
  const { closeHeaderLeft } = useParams('CreatePassword');
  const { createNewPassword } = useLanguage();
  const forced = closeHeaderLeft === true;
  usePasswordHeader(createNewPassword, forced);
  // The reports know the screen by this spelling.
  useEffect(() => gaSendView('SettingsPasswordCraate'), []);
  return <NewPasswordForm forced={forced} />;
}
