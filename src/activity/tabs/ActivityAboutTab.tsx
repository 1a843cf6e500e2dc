import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { writtenDate } from '@/core/rules';
import { getTextFromMinute, getTextFromSecond } from '@/core/text';
import { actuatedNormalize, designWidth, fontFamily, Text, useThemeColors } from '@/core/ui';
import { HtmlView } from '@/core/ui/HtmlView';
import type { ActivityRecord } from '@/net/records';

interface Props {
  activity: ActivityRecord;
  /** Stands below: the Register button. */
  children?: ReactNode;
}

const never = '2100-01-01T00:00:00';
const dateText = (date?: string | null) => writtenDate(date, 'DD MMMM YYYY  HH:mm');

export function ActivityAboutTab({ activity, children }: Props) {
  const language = useLanguage();
  const days = activity.activityExpectedDurationDay ?? 0;
  const minutes = activity.activityExpectedDuration ?? 0;
  const duration = [
    days > 0 && `${days} ${language.day}`,
    minutes > 0 && getTextFromMinute(minutes).trim(),
  ].filter(Boolean);
  return (
    <>
      <ScrollView contentContainerStyle={styles.list}>
        <Fact name={language.start} value={dateText(activity.startDate)} />
        <Fact
          name={language.end}
          value={
            activity.endDate === never ? language.limitlessActivity : dateText(activity.endDate)
          }
        />
        <Fact
          name={language.timeSpentOn}
          value={activity.timeSpentOn && getTextFromSecond(activity.timeSpentOn).trim()}
        />
        <Fact name={language.expectedTime} value={duration.join(' ')} />
        <HtmlPart title={language.description} html={activity.activityDescription} />
        <HtmlPart title={language.specialNotes} html={activity.specialNote} />
      </ScrollView>
      {children}
    </>
  );
}

function Fact({ name, value }: { name?: string; value?: string | number | false | null }) {
  const { primaryTextColor, questionSeperator } = useThemeColors();
  if (!value) return null;
  return (
    <View style={[styles.fact, { borderBottomColor: questionSeperator }]}>
      <Text style={{ color: primaryTextColor }}>{name}</Text>
      <Text style={[styles.value, { color: primaryTextColor }]}>{value}</Text>
    </View>
  );
}

function HtmlPart({ title, html }: { title?: string; html?: string | null }) {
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
  list: { paddingHorizontal: designWidth / 18, paddingBottom: actuatedNormalize(20) },
  fact: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: actuatedNormalize(8),
    justifyContent: 'space-between',
    paddingVertical: actuatedNormalize(13),
  },
  value: { fontFamily: fontFamily.semiBold },
  part: { paddingTop: actuatedNormalize(20) },
  // Its page has a margin of its own.
  html: { marginHorizontal: -8, width: 'auto' },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
});
