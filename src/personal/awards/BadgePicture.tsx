/*
 * Draws a badge as a circle: its picture, or a star when it has none or the picture can't be
 * loaded. A veil with a lock goes on top when the caller passes `lockSize`; the badge itself isn't
 * asked whether it is earned.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { Colors } from '@/core/ui';
import type { Badge } from '@/net/gamification';

interface Props {
  badge: Badge;
  size: number;
  /** The size of the lock over a badge that isn't earned yet. */
  lockSize?: number;
}

export function BadgePicture({ badge: { imageFileName }, size, lockSize }: Props) {
  // Keeps the name that failed instead of a flag. If `a.png` fails and the component is then given
  // `b.png`, the names differ and the new picture is tried.
  const [unloadable, setUnloadable] = useState<string>();
  // Half the size as radius makes a circle. The picture, the star's ground and the veil share it,
  // so they cover each other exactly.
  const round = { borderRadius: size / 2, height: size, width: size };
  const hasPicture = imageFileName && imageFileName !== unloadable;
  return (
    <View style={round}>
      {hasPicture ? (
        <Image
          source={{ uri: editionConfig.imageBaseUrl + imageFileName }}
          onError={() => setUnloadable(imageFileName)}
          style={round}
        />
      ) : (
        <View style={[styles.missing, round]}>
          <Image
            source={require('@assets/images/starIcon.png')}
            tintColor={Colors.thirdColor}
            style={{ height: size / 2, width: size / 2 }}
          />
        </View>
      )}
      {lockSize !== undefined && (
        <View testID="locked" style={[styles.veil, round]}>
          <Image
            source={require('@assets/images/lockIcon.png')}
            resizeMode="contain"
            tintColor={Colors.certificateButtonColor}
            style={[styles.lock, { height: lockSize, width: lockSize }]}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The veil is absolute and so lies over the picture; the lock sits in its upper start corner, not
 * in the middle.
 */
const styles = StyleSheet.create({
  missing: {
    alignItems: 'center',
    backgroundColor: Colors.searchInputBack,
    justifyContent: 'center',
  },
  veil: { backgroundColor: Colors.badgeFilterColor, position: 'absolute' },
  lock: { position: 'absolute', start: 0, top: 0 },
});
