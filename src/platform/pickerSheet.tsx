import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { useBackKey } from './back';
import { useOwnSheet } from './sheets';

export interface SheetProps {
  texts: { ok: string; cancel: string };
  /** The face of its texts. */
  font?: string;
  onCancel: () => void;
}

/** Where a picker is a part of a page, it stands on this. */
export function PickerSheet(props: SheetProps & { onOk: () => void; children: ReactNode }) {
  const { texts, font: fontFamily, onCancel, onOk, children } = props;
  useOwnSheet();
  useBackKey(() => {
    onCancel();
    return true;
  });
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          {children}
          <View style={styles.buttons}>
            {[
              { text: texts.cancel, onPress: onCancel },
              { text: texts.ok, onPress: onOk },
            ].map(({ text, onPress }) => (
              <Pressable
                key={text}
                accessibilityRole="button"
                onPress={onPress}
                style={styles.button}
              >
                <Text style={[styles.text, { fontFamily }]}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  card: { width: '100%', maxWidth: 400, padding: 12, borderRadius: 20, backgroundColor: 'white' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
  button: {
    minWidth: 80,
    minHeight: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { color: 'black', fontSize: 17, fontWeight: '600' },
});
