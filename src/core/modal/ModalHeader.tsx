import { StyleSheet, View } from 'react-native';
import { actuatedNormalize, fontFamily, isDevicePad } from '../ui';
import { CloseButton } from './CloseButton';
import { DialogTitle } from './DialogTitle';

interface Props {
  title: string;
  /** Instead of closing the dialog. */
  closeFunction?: () => void;
}

export function ModalHeader({ title, closeFunction }: Props) {
  return (
    <View style={styles.row}>
      <DialogTitle style={styles.title}>{title}</DialogTitle>
      <CloseButton onPress={closeFunction} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
  title: {
    width: '80%',
    padding: 7,
    color: 'black',
    fontFamily: fontFamily.bold,
    fontSize: isDevicePad ? actuatedNormalize(24) : 21,
  },
});
