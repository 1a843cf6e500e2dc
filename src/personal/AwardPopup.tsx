/*
 * Congratulates the user on one award, in a white card that springs to its full size as it
 * appears. The award is picked from `data` by `index`; its message and picture come from the
 * notification's parameters, and a bundled picture stands in if none is named.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, Platform, ScrollView, StyleSheet } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, Text, useWindow } from '@/core/ui';
import type { AwardNotification } from '@/net/records';

export function AwardPopup({ data, index }: { data: readonly AwardNotification[]; index: number }) {
  const { congrats } = useLanguage();
  // An `index` beyond the list, or an award without parameters, gives an empty object: the card
  // then shows the bundled picture and no message instead of throwing.
  const { imageFileName, message } = data[index]?.parameters ?? {};
  const { column, height } = useWindow();
  // Made once by the initializer and kept over renders, so the effect below runs on mount and a
  // new `index` doesn't start the spring again.
  const [entry] = useState(() => new Animated.Value(0.8));
  // Grows from 0.8 to 1. The native driver is left off on the web, which has none.
  useEffect(() => {
    Animated.spring(entry, {
      toValue: 1,
      bounciness: 12,
      speed: 14,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [entry]);
  // In a window 800 high the card ends at 640, and longer content scrolls inside it.
  return (
    <Animated.View
      style={[
        styles.card,
        { maxHeight: height * 0.8, transform: [{ scale: entry }], width: column / 1.15 },
      ]}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={[styles.text, styles.title]}>
          {congrats}
        </Text>
        <Image
          source={
            imageFileName
              ? { uri: editionConfig.imageBaseUrl + imageFileName }
              : require('@assets/images/congratsImage.png')
          }
          resizeMode="contain"
          style={[styles.picture, { height: height / 6 }]}
        />
        <Text accessibilityLiveRegion="polite" style={styles.text}>
          {message}
        </Text>
      </ScrollView>
    </Animated.View>
  );
}

/**
 * `title` comes after `text` in the style list, so it replaces only the size and line height.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: 'white',
    borderRadius: 20,
    overflow: 'hidden',
  },
  content: { gap: 16, paddingVertical: 26 },
  picture: { width: '100%' },
  text: {
    color: Colors.congratzAwardColor,
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(17),
    lineHeight: actuatedNormalize(17) * 1.35,
    paddingHorizontal: 24,
    textAlign: 'center',
  },
  title: { fontSize: actuatedNormalize(25), lineHeight: actuatedNormalize(25) * 1.25 },
});
