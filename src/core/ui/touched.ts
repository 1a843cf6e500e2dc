import { Platform } from 'react-native';

/** The property of a view that hears of every touch in it. A browser may be used with a mouse. */
export const touched = Platform.OS === 'web' ? 'onPointerDown' : 'onTouchStart';
