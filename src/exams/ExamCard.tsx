/*
 * Draws a card with a cropped picture, a title of up to two lines and an optional status below it.
 * It keeps no state: the caller picks the status colour, and its children end the row, after the
 * texts have taken the free width.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { designHeight, fontFamily, sized, Text, useThemeColors } from '@/core/ui';

interface Props {
  title?: string;
  status?: string;
  statusColor: string;
  children?: ReactNode;
}

/** Heads the pages about an exam. */
export function ExamCard({ title, status, statusColor, children }: Props) {
  const { primaryTextColor: color, examBackground: backgroundColor } = useThemeColors();
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <View style={styles.frame}>
        <Image
          source={require('@assets/images/activityBackgrounds/bg_exam.png')}
          style={styles.picture}
        />
      </View>
      <View style={styles.texts}>
        <Text accessibilityRole="header" numberOfLines={2} style={[styles.title, { color }]}>
          {title}
        </Text>
        {status && <Text style={[styles.status, { color: statusColor }]}>{status}</Text>}
      </View>
      {children}
    </View>
  );
}

/**
 * The frame is a square of 70, while the picture is 70 * 1.77, about 124 wide. Pinned to the
 * right, it loses some 54 on its left to the frame's `overflow`.
 */
const side = 70;

/**
 * The card grows with the design height up to a limit: 780 gives a `minHeight` of 130, and from
 * 960 on it stays 160.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderRadius: 12,
    flexDirection: 'row',
    gap: 14,
    margin: 16,
    minHeight: Math.min(designHeight / 6, 160),
    padding: 14,
  },
  frame: { borderRadius: 10, height: side, overflow: 'hidden', width: side },
  // Its right end shows what it is about.
  picture: { height: side, position: 'absolute', right: 0, width: side * 1.77 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fontFamily.bold, fontSize: sized(18) },
  status: { fontFamily: fontFamily.semiBold, fontSize: sized(14) },
});
