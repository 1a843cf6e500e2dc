import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { isRTL, rtlTransform, Touchable } from '@/core/ui';

interface Props {
  direction: 'back' | 'next';
  /** Where it leads. */
  page: number;
  /** Of the arrow that can be used, and of what stands in it. */
  colors: { fill: string; icon: string };
  disabled: boolean;
  /** No page lies there: there is nothing to read out. */
  isAtEnd: boolean;
  onPress: (page: number) => void;
}

export function PageArrow({ direction, page, colors, disabled, isAtEnd, onPress }: Props) {
  const { page: word } = useLanguage();
  return (
    <Touchable
      accessibilityLabel={`${word} ${page}`}
      disabled={disabled}
      aria-disabled={disabled}
      aria-hidden={isAtEnd}
      hitSlop={8}
      onPress={() => onPress(page)}
    >
      <View
        style={[
          styles.circle,
          { backgroundColor: disabled ? undefined : colors.fill, borderColor: colors.fill },
          disabled && styles.off,
        ]}
      >
        <Image
          source={require('@assets/images/chevronIcon.png')}
          tintColor={disabled ? colors.fill : colors.icon}
          style={[styles.icon, direction === 'back' ? !isRTL && styles.turned : rtlTransform]}
        />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    borderRadius: 18,
    borderWidth: 1.5,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
  off: { opacity: 0.3 },
  icon: { height: 18, width: 18 },
  turned: { transform: [{ scaleX: -1 }] },
});
