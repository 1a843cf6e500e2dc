import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

export interface PictureProps {
  uri: string;
  onError: () => void;
}

/**
 * A picture from a server that fills what holds it. It is decoded in the size in which it is drawn
 * and kept on the device.
 */
export const Picture = ({ uri, onError }: PictureProps) => (
  <Image
    source={uri}
    contentFit="cover"
    cachePolicy="memory-disk"
    recyclingKey={uri}
    transition={150}
    accessible={false}
    onError={onError}
    style={StyleSheet.absoluteFill}
  />
);
