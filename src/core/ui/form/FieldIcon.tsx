import {
  Image,
  StyleSheet,
  type ImageSourcePropType,
  type TouchableOpacityProps,
} from 'react-native';
import { useLanguage } from '../../language';
import { Colors, Touchable } from '..';

interface Props extends TouchableOpacityProps {
  source: ImageSourcePropType;
  size: number;
  /** The field holds text. */
  active: boolean;
  color?: string;
}

function FieldIcon({ source, size, active, color = Colors.loginTextColor, ...rest }: Props) {
  return (
    <Touchable style={styles.button} {...rest}>
      <Image
        source={source}
        tintColor={color}
        style={{ width: size, height: size, opacity: active ? 1 : 0.3 }}
      />
    </Touchable>
  );
}

/** Keys clear the field by themselves, and go straight to the next one. */
export function ClearIcon({ active, onPress }: { active: boolean; onPress: () => void }) {
  const { clean } = useLanguage();
  return (
    <FieldIcon
      source={require('@assets/images/closeIcon.png')}
      size={13}
      active={active}
      accessibilityLabel={clean}
      focusable={false}
      onPress={onPress}
    />
  );
}

interface EyeProps {
  active: boolean;
  /** The password can be read. */
  open: boolean;
  /** The picture, where it doesn't follow `open`. */
  crossed?: boolean;
  color?: string;
  onPress: () => void;
}

export function EyeIcon({ active, open, crossed = open, color, onPress }: EyeProps) {
  const { password } = useLanguage();
  return (
    <FieldIcon
      source={
        crossed ? require('@assets/images/eyeOffIcon.png') : require('@assets/images/eyeIcon.png')
      }
      size={22}
      active={active}
      color={color}
      accessibilityRole="switch"
      aria-checked={open}
      accessibilityLabel={password}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: '100%', alignItems: 'center', justifyContent: 'center' },
});
