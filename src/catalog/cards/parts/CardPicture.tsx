import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { editionConfig } from '@/core/edition';
import { onNetworkBack } from '@/platform/network';
import { Picture } from '@/platform/picture';

/** Fills its card. What has no picture, or one that can't be had, gets the app's own. */
export function CardPicture({ path }: { path?: string | null }) {
  const [missing, setMissing] = useState<string>();
  // Where there was no network, it may be had with the next one.
  useEffect(() => (missing ? onNetworkBack(() => setMissing(undefined)) : undefined), [missing]);
  return path && path !== missing ? (
    <Picture uri={editionConfig.imageBaseUrl + path} onError={() => setMissing(path)} />
  ) : (
    <Image
      source={require('@assets/images/defaultCover.jpg')}
      resizeMode="cover"
      style={styles.cover}
    />
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
});
