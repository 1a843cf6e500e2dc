import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { actuatedNormalize, Touchable } from '@/core/ui';
import { useCardSizes, type CardSize } from '../sizes';
import { CardPicture } from './CardPicture';

interface Props {
  /** Below the image base address. */
  picture?: string | null;
  size: CardSize;
  onPress: () => void;
  disabled?: boolean;
  /** Stands in the upper corner. */
  corner?: ReactNode;
  /** Stands on the picture from the bottom up. */
  children: ReactNode;
}

/** A card that is a picture with white texts on it. */
export function CardFrame({ picture, size, onPress, disabled, corner, children }: Props) {
  const isNarrow = size.width <= useCardSizes().small.width;
  return (
    <Touchable
      activeOpacity={0.9}
      disabled={disabled}
      onPress={onPress}
      style={[styles.card, size]}
    >
      <CardPicture path={picture} />
      <View style={[StyleSheet.absoluteFill, styles.veil, shade]} />
      <View style={[styles.content, isNarrow && styles.narrow]}>
        <View style={styles.corner}>{corner}</View>
        {children}
      </View>
    </Touchable>
  );
}

const fall = 'linear-gradient(to bottom, rgba(0,0,0,0) 25%, rgba(0,0,0,0.62) 100%)';
/** Bright pictures would swallow the texts at the bottom. */
const shade = (
  Platform.OS === 'web' ? { backgroundImage: fall } : { experimental_backgroundImage: fall }
) as ViewStyle;

const styles = StyleSheet.create({
  card: { borderRadius: actuatedNormalize(15), overflow: 'hidden' },
  veil: { backgroundColor: 'rgba(0,0,0,0.3)', pointerEvents: 'none' },
  content: { flex: 1, gap: 7, padding: actuatedNormalize(15) },
  narrow: { gap: 5, padding: actuatedNormalize(12) },
  corner: { alignItems: 'flex-end', flex: 1 },
});
