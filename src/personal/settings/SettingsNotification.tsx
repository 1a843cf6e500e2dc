import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { useLeave } from '@/core/navigation/useLeave';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { fontFamily } from '@/core/ui';
import { Loading } from '@/core/ui/Loading';
import { MenuRow } from '@/core/ui/MenuRow';
import { useLoad } from '@/core/ui/useLoad';
import {
  getNotificationSettings,
  setNotificationSettings,
  type NotificationSettingItem,
} from '@/net/notifications';
import { kindLabels, notificationsGroupsMap, rowsOf } from './notificationKinds';
import { labelSize, labelSpace, SwitchRow } from './rows';
import { SettingsPage } from './SettingsPage';

function post(messageType: number, isOn: boolean) {
  const { userInfo, loginInfo } = store.getState();
  const userID = userInfo.user?.id ?? loginInfo.data?.userID;
  return setNotificationSettings({ userID, messageType, status: isOn ? 1 : 0 });
}

/** The kinds of pushes, and what changes them on the server. */
function useKinds() {
  const { isHere, leave } = useLeave();
  const { load, change } = useLoad(() =>
    getNotificationSettings().catch((reason: unknown) => {
      if (isHere()) {
        store.dispatch(show(modals.error, { text: language.unexpectedError }));
        leave();
      }
      throw reason;
    }),
  );
  const [saving, setSaving] = useState<readonly number[]>([]);

  const turn = async ({ messageType, status }: NotificationSettingItem) => {
    const set = (next: boolean) =>
      change((items) =>
        items.map((item) => (item.messageType === messageType ? { ...item, status: next } : item)),
      );
    setSaving((types) => [...types, messageType]);
    set(!status);
    if (!(await perform(() => post(messageType, !status), undefined, { isQuiet: true }))) {
      set(status);
      // It may have arrived all the same.
      const known = await getNotificationSettings().catch(() => []);
      const held = known.find((item) => item.messageType === messageType);
      if (held) set(held.status);
    }
    setSaving((types) => types.filter((type) => type !== messageType));
  };
  return { items: load.state === 'ready' ? load.value : undefined, saving, turn };
}

/** Which pushes a person gets. */
export default function SettingsNotification() {
  const texts = useLanguage();
  const { items, saving, turn } = useKinds();
  return (
    <SettingsPage title={texts.notificationSettings}>
      {!items && <Loading />}
      {items &&
        notificationsGroupsMap.map(({ name, types }) => (
          <View key={name} style={styles.group}>
            <MenuRow
              elementText={texts.notificaitonsGroup[name]}
              elementTextFontFamily={fontFamily.bold}
              elementTextPaddingLeft={labelSpace}
              elementTextSize={labelSize}
            />
            {rowsOf(items, types).map((item) => (
              <SwitchRow
                key={item.messageType}
                label={texts[kindLabels[item.messageType] ?? 'notifications'] ?? ''}
                value={item.status}
                isFixed={!item.changeble || saving.includes(item.messageType)}
                onChange={() => void turn(item)}
              />
            ))}
          </View>
        ))}
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ group: { marginTop: 30 } });
