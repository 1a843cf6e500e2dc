import { Image, type ImageSourcePropType, type ImageURISource } from 'react-native';

/** The address of one of the app's own pictures, for places that take only an address. */
export const addressOfPicture = (picture: ImageSourcePropType): string =>
  // A browser's bundle holds the address itself, a phone's a number that stands for it.
  (typeof picture === 'number' ? Image.resolveAssetSource(picture) : (picture as ImageURISource))
    .uri ?? '';
