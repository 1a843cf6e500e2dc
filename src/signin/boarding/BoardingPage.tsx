import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  rtlTransform,
  StyleVariables,
  Text,
  textEnd,
} from '@/core/ui';
import { LinearGradient } from '@/platform/gradient';
import { edge } from './measures';
import { formOf, type boardingPages } from './pages';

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
  const form = formOf(width, height);
  const source = page.images[form];
  const isSecond = page.id === 2;
  const towards = isSecond && styles.end;
  // In a wide window the texts stand beside the scene, otherwise below it.
  const bottom = form === 'wide' ? Math.max(height * 0.34, footerHeight) : footerHeight;
  return (
    <View style={[styles.page, { width }]}>
      {hasPicture && (
        <Image source={source} resizeMode="cover" style={styles.picture} onLoadEnd={onPicture} />
      )}
      {isBackground ? (
        <Image
          source={source}
          resizeMode="cover"
          blurRadius={10}
          style={[styles.blurred, { width: width + 2 * margin, height: height + 2 * margin }]}
        />
      ) : (
        <LinearGradient
          colors={form === 'wide' ? clear : shade}
          locations={[0, 0.3, 1]}
          style={[
            styles.texts,
            isSecond && styles.atEnd,
            { paddingBottom: bottom + height * (isSecond ? 0.05 : 0.01) },
          ]}
        >
          <Text accessibilityRole="header" style={[styles.header, towards]}>
            {texts[`boardingHeader${page.id}`]}
          </Text>
          <Text style={[styles.text, towards]}>{texts[`boardingText${page.id}`]}</Text>
        </LinearGradient>
      )}
    </View>
  );
}

const headerSize = StyleVariables.largeHeaderText;
const textWidth = designWidth * 0.82;
const textSize = actuatedNormalize(17);
/** The blur fades out at the picture's edges, which therefore lie outside the page. */
const margin = 24;
const clear = ['#0C143200', '#0C143200', '#0C143200'] as const;
/** Keeps the texts readable where the scene reaches down to them. */
const shade = ['#0C143200', '#0C1432A6', '#0C1432E6'] as const;

const styles = StyleSheet.create({
  // Android's buttons take a part of the window's height.
  page: {
    height: '100%',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: '#121840',
  },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', ...rtlTransform },
  blurred: { position: 'absolute', top: -margin, start: -margin, ...rtlTransform },
  texts: { paddingTop: 90, paddingHorizontal: edge, gap: 8 },
  atEnd: { alignItems: 'flex-end' },
  end: { textAlign: textEnd },
  header: {
    maxWidth: textWidth,
    color: Colors.headerTextColor,
    fontFamily: fontFamily.bold,
    fontSize: headerSize,
    lineHeight: headerSize * 1.25,
  },
  text: {
    maxWidth: textWidth,
    color: Colors.messageTextColor,
    fontSize: textSize,
    lineHeight: textSize * 1.4,
  },
});
