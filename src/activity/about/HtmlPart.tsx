import { StyleSheet, View } from 'react-native';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { HtmlView } from '@/core/ui/HtmlView';

/** A longer text under its heading; nothing without one. */
export function HtmlPart({ title, html }: { title?: string; html?: string | null }) {
  const { primaryTextColor } = useThemeColors();
  if (!html) return null;
  return (
    <View style={styles.part}>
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
  // Its page has a margin of its own.
  html: { marginHorizontal: -8, width: 'auto' },
});
