import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { store, useAppSelector } from '@/core/store';
import { changeCellularData } from '@/core/store/settings';
import { designHeight, designWidth, GreyText, StyleVariables } from '@/core/ui';
import { gaSendView } from '@/net/usageLogs';
import { SwitchRow } from './rows';
import { SettingsPage } from './SettingsPage';

/** Whether downloads may cost the user money. */
export default function SettingsCellular() {
  const { downloadUsingCellularData, cellularDataInfo } = useLanguage();
  const cellularData = useAppSelector(({ settings }) => settings.cellularData);
  useEffect(() => gaSendView('SettingsCellular'), []);
  return (
    <SettingsPage title={downloadUsingCellularData}>
      <View style={styles.row}>
        <SwitchRow
          label={downloadUsingCellularData}
          value={cellularData}
          onChange={() => store.dispatch(changeCellularData())}
        />
      </View>
      <GreyText style={styles.info}>{cellularDataInfo}</GreyText>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  row: { marginTop: designHeight / 8 },
  info: { fontSize: StyleVariables.cardSmallText, padding: designWidth / 27 },
});
