import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../language';
import { store } from '../store';
import { hide } from '../store/modal';
import { Colors, sized, Touchable } from '../ui';
import { CloseIcon } from './CloseIcon';

/** Closes the dialog, unless it is to do something else. */
export function CloseButton({ onPress }: { onPress?: () => void }) {
  const { downloadModalClose } = useLanguage();
  return (
    <Touchable
      style={styles.close}
      accessibilityLabel={downloadModalClose}
      hitSlop={10}
      onPress={onPress ?? (() => store.dispatch(hide()))}
    >
      <View style={styles.disc}>
        <CloseIcon size={10} color="black" />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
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
