import { Image, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';

interface Props {
  /** A path below the image base address. */
  path?: string;
  veil?: string;
}

/** Fills what holds it, veiled so that white text stands out. */
export function CoverPicture({ path, veil = 'black' }: Props) {
  return (
    <>
      {!!path && (
        <Image
          source={{ uri: editionConfig.imageBaseUrl + path }}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[StyleSheet.absoluteFill, styles.veil, { backgroundColor: veil }]} />
    </>
  );
}

const styles = StyleSheet.create({ veil: { opacity: 0.3, pointerEvents: 'none' } });
