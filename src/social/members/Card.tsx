/*
 * Frames one part of a page with a line above it, a title that screen readers announce as a
 * heading, and the children that the caller passes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';

/** A titled part of the managers' page. */
export function Card({ title, children }: { title: string; children: ReactNode }) {
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return (
    <View style={[styles.card, { borderColor }]}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * Only the top has a border, so cards under each other are parted by a single line.
 */
const styles = StyleSheet.create({
  card: { borderTopWidth: 1, gap: 14, paddingVertical: 16 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(18) },
});
