/*
 * Lays out a post's pictures: nothing for none, the full width for a single one, and square tiles,
 * up to three in a row, for more. Each tile is given the whole list, so the gallery also reaches
 * pictures that are still hidden. The choice to show all is kept here and is only ever switched
 * on.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { PostPicture } from '@/core/text';
import { Text, Touchable } from '@/core/ui';
import { PostImage } from './PostImage';
import { usePictures } from './usePictures';

interface Props {
  pictures: readonly PostPicture[];
  /** What all of them may take. */
  width?: number;
}

const shownAtFirst = 3;

/** One picture in its own shape, or tiles; of many only the first until the user wants all. */
export function PostPictures({ pictures, width }: Props) {
  const window = useWindowDimensions();
  const [showsAll, setShowsAll] = useState(false);
  const whole = width ?? window.width * 0.9;
  const images = usePictures(pictures);
  const [first] = images;
  // This return has to stay below the hooks, which must run in the same order on every draw.
  if (!first) return null;
  if (images.length === 1)
    return <PostImage key={first.url} item={first} images={images} containerWidth={whole} />;

  // The 8 makes room for the gaps and the padding: a width of 360 with three pictures gives tiles
  // of 112, and 3 * 112 + 2 * 8 + 4 = 356 still fits in one row.
  const side = Math.floor(whole / Math.min(images.length, 3) - 8);
  const hidden = showsAll ? 0 : Math.max(images.length - shownAtFirst, 0);
  return (
    <View style={styles.tiles}>
      {images.slice(0, images.length - hidden).map((item) => (
        <View key={item.url || item.order} style={{ height: side, width: side }}>
          <PostImage isTile item={item} images={images} />
          {hidden > 0 && item.order === shownAtFirst && (
            <Touchable onPress={() => setShowsAll(true)} style={styles.cover}>
              <Text style={styles.count}>+{hidden}</Text>
            </Touchable>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingStart: 4 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#00000060',
    borderRadius: 10,
    justifyContent: 'center',
  },
  count: { color: 'white', fontSize: 25 },
});
