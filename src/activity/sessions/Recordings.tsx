import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  smallText,
  Text,
  Touchable,
  useIsDark,
  useThemeColors,
} from '@/core/ui';
import type { SessionRecording } from '@/net/records';
import { copyText } from '@/platform/clipboard';
import { AboutRow, Section } from '../about/AboutRow';

/** How long the bubble stays, in milliseconds. */
const bubbleTime = 3000;

/** What was filmed of a session. */
export function Recordings({ list }: { list: SessionRecording[] }) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const [copied, setCopied] = useState<{ id: number }>();
  useEffect(() => {
    const timer = setTimeout(() => setCopied(undefined), bubbleTime);
    return () => clearTimeout(timer);
  }, [copied]);

  async function copy({ id, recordingPassword }: SessionRecording): Promise<void> {
    if (await copyText(recordingPassword!)) setCopied({ id });
    else store.dispatch(show(modals.error, { text: language.unexpectedError }));
  }

  return (
    <Section>
      <AboutRow
        icon={require('@assets/images/recordingIcon.png')}
        label={language.sessionRecords}
      />
      {list.map((recording) => (
        <View key={recording.id} style={styles.recording}>
          <View style={styles.line}>
            <Text style={[styles.title, { color }]}>{recording.title}</Text>
            {Boolean(recording.downloadUrl) && (
              <Link label={language.open} onPress={() => void openOutside(recording.downloadUrl)} />
            )}
          </View>
          {Boolean(recording.recordingPassword) && (
            <View style={styles.line}>
              <Text selectable style={[styles.password, { color }]}>
                {language.sessionPassword}: {recording.recordingPassword}
              </Text>
              <View>
                {copied?.id === recording.id && <Bubble text={language.copiedClipboard} />}
                <Link label={language.copy} onPress={() => void copy(recording)} />
              </View>
            </View>
          )}
        </View>
      ))}
    </Section>
  );
}

const Link = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Text style={styles.link}>{label}</Text>
  </Touchable>
);

function Bubble({ text }: { text: string }) {
  const [backgroundColor, color] = useIsDark() ? ['#eee', '#121212'] : ['#333', 'white'];
  return (
    <View style={[styles.bubble, { backgroundColor }]}>
      <Text accessibilityRole="alert" style={[styles.bubbleText, { color }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  recording: { gap: 2, marginStart: 28 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  title: { flex: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  password: { flex: 1, fontSize: actuatedNormalize(14) },
  button: { justifyContent: 'center', minHeight: 36, paddingHorizontal: 8 },
  link: {
    color: Colors.unitTouchableTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(15),
  },
  bubbleText: { fontSize: smallText(13), textAlign: 'center' },
  bubble: {
    borderRadius: 6,
    bottom: '100%',
    end: 0,
    paddingHorizontal: 10,
    paddingVertical: 6,
    position: 'absolute',
    width: actuatedNormalize(170),
  },
});
