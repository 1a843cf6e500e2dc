import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { ownCompanyCode } from '@/core/session/switches';
import { useSwitch } from '@/core/session/useSwitch';
import { Colors, fontFamily, StyleVariables, Text, useThemeColors, windowHeight } from '@/core/ui';
import { getInputStyleProps } from '@/core/ui/inputStyle';
import { SettingsPage } from './SettingsPage';

/** The code that lets a company's people in. */
export default function SettingsFoundation() {
  const { foundationCode, foundationCodeInfo } = useLanguage();
  const code = useSwitch(ownCompanyCode);
  // The box follows the theme.
  useThemeColors();
  return (
    <SettingsPage title={foundationCode}>
      <View style={[styles.box, getInputStyleProps().style]}>
        <Text selectable style={styles.code}>
          {code.toLowerCase()}
        </Text>
      </View>
      <Text style={styles.info}>{foundationCodeInfo}</Text>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    backgroundColor: Colors.settingsBackground,
    borderRadius: 10,
    justifyContent: 'center',
    marginTop: windowHeight / 10,
    minHeight: StyleVariables.input15,
    padding: 10,
    width: '75%',
  },
  code: {
    color: 'grey',
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.modalTextSize,
    textAlign: 'center',
  },
  info: {
    alignSelf: 'center',
    color: 'grey',
    fontSize: StyleVariables.cardSmallText,
    marginTop: 16,
    width: '75%',
  },
});
