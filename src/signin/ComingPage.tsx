import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage, type LanguageKey } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { fontFamily, StyleVariables, Text, useThemeColors } from '@/core/ui';
import { HeaderBackButton } from '@/core/ui/headers';

/** Stands where a page around the sign-in has no content yet. */
export function ComingPage({ title }: { title: LanguageKey }) {
  const texts = useLanguage();
  const colors = useThemeColors();
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundColor }]}>
      <View style={styles.bar}>
        <HeaderBackButton backFunction={() => void NavigationService.navigate('Login')} />
      </View>
      <View style={styles.content}>
        <Text accessibilityRole="header" style={[styles.title, { color: colors.primaryTextColor }]}>
          {texts[title] as string}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { height: 96, flexDirection: 'row', paddingTop: 40 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: {
    textAlign: 'center',
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.largeHeaderText,
  },
});
