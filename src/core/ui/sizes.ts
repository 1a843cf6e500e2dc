import { Platform, type TextInputProps, type TextStyle } from 'react-native';
import { isRTL } from '@/platform/direction';
import { designHeight, designWidth, isDevicePad, pixelRatio, useWindow } from '@/platform/screen';

export { designHeight, designWidth, isDevicePad, isRTL, useWindow };

/** The width in points of the phone that the screens were designed for. */
const designedFor = 375;

/** The size on this device of a size in the design: of pictures, of room and of most older texts. */
export function actuatedNormalize(size: number): number {
  const scaled = (size * designWidth) / designedFor;
  const onPixels = Math.round(scaled * pixelRatio) / pixelRatio;
  return Math.round(onPixels) - (Platform.OS === 'android' ? 2 : 1);
}

const smallestToRead = 12;

/**
 * The same for small texts beside these, unless the design itself gives their size. A narrow phone
 * would make them too small to be read, and the system's larger letters don't reach them.
 */
export const smallText = (size: number): number =>
  Math.max(actuatedNormalize(size), Math.min(size, smallestToRead));

/** Points on a phone; a tablet scales them. New texts have their size from it. */
export const sized = (points: number): number => (isDevicePad ? actuatedNormalize(points) : points);

const n = actuatedNormalize;

export const StyleVariables = {
  button20: 60,
  button15: n(50),
  input15: n(55),
  loginBackdropOpacity: 0.96,
  backdropOpacity: 0.16,
  modalHeaderTextSize: n(24),
  modalTextSize: n(17),
  otherElementIconSize: designHeight / 50,
  listHeaderText: n(19),
  loginHeaderTextSize: n(25),
  cancelText: n(17),
  buttonText: n(18),
  cardHeaderText: n(20),
  smallCardHeaderText: n(17),
  seeAllText: n(15),
  cardSmallText: n(15),
  unitEducationTitleText: n(15),
  unitEducationSmallText: n(13),
  emptyTitleText: n(23),
  emptyMessageText: n(15),
  largeHeaderText: n(26),
  defaultHeaderText: n(19),
  optionImageSize: n(20),
  questionText: n(17),
  optionText: Platform.OS === 'android' ? n(17) : n(15),
  aboutIconSize: n(14),
  smallImageSize: n(40),
  checkIconSize: n(15),
  optionAnswerIconSize: n(18),
};

/** Mirrors what points somewhere: arrows and back icons carry it. */
export const rtlTransform: { transform?: { scaleX: number }[] } = isRTL
  ? { transform: [{ scaleX: -1 }] }
  : {};

/** A browser draws with its plain face until the app's own is there, and where that lacks a letter. */
const face = (name: string) => (Platform.OS === 'web' ? `${name}, system-ui, sans-serif` : name);

export const fontFamily = {
  bold: face('SFProDisplay-Bold'),
  semiBold: face('SFProDisplay-Semibold'),
  regular: face('SFProDisplay-Regular'),
  black: face('SFProDisplay-Black'),
  heavy: face('SFProDisplay-Heavy'),
} as const;

/** In a browser the plain face that draws another script must be told to be as bold. */
export const faceWeights: Partial<Record<string, TextStyle['fontWeight']>> =
  Platform.OS === 'web'
    ? {
        [fontFamily.regular]: '400',
        [fontFamily.semiBold]: '600',
        [fontFamily.bold]: '700',
        [fontFamily.heavy]: '800',
        [fontFamily.black]: '900',
      }
    : {};

/** Where a text ends. On phones "left" is where it begins, in either direction; a browser takes it at its word. */
export const textEnd = Platform.OS === 'web' && isRTL ? 'left' : 'right';

export const customTextProps = {
  style: {
    textAlign: Platform.OS === 'web' && isRTL ? 'right' : 'left',
    fontFamily: fontFamily.regular,
  },
} as const;

export const customTextInputProps: TextInputProps = {
  style: { textAlign: isRTL ? 'right' : 'left' },
};

export const customTouchableProps = { activeOpacity: 0.7 };
