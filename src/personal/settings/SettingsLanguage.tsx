import { useEffect } from 'react';
import { getElementText, useLanguage } from '@/core/language';
import { offeredLanguages } from '@/core/language/offered';
import { useAppSelector } from '@/core/store';
import { gaSendView } from '@/net/usageLogs';
import { speak } from './language';
import { ChoiceRow } from './rows';
import { SettingsPage } from './SettingsPage';

/** Each language under its own name, for whoever doesn't understand the one that is set. */
export default function SettingsLanguage() {
  const { appLanguage } = useLanguage();
  const chosen = useAppSelector(({ settings }) => settings.language);
  const cultures = useAppSelector(({ settings }) => settings.backendSupportedLanguages);
  useEffect(() => gaSendView('SettingsLanguage'), []);
  return (
    <SettingsPage title={appLanguage}>
      {offeredLanguages(cultures).map((id) => (
        <ChoiceRow
          key={id}
          label={getElementText(id)}
          isChosen={id === chosen}
          onPress={() => void speak(id)}
        />
      ))}
    </SettingsPage>
  );
}
