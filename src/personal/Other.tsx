import { ScrollView, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { show } from '@/core/modal';
import { logout } from '@/core/session/logout';
import { store } from '@/core/store';
import { StyleVariables, useThemeColors, windowWidth } from '@/core/ui';
import { MenuRow } from '@/core/ui/MenuRow';

/** The menu of everything that has no tab of its own. */
export default function Other() {
  const language = useLanguage();
  const colors = useThemeColors();
  const askToLogout = () =>
    store.dispatch(
      show(31, {
        text: language.sureToLogout,
        buttonText: language.yes,
        func: () => void logout(),
      }),
    );
  return (
    <ScrollView
      style={{ backgroundColor: colors.backgroundColor }}
      contentContainerStyle={styles.menu}
    >
      <MenuRow
        elementText={language.logout}
        elementTextSize={StyleVariables.modalTextSize}
        elementOnPress={askToLogout}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ menu: { paddingHorizontal: windowWidth / 20 } });
