import { useRef, type ReactNode, type RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors, designWidth, fontFamily, StyleVariables, Text, useWindow } from '@/core/ui';
import { PartedText, type Sentence } from '@/core/ui/PartedText';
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
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const height = useRef(0);

  /** The keyboard takes the lower part of the screen: the button stays in sight above it. */
  const fit = (newHeight: number) => {
    const shrinks = newHeight < height.current;
    height.current = newHeight;
    if (!shrinks || !content.current) return;
    button?.current?.measureLayout(content.current, (_x, y, _width, buttonHeight) =>
      scroll.current?.scrollTo({
        y: Math.max(0, y + buttonHeight + gap - newHeight),
        animated: false,
      }),
    );
  };
  return (
    <ScrollView
      ref={scroll}
      style={[styles.window, { marginTop: windowHeight * 0.08 + 52 }]}
      contentContainerStyle={[styles.column, { maxWidth: column }]}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => fit(nativeEvent.layout.height)}
    >
      <View ref={content}>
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

const gap = 16;

const styles = StyleSheet.create({
  // Above stand the logo and the help button, below the version: nothing scrolls under them.
  window: { flex: 1, marginBottom: 36 },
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
