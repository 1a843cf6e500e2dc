/*
 * Covers its parent with one touchable area: black, the picture if there is one, and the start
 * image in the middle. A press calls `onPress` for a first start and for another try alike;
 * `hasFailed` only changes the spoken label and adds the visible text.
 */
import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { designHeight, designWidth, fontFamily, Text, Touchable } from '@/core/ui';

interface Props {
  picture?: string;
  /** There is more room than the picture has: it isn't cut. */
  isTall?: boolean;
  hasFailed: boolean;
  onPress: () => void;
}

/** Covers the video until it is started. */
export function StartOverlay({ picture, isTall, hasFailed, onPress }: Props) {
  const { startNow, tryAgain } = useLanguage();
  return (
    <Touchable
      accessibilityLabel={hasFailed ? tryAgain : startNow}
      onPress={onPress}
      style={styles.overlay}
    >
      {picture && (
        <Image
          source={{ uri: picture }}
          resizeMode={isTall ? 'contain' : 'cover'}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Image
        source={require('@assets/images/player.png')}
        resizeMode="contain"
        style={styles.start}
      />
      {hasFailed && <Text style={styles.retry}>{tryAgain}</Text>}
    </Touchable>
  );
}

/**
 * The negative margin pulls the retry text up towards the start image. `overflow` is hidden
 * because iOS otherwise paints a text's background past its round corners.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'black',
    justifyContent: 'center',
  },
  start: { height: designHeight * 0.15, opacity: 0.7, width: designWidth * 0.18 },
  retry: {
    backgroundColor: 'rgba(0,0,0,0.6)',
    borderRadius: 14,
    color: 'white',
    fontFamily: fontFamily.semiBold,
    fontSize: 15,
    marginTop: -16,
    overflow: 'hidden',
    paddingHorizontal: 14,
    paddingVertical: 5,
  },
});
