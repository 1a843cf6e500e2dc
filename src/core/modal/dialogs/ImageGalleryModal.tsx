import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '../../language';
import { store } from '../../store';
import { hide } from '../../store/modal';
import { Colors, designHeight, designWidth, isRTL, Touchable } from '../../ui';
import { deferred } from '../../ui/deferred';
import { CloseIcon } from '../CloseIcon';
import { dialog } from '../dialog';
import type { DataOf } from '../kinds';

declare module '@/core/modal/kinds' {
  interface ModalData {
    imageGallery: { images: { url: string; order: number }[]; order: number };
  }
}

const Gallery = deferred(() => import('@/platform/zoom'));

/** The largest size in which the whole picture fits. */
function fit(ratio: number, { width, height }: { width: number; height: number }) {
  const fitted = Math.min(width, height * ratio);
  return { width: fitted, height: fitted / ratio };
}

/** Addresses come from posts and pages; nothing but a picture may be opened by one. */
const isPicture = (url: unknown): url is string =>
  typeof url === 'string' && /^(https?:|file:|data:image\/)/i.test(url);

export const ImageGalleryModal = dialog(ImageGallery, { frame: 'full', backdropOpacity: 1 });

function ImageGallery({ data }: { data: DataOf<'imageGallery'> }) {
  const { downloadModalClose } = useLanguage();
  const insets = useSafeAreaInsets();
  const images = data.images ?? [];
  return (
    <View style={styles.fill}>
      {Platform.OS === 'android' && <Spinner />}
      {images.length > 0 && (
        <Gallery
          data={images}
          initialIndex={(data.order || 1) - 1}
          renderItem={renderPicture}
          rtl={isRTL}
        />
      )}
      <Touchable
        style={[styles.close, { top: Math.max(insets.top, Platform.OS === 'ios' ? 40 : 5) }]}
        accessibilityLabel={downloadModalClose}
        onPress={() => store.dispatch(hide())}
      >
        <CloseIcon size={20} color="white" />
      </Touchable>
    </View>
  );
}

const renderPicture = ({ url }: { url: string }) => <Picture url={url} />;

/** As large as the window allows, no larger: the zoom keeps the picture's own edges in sight. */
function Picture({ url }: { url: string }) {
  const window = useWindowDimensions();
  const [ratio, setRatio] = useState<number | 'loading' | 'failed'>('loading');
  useEffect(() => {
    if (isPicture(url))
      Image.getSize(
        url,
        (width, height) => setRatio(width / height || 1),
        () => setRatio('failed'),
      );
  }, [url]);

  if (!isPicture(url) || ratio === 'failed') return <View style={window} />;
  if (ratio === 'loading')
    return (
      <View style={window}>
        <Spinner />
      </View>
    );
  return <Image source={{ uri: url }} style={fit(ratio, window)} />;
}

// The backdrop is black in both themes, so the spinner is white in both.
const Spinner = () => (
  <ActivityIndicator style={styles.spinner} size={30} color={Colors.secondaryTextColor} />
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: StyleSheet.absoluteFill,
  close: {
    position: 'absolute',
    end: 5,
    width: designWidth * 0.16,
    height: designHeight * 0.08,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: designWidth * 0.05,
    backgroundColor: 'black',
  },
});
