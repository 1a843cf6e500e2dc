import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../language';
import { actuatedNormalize } from './sizes';
import { Text } from './Text';
import { useThemeColors } from '../theme';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  retry: () => unknown;
  /** Stands at the end of a list that is there. */
  small?: boolean;
}

/** Says that something went wrong, and offers another try. */
export function FailureView({ text, retry, small }: Props) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={[styles.box, !small && styles.whole]}>
      <Text accessibilityRole="alert" style={[styles.text, { color }]}>
        {text}
      </Text>
      <Touchable onPress={() => void retry()} style={[styles.retry, { borderColor: color }]}>
        <Text style={{ color }}>{language.retry}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: actuatedNormalize(16), padding: actuatedNormalize(16) },
  whole: { flex: 1, justifyContent: 'center', padding: actuatedNormalize(32) },
  text: { fontSize: actuatedNormalize(16), textAlign: 'center' },
  retry: { borderRadius: 7, borderWidth: 1, paddingHorizontal: 24, paddingVertical: 12 },
});
