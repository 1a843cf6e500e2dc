import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { FormButton } from '@/core/ui/form/FormButton';

interface Props {
  /** How many the list will have. */
  count?: number;
  disabled: boolean;
  onPress: () => void;
}

/** Leads back to the list, once something is chosen. */
export function ShowListButton({ count, disabled, onPress }: Props) {
  const { showList } = useLanguage();
  const label = count === undefined ? showList : `${showList} (${count})`;
  return <FormButton onPage {...{ label, disabled, onPress }} style={styles.button} />;
}

const styles = StyleSheet.create({ button: { margin: '5%' } });
