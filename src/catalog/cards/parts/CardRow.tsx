import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { CardPicture } from './CardPicture';

interface Props {
  /** Below the image base address. */
  picture?: string | null;
  /** The app's own, in its place. */
  image?: ImageSourcePropType;
  title?: string;
  onPress: () => void;
  disabled?: boolean;
  /** Reaches from one end of its place to the other. */
  isWide?: boolean;
  children: ReactNode;
}

/** Something that can be opened, as a row: its picture, its title, and what there is to say of it. */
export function CardRow({ picture, image, title, onPress, disabled, isWide, children }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, !isWide && styles.margins]}
    >
      <View style={styles.picture}>
        {image ? (
          <Image source={image} resizeMode="cover" style={styles.image} />
        ) : (
          <CardPicture path={picture} />
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, { color: primaryTextColor }]}>
          {title}
        </Text>
        {children}
      </View>
    </Touchable>
  );
}

const side = Math.round(designWidth * 0.165);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 14, paddingVertical: 8 },
  margins: { marginHorizontal: '5%' },
  picture: { borderRadius: 10, height: side, overflow: 'hidden', width: side },
  image: { height: side, width: side },
  texts: { flex: 1, gap: 6 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
