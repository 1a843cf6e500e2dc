import { Dimensions, PixelRatio, Platform } from 'react-native';

/** A browser window can be far wider than any phone; sizes that grow with the width stop here. */
const widestPhone = 480;

const screen = Dimensions.get(Platform.OS === 'web' ? 'window' : 'screen');

/** The width that sizes are scaled from: the whole screen, in points. */
export const designWidth =
  Platform.OS === 'web' ? Math.min(screen.width, widestPhone) : screen.width;

export const pixelRatio = PixelRatio.get();

/** Only iOS reports a tablet; an Android tablet gets the phone's layout. */
export const isDevicePad = Platform.OS === 'ios' && Platform.isPad;
