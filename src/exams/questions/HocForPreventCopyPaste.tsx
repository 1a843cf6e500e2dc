import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { preventCopying } from '@/platform/typing';

interface Props {
  /** Only then the field can be touched. */
  isCopyPasteAllowed?: boolean;
  /** Gives the field the focus. */
  onPress: () => void;
  children: ReactNode;
}

/** Keeps fingers off a field: it takes what is typed, but no caret, selection or menu. */
export function HocForPreventCopyPaste({ isCopyPasteAllowed, onPress, children }: Props) {
  if (isCopyPasteAllowed) return children;
  // No button: its keys would be those of the field inside.
  return (
    <View ref={preventCopying} onStartShouldSetResponder={() => true} onResponderRelease={onPress}>
      <View style={styles.untouched}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } });
