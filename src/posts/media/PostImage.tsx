import { useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { Colors, Touchable } from '@/core/ui';
import { Picture } from '@/platform/picture';

export interface NumberedPicture {
  url: string;
  /** From 1. */
  order: number;
}

interface Props {
  item: NumberedPicture;
  /** All pictures of the post: the gallery shows them, too. */
  images: NumberedPicture[];
  /** The width from which a picture without a place of its own takes its height. */
  containerWidth?: number;
  /** Fills the place that it is put in. */
  isTile?: boolean;
  /** Shows the whole picture, however it is shaped. */
  forDetailScreen?: boolean;
}

/** The most that a part of a post may take where it is shown by itself. */
export const detailHeight = (window: { height: number }) => window.height / 2.25;

/** Height by width. A list that draws a picture again leaves it the place that it had. */
const ratios = new Map<string, number>();
/** Nothing will fill a tall box. */
const failedRatio = 0.5;

export function PostImage(props: Props) {
  const { item, images, containerWidth, isTile = false, forDetailScreen = false } = props;
  const window = useWindowDimensions();
  const isMissing = item.url === '';
  const [ratio, setRatio] = useState(isMissing ? failedRatio : (ratios.get(item.url) ?? 2));
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>(
    isMissing ? 'failed' : 'loading',
  );
  const ownHeight = (containerWidth ?? window.width * 0.9) * ratio;
  const height = forDetailScreen ? Math.min(ownHeight, detailHeight(window)) : ownHeight;

  const measure = (size: { width: number; height: number }) => {
    const measured = size.height / size.width || 1;
    ratios.set(item.url, measured);
    setRatio(measured);
    setState('shown');
  };
  const fail = () => {
    setRatio(failedRatio);
    setState('failed');
  };
  return (
    <Touchable
      accessibilityLabel={`${item.order} / ${images.length}`}
      onPress={() => store.dispatch(show(modals.imageGallery, { order: item.order, images }))}
      style={[styles.box, !forDetailScreen && styles.rounded, isTile ? styles.filling : { height }]}
    >
      {state !== 'failed' && (
        <Picture
          uri={item.url}
          fit={forDetailScreen ? 'contain' : 'cover'}
          onLoad={measure}
          onError={fail}
        />
      )}
      {state === 'loading' && (
        <View style={styles.wait}>
          <ActivityIndicator size={25} color="white" />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: Colors.inputBorderColor, overflow: 'hidden', width: '100%' },
  rounded: { borderRadius: 10 },
  filling: { height: '100%' },
  wait: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
});
