import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../language';
import { store } from '../store';
import { hide } from '../store/modal';
import { actuatedNormalize, Colors, fontFamily, isDevicePad, sized, Text, Touchable } from '../ui';
import { CloseIcon } from './CloseIcon';

interface Props {
  title: string;
  /** Instead of closing the dialog. */
  closeFunction?: () => void;
}

export function ModalHeader({ title, closeFunction }: Props) {
  const { downloadModalClose } = useLanguage();
  return (
    <View style={styles.row}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Touchable
        style={styles.close}
        accessibilityLabel={downloadModalClose}
        hitSlop={10}
        onPress={closeFunction ?? (() => store.dispatch(hide()))}
      >
        <View style={styles.disc}>
          <CloseIcon size={10} color="black" />
        </View>
      </Touchable>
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
  close: {
    width: sized(40),
    height: sized(30),
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.hiddenBgColor,
  },
});
