import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { htmlMargin, HtmlView } from './HtmlView';
import { actuatedNormalize, fontFamily } from './sizes';
import { Text } from './Text';
import { useThemeColors } from '../theme';

interface Props {
  title?: string;
  html?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** A longer text under its heading; nothing without one. */
export function HtmlPart({ title, html, style }: Props) {
  const { primaryTextColor } = useThemeColors();
  if (!html) return null;
  return (
    <View style={[styles.part, style]}>
      <Text accessibilityRole="header" style={[styles.title, { color: primaryTextColor }]}>
        {title}
      </Text>
      <HtmlView htmlText={html} style={styles.html} />
    </View>
  );
}

const styles = StyleSheet.create({
  part: { paddingTop: actuatedNormalize(20) },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  html: { marginHorizontal: -htmlMargin, width: 'auto' },
});
