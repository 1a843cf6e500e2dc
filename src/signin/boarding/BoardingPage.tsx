import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  isRTL,
  StyleVariables,
  Text,
} from '@/core/ui';
import { edge } from './measures';
import { boardingPages } from './pages';

interface Props {
  page: (typeof boardingPages)[number];
  /** The picture waits until the first page has its own. */
  hasPicture: boolean;
  /** Behind a sign-in panel: blurred and without texts. */
  isBackground: boolean;
  /** Height that the dots and the buttons take. */
  footerHeight: number;
  onPicture: () => void;
}

export function BoardingPage({ page, hasPicture, isBackground, footerHeight, onPicture }: Props) {
  const texts = useLanguage();
  const { width, height } = useWindowDimensions();
  const source = width > height ? page.wideImage : page.image;
  const isSecond = page.id === 2;
  const towards = isSecond ? styles.end : styles.start;
  return (
    <View style={[styles.page, { width, height }]}>
      {hasPicture && (
        <Image source={source} resizeMode="cover" style={styles.picture} onLoadEnd={onPicture} />
      )}
      {isBackground ? (
        <Image source={source} resizeMode="cover" blurRadius={10} style={styles.blurred} />
      ) : (
        <View
          style={[
            styles.texts,
            { marginBottom: footerHeight + height * (isSecond ? 0.06 : 0.01) },
            isSecond && styles.atEnd,
          ]}
        >
          <Text accessibilityRole="header" style={[styles.header, towards]}>
            {texts[`boardingHeader${page.id}`]}
          </Text>
          <Text style={[styles.text, towards]}>{texts[`boardingText${page.id}`]}</Text>
        </View>
      )}
    </View>
  );
}

const headerSize = StyleVariables.largeHeaderText;
const textSize = actuatedNormalize(17);

const styles = StyleSheet.create({
  page: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: '#121840' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  // The blur fades out at the picture's edges: they lie outside the page.
  blurred: { position: 'absolute', top: -24, bottom: -24, start: -24, end: -24 },
  texts: { maxWidth: designWidth * 0.82, marginHorizontal: edge, gap: 8 },
  atEnd: { alignSelf: 'flex-end' },
  start: { textAlign: isRTL ? 'right' : 'left' },
  end: { textAlign: isRTL ? 'left' : 'right' },
  header: {
    color: Colors.headerTextColor,
    fontFamily: fontFamily.bold,
    fontSize: headerSize,
    lineHeight: headerSize * 1.25,
  },
  text: {
    color: Colors.messageTextColor,
    fontSize: textSize,
    lineHeight: textSize * 1.4,
  },
});
