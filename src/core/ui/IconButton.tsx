import type { ComponentProps } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import { rtlTransform } from './sizes';
import { useThemeColors } from '../theme';
import { Touchable } from './Touchable';

interface Props extends Omit<ComponentProps<typeof Touchable>, 'children'> {
  /** Says what the picture shows. */
  label: string;
  icon: ImageSourcePropType;
  size: number;
  /** That of the page's texts when left out. */
  color?: string;
  /** It points somewhere, and the other way where people write from right to left. */
  isDirected?: boolean;
}

/** A button without words. */
export function IconButton({ label, icon, size, color, isDirected, ...button }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable accessibilityLabel={label} {...button}>
      <Image
        source={icon}
        resizeMode="contain"
        tintColor={color ?? primaryTextColor}
        style={[{ height: size, width: size }, isDirected && rtlTransform]}
      />
    </Touchable>
  );
}
