import { ScrollView, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { logout } from '@/core/session/logout';
import { isQrCheckInOpen } from '@/core/session/switches';
import { useSwitch } from '@/core/session/useSwitch';
import { store } from '@/core/store';
import { StyleVariables, useThemeColors, windowWidth } from '@/core/ui';
import { MenuRow } from '@/core/ui/MenuRow';
import { handlePermission } from '@/platform/permissions';

async function scanCode(): Promise<void> {
  if (await handlePermission('camera')) void NavigationService.navigate('QrScreen');
  else store.dispatch(show(61, { type: 'camera' }));
}

/** The menu of everything that has no tab of its own. */
export default function Other() {
  const language = useLanguage();
  const colors = useThemeColors();
  const hasQrCodes = useSwitch(isQrCheckInOpen);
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
      {hasQrCodes && (
        <MenuRow
          elementText={language.scanTheQrCode}
          elementTextSize={StyleVariables.modalTextSize}
          elementOnPress={() => void scanCode()}
        />
      )}
      <MenuRow
        elementText={language.logout}
        elementTextSize={StyleVariables.modalTextSize}
        elementOnPress={askToLogout}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ menu: { paddingHorizontal: windowWidth / 20 } });
