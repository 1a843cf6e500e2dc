import type { ReactElement, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery, type GalleryProps, type GalleryRefType } from 'react-native-zoom-toolkit';

interface Picture {
  url: string;
}
interface Props {
  data: Picture[];
  initialIndex: number;
  renderItem: (picture: Picture) => ReactElement;
  rtl: boolean;
}

/**
 * Pictures side by side, each of which two fingers enlarge. Imported when the first one is opened:
 * the libraries of gestures and animations behind it are the largest of the app.
 */
export default function ZoomGallery(props: Props) {
  return (
    <GestureHandlerRootView style={styles.fill}>
      <Gallery {...props} keyExtractor={(_, index) => String(index)} />
    </GestureHandlerRootView>
  );
}

export type PagesHandle = GalleryRefType;

/** The same for pages, of which only those beside the shown one are held. */
export function ZoomPages(props: GalleryProps<number> & { ref: Ref<PagesHandle> }) {
  return (
    <GestureHandlerRootView style={styles.fill}>
      <Gallery
        {...props}
        windowSize={3}
        maxScale={4}
        tapOnEdgeToItem={false}
        keyExtractor={String}
      />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
