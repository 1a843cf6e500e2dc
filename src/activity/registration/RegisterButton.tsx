import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize } from '@/core/ui';
import { FormButton } from '@/core/ui/form/FormButton';

/** Stands below the list of a tab. */
export function RegisterButton({ onPress }: { onPress: () => void }) {
  const { register } = useLanguage();
  return <FormButton onPage label={register} style={styles.button} onPress={onPress} />;
}

const styles = StyleSheet.create({
  button: { borderRadius: actuatedNormalize(26), margin: actuatedNormalize(16) },
});
