import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize } from '@/core/ui';
import { FormButton } from '@/core/ui/form/FormButton';

interface Props {
  onPress: () => void;
  /** "Enroll" when left out. */
  label?: string;
}

/** Stands below the list of a tab. */
export function RegisterButton({ onPress, label }: Props) {
  const { register } = useLanguage();
  return <FormButton onPage label={label ?? register} style={styles.button} onPress={onPress} />;
}

const styles = StyleSheet.create({
  button: { borderRadius: actuatedNormalize(26), margin: actuatedNormalize(16) },
});
