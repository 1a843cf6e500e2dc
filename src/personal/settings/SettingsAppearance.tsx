import { useEffect } from 'react';
import { useLanguage } from '@/core/language';
import { store, useAppSelector } from '@/core/store';
import { changeMode } from '@/core/store/settings';
import { getThemeName } from '@/core/text';
import { setTheme, themeTypes } from '@/core/theme';
import { gaSendView } from '@/net/usageLogs';
import { ChoiceRow } from './rows';
import { SettingsPage } from './SettingsPage';

function choose(theme: number): void {
  store.dispatch(changeMode(theme));
  setTheme(theme);
}

/** Light or dark. */
export default function SettingsAppearance() {
  const { appearance } = useLanguage();
  const chosen = useAppSelector(({ settings }) => settings.theme);
  useEffect(() => gaSendView('SettingsTheme'), []);
  return (
    <SettingsPage title={appearance}>
      {Object.values(themeTypes).map((theme) => (
        <ChoiceRow
          key={theme}
          label={getThemeName(theme) ?? ''}
          isChosen={theme === chosen}
          onPress={() => choose(theme)}
        />
      ))}
    </SettingsPage>
  );
}
