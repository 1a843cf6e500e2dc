import { StyleSheet, View } from 'react-native';
import { IconButton } from '../IconButton';
import { useLanguage } from '../../language';
import { Colors, fontFamily, StyleVariables, Text } from '..';

interface Props {
  text: string;
  onClose: () => void;
}

export function ErrorBox({ text, onClose }: Props) {
  const { downloadModalClose } = useLanguage();
  return (
    <View style={styles.box} accessibilityRole="alert">
      <Text style={styles.text}>{text}</Text>
      <IconButton
        label={downloadModalClose}
        icon={require('@assets/images/closeIcon.png')}
        size={14}
        color={Colors.wrongBorderColor}
        style={styles.close}
        hitSlop={6}
        onPress={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 14,
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: '#FDECEC',
  },
  text: {
    flex: 1,
    color: Colors.wrongBorderColor,
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.cardSmallText,
    lineHeight: StyleVariables.cardSmallText * 1.35,
  },
  close: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
