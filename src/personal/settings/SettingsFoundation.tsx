import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { ownCompanyCode } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import {
  Colors,
  designHeight,
  fontFamily,
  GreyText,
  StyleVariables,
  useThemeColors,
} from '@/core/ui';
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
        <GreyText selectable style={styles.code}>
          {code.toLowerCase()}
        </GreyText>
      </View>
      <GreyText style={styles.info}>{foundationCodeInfo}</GreyText>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    backgroundColor: Colors.settingsBackground,
    borderRadius: 10,
    justifyContent: 'center',
    marginTop: designHeight / 10,
    minHeight: StyleVariables.input15,
    padding: 10,
    width: '75%',
  },
  code: {
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.modalTextSize,
    textAlign: 'center',
  },
  info: {
    alignSelf: 'center',
    fontSize: StyleVariables.cardSmallText,
    marginTop: 16,
    width: '75%',
  },
});
