import type { ReactNode, RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors, designWidth, fontFamily, StyleVariables, Text, useWindow } from '@/core/ui';
import { PartedText, type Sentence } from '@/core/ui/PartedText';
import { useFieldInSight } from '@/platform/fieldInSight';
import { useKeyboardHeight } from '@/platform/keyboard';
import { versionHeight } from '../../boarding/measures';
import { ReturnLink } from './ReturnLink';

interface Props {
  /** What the user is asked for, above the card. */
  message?: Sentence;
  onReturn?: () => void;
  /** What the keyboard must not cover. */
  button?: RefObject<View | null>;
  /** The card. */
  children: ReactNode;
  /** The ways to other panels, below the card. */
  links?: ReactNode;
}

/** The column that every panel stands in. */
export function PanelFrame({ message, onReturn, button, children, links }: Props) {
  const { column, height: windowHeight } = useWindow();
  const fieldInSight = useFieldInSight(button);
  // Above stand the logo and the help button, below the version: nothing scrolls under them.
  const marginTop = windowHeight * 0.08 + 52;
  const marginBottom = useKeyboardHeight() > 0 ? 0 : versionHeight;
  return (
    <ScrollView
      {...fieldInSight}
      style={[styles.window, { marginTop, marginBottom }]}
      contentContainerStyle={[styles.column, { maxWidth: column }]}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      <View>
        {onReturn && <ReturnLink onPress={onReturn} />}
        {message && (
          <Text style={styles.message}>
            <PartedText text={message} />
          </Text>
        )}
        {children}
      </View>
      {links && <View style={styles.links}>{links}</View>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  column: {
    flexGrow: 1,
    width: '100%',
    alignSelf: 'center',
    paddingHorizontal: designWidth * 0.06,
    paddingTop: 8,
    paddingBottom: 8,
  },
  message: {
    marginBottom: 20,
    color: Colors.messageTextColor,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.loginHeaderTextSize,
    lineHeight: StyleVariables.loginHeaderTextSize * 1.3,
  },
  links: { flexGrow: 1, justifyContent: 'space-between', gap: 8, marginTop: 12 },
});
