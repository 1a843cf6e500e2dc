import type { ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type ViewStyle,
} from 'react-native';
import { useFieldInSight } from '@/platform/fieldInSight';
import { designHeight, fontFamily, StyleVariables, Text, useWindow } from '../ui';
import { DialogTitle } from './DialogTitle';

interface Props {
  children?: ReactNode;
  /** Stay in sight below the text, however long that is. */
  buttons: ReactNode;
  /** The least part of the screen's height that the card takes. */
  share?: number;
  style?: StyleProp<ViewStyle>;
}

/** The white card of the dialogs. In a low window its text scrolls. */
export function DialogCard({ children, buttons, share = 0, style }: Props) {
  const { column, height } = useWindow();
  const fieldInSight = useFieldInSight();
  return (
    <View style={[styles.card, { minHeight: height * share, width: column / 1.15 }, style]}>
      <ScrollView
        {...fieldInSight}
        style={[styles.scroll, share > 0 && styles.spread]}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      <View style={styles.buttons}>{buttons}</View>
    </View>
  );
}

export function DialogHeader({ style, ...rest }: TextProps) {
  return <DialogTitle style={[styles.header, style]} {...rest} />;
}

export function DialogText({ style, ...rest }: TextProps) {
  return <Text style={[styles.text, style]} {...rest} />;
}

const gap = designHeight / 60;

const styles = StyleSheet.create({
  card: {
    maxWidth: '100%',
    flexShrink: 1,
    alignSelf: 'center',
    alignItems: 'center',
    paddingTop: 12,
    paddingBottom: 24,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  scroll: { width: '85%', flexGrow: 0, flexShrink: 1 },
  spread: { flexGrow: 1 },
  content: { flexGrow: 1 },
  buttons: { width: '85%', gap: 10, marginTop: 8 },
  header: {
    marginVertical: gap,
    color: 'black',
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.modalHeaderTextSize,
  },
  text: {
    marginVertical: gap,
    color: 'black',
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.modalTextSize,
    lineHeight: StyleVariables.modalTextSize * 1.35,
  },
});
