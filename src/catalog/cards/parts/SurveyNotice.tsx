/*
 * Draws an exclamation mark in a colored square beside a short text about a survey. Its height is
 * the same noticeHeight that activityStripHeight adds to a strip with surveys, so a height set
 * only here would no longer fit the strip.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, isDevicePad, smallText, Text, useThemeColors } from '@/core/ui';
import { noticeHeight } from '../sizes';

/** Stands under the card of an activity that has a survey to answer. */
export function SurveyNotice() {
  const { existSurveyTag } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.notice}>
      <View style={styles.square}>
        <Text style={styles.mark}>!</Text>
      </View>
      <Text numberOfLines={2} style={[styles.text, { color: primaryTextColor }]}>
        {existSurveyTag}
      </Text>
    </View>
  );
}

/**
 * The corners and the mark scale with it: 20 gives a radius of 4 and a mark of 14, 40 gives 8 and
 * 28.
 */
const side = isDevicePad ? 40 : 20;

const styles = StyleSheet.create({
  notice: { alignItems: 'center', flexDirection: 'row', gap: 8, height: noticeHeight },
  square: {
    alignItems: 'center',
    backgroundColor: Colors.surveyTagColor,
    borderRadius: side / 5,
    height: side,
    justifyContent: 'center',
    width: side,
  },
  mark: { color: 'white', fontFamily: fontFamily.bold, fontSize: side * 0.7 },
  text: { flexShrink: 1, fontSize: smallText(13), lineHeight: noticeHeight / 2 },
});
