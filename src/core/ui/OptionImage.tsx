import { Image, StyleSheet, View } from 'react-native';
import {
  matchingOptionImagesArray,
  matchingOptionImagesArrayBlue,
  matchingOptionNumberImagesArray,
  matchingOptionNumberImagesArrayBlue,
  standardOptionImagesArray,
  standardOptionImagesArrayBlue,
} from './optionImages';
import { Colors } from '../theme/colors';
import { StyleVariables } from './sizes';

const pictures = {
  letter: [standardOptionImagesArray, standardOptionImagesArrayBlue],
  smallLetter: [matchingOptionImagesArray, matchingOptionImagesArrayBlue],
  number: [matchingOptionNumberImagesArray, matchingOptionNumberImagesArrayBlue],
} as const;

interface Props {
  kind: keyof typeof pictures;
  /** From 0; an option beyond the last picture has only a ring. */
  position: number;
  isActive: boolean;
}

/** The letter or number of an option, blue while it is chosen. */
export function OptionImage({ kind, position, isActive }: Props) {
  const [plain, blue] = pictures[kind];
  const picture = plain[position];
  const activePicture = blue[position];
  if (!picture || !activePicture)
    return <View style={[styles.size, styles.ring, isActive && styles.active]} />;
  // Both are there from the start: a tap shows at once, also without a network.
  return (
    <View style={styles.size}>
      <Image source={picture} style={[styles.picture, isActive && styles.hidden]} />
      <Image source={activePicture} style={[styles.picture, !isActive && styles.hidden]} />
    </View>
  );
}

const size = StyleVariables.optionImageSize * 1.4;

const styles = StyleSheet.create({
  size: { width: size, height: size },
  picture: { position: 'absolute', width: size, height: size },
  hidden: { opacity: 0 },
  ring: { borderWidth: 1.5, borderColor: Colors.thirdColor, borderRadius: size / 2 },
  active: {
    borderColor: Colors.unitTouchableTextColor,
    backgroundColor: Colors.unitTouchableTextColor,
  },
});
