import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { Image, StyleSheet } from 'react-native';
import { editionConfig } from '../../edition';
import { darkTheme, lightTheme } from '../../theme/colors';
import { designWidth } from '../sizes';
import { themeTypes } from '../../theme';
import { HeaderBellAndProfile } from './HeaderBellAndProfile';

/** The header options of the home tabs; without a left element the edition's logo stands there. */
export function DefaultHeader(
  left: ReactElement | null | undefined,
  right: ReactElement | null | undefined,
  theme: number,
): NativeStackNavigationOptions {
  const isDark = theme === themeTypes.dark;
  return {
    headerStyle: { backgroundColor: (isDark ? darkTheme : lightTheme).backgroundColor },
    headerShadowVisible: false,
    headerTitleAlign: 'center',
    headerTitle: () => null,
    headerLeft: () =>
      left ?? (
        <Image
          source={isDark ? editionConfig.darkLogo : editionConfig.lightLogo}
          resizeMode="contain"
          style={styles.logo}
        />
      ),
    headerRight: () => right ?? <HeaderBellAndProfile />,
  };
}

const styles = StyleSheet.create({
  logo: { height: '100%', marginStart: designWidth / 25, width: designWidth / 3 },
});
