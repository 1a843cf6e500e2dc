import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '../../language';
import { Colors, fontFamily, StyleVariables, Text, Touchable } from '..';

interface Props {
  text: string;
  onClose: () => void;
}

export function ErrorBox({ text, onClose }: Props) {
  const { downloadModalClose } = useLanguage();
  return (
    <View style={styles.box} accessibilityRole="alert">
      <Text style={styles.text}>{text}</Text>
      <Touchable
        style={styles.close}
        accessibilityLabel={downloadModalClose}
        hitSlop={6}
        onPress={onClose}
      >
        <Image
          source={require('@assets/images/closeIcon.png')}
          tintColor={Colors.wrongBorderColor}
          style={styles.icon}
        />
      </Touchable>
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
  icon: { width: 14, height: 14 },
});
