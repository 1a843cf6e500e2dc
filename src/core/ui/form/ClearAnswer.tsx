import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { Colors, fontFamily, sized, Text, Touchable } from '@/core/ui';

/** Empties a long answer, after a question. */
export function ClearAnswer({ onClear }: { onClear: () => void }) {
  const { clean, sureToClean } = useLanguage();
  const ask = () =>
    void store.dispatch(
      show(modals.confirm, { text: sureToClean, buttonText: clean, func: onClear }),
    );
  return (
    <Touchable hitSlop={10} style={styles.button} onPress={ask}>
      <Text style={styles.text}>{clean}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', paddingVertical: 6 },
  text: {
    color: Colors.unitTouchableTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(16),
  },
});
