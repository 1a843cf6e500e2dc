import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  isLast: boolean;
  /** The next question opens only then; the exam can be finished in any case. */
  isReady: boolean;
  back?: () => void;
  forward: () => void;
  finish: () => void;
}

/** The ways from a question to its neighbours. */
export function MoveBar({ isLast, isReady, back, forward, finish }: Props) {
  const language = useLanguage();
  const { primaryTextColor, secondaryTextColor, questionSeperator } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { borderColor: questionSeperator, paddingBottom: bottom + 10 }]}>
      {back && (
        <Touchable style={[styles.button, { borderColor: primaryTextColor }]} onPress={back}>
          <Text style={[styles.text, { color: primaryTextColor }]}>{language.back}</Text>
        </Touchable>
      )}
      <Touchable
        disabled={!isReady && !isLast}
        style={[
          styles.button,
          styles.next,
          { backgroundColor: primaryTextColor, borderColor: primaryTextColor },
          !isReady && styles.dimmed,
        ]}
        onPress={isLast ? finish : forward}
      >
        <Text style={[styles.text, { color: secondaryTextColor }]}>
          {isLast ? language.finishExam : language.forward}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 20,
    paddingTop: 10,
  },
  button: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 46,
    minWidth: 110,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  next: { marginStart: 'auto' },
  dimmed: { opacity: 0.35 },
  text: { fontFamily: fontFamily.semiBold, fontSize: sized(16), textAlign: 'center' },
});
