/*
 * Fills the screen with a logo and a spinner on the theme's background. The company's own logo is
 * used when the system parameters say there is one, otherwise the edition's splash picture for the
 * light or dark theme.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { getLogo } from '@/core/session/logo';
import { useAppSelector } from '@/core/store';
import { designWidth, useIsDark, useThemeColors } from '@/core/ui';

/** Looks like the app's launch picture, which it follows. */
export function LoadingView() {
  const colors = useThemeColors();
  const isDark = useIsDark();
  const hasOwnLogo = useAppSelector((state) => state.systemParameters.webLogoExists);
  const splash = isDark ? editionConfig.splashDark : editionConfig.splashLight;
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundColor }]}>
      <Image
        source={hasOwnLogo ? { uri: getLogo() } : splash}
        resizeMode="contain"
        style={styles.logo}
      />
      <ActivityIndicator size="large" color={colors.primaryTextColor} />
    </View>
  );
}

/**
 * The logo's box has a fixed size, so the spinner doesn't jump when a remote logo arrives, and
 * "contain" fits any proportions into it uncropped.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 24 },
  logo: { width: designWidth * 0.6, height: designWidth * 0.4 },
});
