import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { fullName } from '@/core/text';
import {
  actuatedNormalize,
  designHeight,
  designWidth,
  fontFamily,
  Text,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { HeaderTextButton, useHeader } from '@/core/ui/headers';
import { useLoad } from '@/core/ui/useLoad';
import { UserPhoto } from '@/core/ui/UserPhoto';
import { loadInstructor, sendMessageToInstructor } from '@/net/instructors';
import { instructorId } from './params';

/** A message to somebody who teaches. */
export default function InstructorMessage() {
  const { instructorProp: person, unitID, survey } = useParams('InstructorMessage');
  const { messagePlaceholder, messageSended: header, messageSendedBody, send } = useLanguage();
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  const { height } = useWindow();
  const { leave } = useLeave();
  const [body, setBody] = useState('');
  useHeldScreen(body !== '');
  const receiverID = instructorId(person, survey);
  const { load } = useLoad(() => loadInstructor(receiverID));

  async function deliver(): Promise<void> {
    const isSent = await perform(async () => {
      const message = { subject: '' as const, receiverID, body, activeUnitID: unitID };
      if (!(await sendMessageToInstructor(message))) throw new Error('The server took no message.');
    });
    if (!isSent) return;
    store.dispatch(show(modals.info, { header, text: messageSendedBody }));
    leave();
  }

  useHeader({
    right: <HeaderTextButton text={send} onPress={() => void deliver()} />,
  });

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={styles.person}>
        <UserPhoto
          path={load.state === 'ready' ? load.value.photo : undefined}
          size={designHeight / 15}
        />
        <Text style={[styles.name, { color }]}>{fullName(person)}</Text>
      </View>
      <MultilineField
        autoFocus
        onPage
        scrolls
        value={body}
        onChangeText={setBody}
        placeholder={messagePlaceholder}
        style={[styles.field, { backgroundColor, height: (height * 2) / 3 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: actuatedNormalize(14), padding: designWidth / 18 },
  person: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  name: { flex: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  // What doesn't fit above the keyboard scrolls within the field, which follows the written line.
  field: { flexShrink: 1 },
});
