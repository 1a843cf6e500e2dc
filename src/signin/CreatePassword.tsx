import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { StyleVariables } from '@/core/ui';
import { HeaderBackButton, HeaderTitle } from '@/core/ui/headers';
import { gaSendView } from '@/net/push';
import { useBackKey } from '@/platform/back';
import { NewPasswordForm } from './NewPasswordForm';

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
  const forced = closeHeaderLeft === true;
  const navigation = useNavigation();
  const { createNewPassword } = useLanguage();

  // The reports know the screen by this spelling.
  useEffect(() => gaSendView('SettingsPasswordCraate'), []);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => !forced && <HeaderBackButton />,
      headerTitle: () => (
        <HeaderTitle
          title={createNewPassword}
          headerTitleFontSize={StyleVariables.largeHeaderText}
        />
      ),
      gestureEnabled: false,
    });
  }, [createNewPassword, forced, navigation]);
  useBackKey(() => true, forced);

  return <NewPasswordForm />;
}
