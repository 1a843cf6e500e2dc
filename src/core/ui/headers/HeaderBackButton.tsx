import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '../../language';
import { NavigationService } from '../../navigation';
import { designWidth, isDevicePad, rtlTransform } from '../sizes';
import { useThemeColors } from '../../theme';
import { Touchable } from '../Touchable';
import { headerEdge } from './edge';

interface Props {
  /** What a tap does instead of going back. */
  backFunction?: () => void;
  color?: string;
}

export function HeaderBackButton({ backFunction, color }: Props) {
  const { back } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable
      accessibilityLabel={back}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={() => (backFunction ? backFunction() : NavigationService.goBack())}
      style={styles.button}
    >
      <Image
        source={require('@assets/images/backArrow.png')}
        resizeMode="contain"
        tintColor={color ?? primaryTextColor}
        style={[styles.arrow, rtlTransform]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', marginStart: headerEdge },
  arrow: { width: designWidth / 20, height: isDevicePad ? 40 : 20 },
});
