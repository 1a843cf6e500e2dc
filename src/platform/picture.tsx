import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

export interface PictureProps {
  uri: string;
  /** "contain" shows all of it; else it is cropped to what holds it. */
  fit?: 'cover' | 'contain';
  /** Tells its own size. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError: () => void;
}

/**
 * A picture from a server that fills what holds it. It is decoded in the size in which it is drawn
 * and kept on the device.
 */
export const Picture = ({ uri, fit = 'cover', onLoad, onError }: PictureProps) => (
  <Image
    source={uri}
    contentFit={fit}
    cachePolicy="memory-disk"
    recyclingKey={uri}
    transition={150}
    accessible={false}
    onLoad={({ source }) => onLoad?.(source)}
    onError={onError}
    style={StyleSheet.absoluteFill}
  />
);
