import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery } from 'react-native-zoom-toolkit';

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

const styles = StyleSheet.create({ fill: { flex: 1 } });
