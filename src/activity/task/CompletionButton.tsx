import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  does: 'complete' | 'takeBack';
  onPress: () => void;
}

/** Stands below a tab of a task that its user completes. */
export function CompletionButton({ does, onPress }: Props) {
  const language = useLanguage();
  const { backgroundColor, primaryTextColor, questionSeperator } = useThemeColors();
  const look =
    does === 'complete'
      ? { backgroundColor: Colors.taskCompleteButtonColor, borderColor: 'transparent' }
      : { backgroundColor, borderColor: primaryTextColor };
  return (
    <View style={[styles.bar, { borderTopColor: questionSeperator }]}>
      <Touchable onPress={onPress} style={[styles.button, look]}>
        <Text style={[styles.text, { color: does === 'complete' ? 'white' : primaryTextColor }]}>
          {language[does]}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, padding: actuatedNormalize(14) },
  button: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 48,
    padding: 8,
  },
  text: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(16), textAlign: 'center' },
});
