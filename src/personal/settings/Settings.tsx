import { useEffect } from 'react';
import { buildConfig } from '@/core/edition';
import { getLanguageName, useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { RouteName } from '@/core/navigation/routes';
import { sendsNewPasswords } from '@/core/rules/companySwitches';
import { useSwitch } from '@/core/rules/useSwitch';
import { useAppSelector } from '@/core/store';
import { getThemeName } from '@/core/text';
import { useLoad } from '@/core/ui/useLoad';
import { gaSendView } from '@/net/usageLogs';
import { getPasswordCriteria } from '@/net/system';
import { LinkRow, SectionTitle } from './rows';
import { SettingsPage } from './SettingsPage';

/** Their people need the code to let colleagues in. */
const editionsWithCompanyCode = ['zivovezizi', 'rivozuvazadev'];

const open = (route: RouteName) => () => void NavigationService.navigate(route);

function Security() {
  const texts = useLanguage();
  const { load } = useLoad(getPasswordCriteria);
  const offersPasswords = useSwitch(sendsNewPasswords);
  const mayChangePassword =
    offersPasswords && load.state === 'ready' && load.value.CanUpdatePassword;
  const hasCompanyCode = editionsWithCompanyCode.includes(buildConfig.name);
  if (!mayChangePassword && !hasCompanyCode) return null;
  return (
    <>
      <SectionTitle>{texts.security}</SectionTitle>
      {hasCompanyCode && (
        <LinkRow label={texts.foundationCode} onPress={open('SettingsFoundation')} />
      )}
      {mayChangePassword && (
        <LinkRow label={texts.changePassword} onPress={open('SettingsPassword')} />
      )}
    </>
  );
}

/** What a person can set the app up with. */
export default function Settings() {
  const texts = useLanguage();
  const language = useAppSelector(({ settings }) => settings.language);
  const theme = useAppSelector(({ settings }) => settings.theme);
  const cellularData = useAppSelector(({ settings }) => settings.cellularData);
  useEffect(() => gaSendView('Settings'), []);
  return (
    <SettingsPage title={texts.settings}>
      <Security />
      <SectionTitle>{texts.preferences}</SectionTitle>
      <LinkRow
        label={texts.appLanguage}
        value={getLanguageName(language)}
        onPress={open('SettingsLanguage')}
      />
      <LinkRow
        label={texts.appearance}
        value={getThemeName(theme)}
        onPress={open('SettingsAppearance')}
      />
      <LinkRow label={texts.notificationSettings} onPress={open('SettingsNotification')} />
      <LinkRow
        label={texts.downloadUsingCellularData}
        value={cellularData ? texts.opened : texts.closed}
        onPress={open('SettingsCellular')}
      />
    </SettingsPage>
  );
}
