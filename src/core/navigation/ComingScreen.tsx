import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { fontFamily, StyleVariables, Text, useThemeColors } from '../ui';
import { HeaderBackButton, HeaderTitle } from '../ui/headers';

/** Stands where a feature has no screen yet. */
export function ComingScreen() {
  const { name } = useRoute();
  const navigation = useNavigation();
  const colors = useThemeColors();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBackButton />,
      headerTitle: () => <HeaderTitle title={name} />,
    });
  }, [name, navigation]);
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundColor }]}>
      <Text style={[styles.name, { color: colors.thirdColor }]}>{name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontFamily: fontFamily.semiBold, fontSize: StyleVariables.emptyTitleText },
});
