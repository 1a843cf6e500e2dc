/*
 * Lays out the facts of one activity as a scrolling column: dates and progress, time spent,
 * expected duration, categories, unit counts, producers, tags, longer texts and similar courses.
 * The values are worked out first, by the helpers in facts and timeLine, and a part without a
 * value is left out. The dates' section is the exception, as it is drawn even when its rows are
 * not. Whatever is passed as children comes after the scroll view, so it doesn't scroll away with
 * the rest. Showing the tab also sends a click log.
 */
import { useEffect, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { LogPagesEnumaration } from '@/core/enumerations';
import { acceptLanguage, useLanguage } from '@/core/language';
import { dateTimeText } from '@/core/rules';
import { useSwitch } from '@/core/rules/useSwitch';
import { getTextFromSecond } from '@/core/text';
import {
  actuatedNormalize,
  Colors,
  designHeight,
  designWidth,
  fontFamily,
  Text,
  useThemeColors,
} from '@/core/ui';
import { HtmlPart } from '@/core/ui/HtmlPart';
import type { ActivityRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { areSimilarOpen } from '../suggestions/getSimilar';
import { AboutRow, Section } from './AboutRow';
import { durationText, tagsOf, unitCounts } from './facts';
import { Producers } from './Producers';
import { Similar } from './Similar';
import { getProgressInfo } from './timeLine';

interface Props {
  /**
   * Most of its fields may be missing, so the tab checks them or falls back to an empty list
   * before drawing.
   */
  activity: ActivityRecord;
  /** Stands below: the Register button. */
  children?: ReactNode;
}

/**
 * Has a capital because the log call takes it as a shorthand property, which makes this name the
 * key that is sent.
 */
const Page = LogPagesEnumaration.Etkinlik_Detay_Sayfasi_Hakkinda;
const clock = require('@assets/images/clockIcon.png');

/** What an activity is about, and how much time there is for it. */
export function ActivityAboutTab({ activity, children }: Props) {
  const language = useLanguage();
  // The units differ: timeSpentOn is in seconds and activityExpectedDuration in minutes, so 3900
  // reads "1 h 5 min" and 90 reads "1 h 30 min".
  const { id, objectID, timeSpentOn, activityExpectedDuration: minutes } = activity;
  // While this is false Similar isn't mounted at all, so no suggestions are requested.
  const areSuggested = useSwitch(areSimilarOpen);
  // Logs on mounting and again when objectID changes, but not on other renders. The arrow hands
  // the call's result to React as the effect's cleanup, so that must stay undefined or a function.
  useEffect(() => sendClickUserLog({ ObjectID: objectID, Page }), [objectID]);

  // Empty when neither days nor minutes are above zero, which hides the whole section.
  const duration = durationText(activity.activityExpectedDurationDay, minutes);
  // In the lists of units and categories only the first row has an icon, and the rows after it are
  // faint. Categories also carry their label just once, while a unit row is always labelled with
  // its kind.
  const units = unitCounts(activity);
  const categories = activity.activityCategories ?? [];
  return (
    <>
      <ScrollView contentContainerStyle={styles.list}>
        <Dates activity={activity} />
        {Boolean(timeSpentOn) && (
          <Section>
            <AboutRow icon={clock} label={language.timeSpentOn}>
              {getTextFromSecond(timeSpentOn!).trim()}
            </AboutRow>
          </Section>
        )}
        {duration !== '' && (
          <Section>
            <AboutRow icon={clock} label={language.expectedTime}>
              {duration}
            </AboutRow>
          </Section>
        )}
        {categories.length > 0 && (
          <Section>
            {categories.map(({ title }, index) => (
              <AboutRow
                key={index}
                icon={index === 0 ? require('@assets/images/tagIcon.png') : undefined}
                label={index === 0 ? language.category : undefined}
                isFaint={index > 0}
              >
                {title}
              </AboutRow>
            ))}
          </Section>
        )}
        {units.length > 0 && (
          <Section>
            {units.map(({ name, count }, index) => (
              <AboutRow
                key={name}
                icon={index === 0 ? require('@assets/images/folderIcon.png') : undefined}
                label={name}
                isFaint={index > 0}
              >
                {count}
              </AboutRow>
            ))}
          </Section>
        )}
        <Producers companies={activity.companies ?? []} />
        {tagsOf(activity).map((tag) => (
          <Section key={tag}>
            <Tag text={tag} />
          </Section>
        ))}
        <HtmlPart title={language.description} html={activity.activityDescription} />
        <HtmlPart title={language.specialNotes} html={activity.specialNote} />
        {areSuggested && <Similar id={id} place={1} fromScreen="ActivityDetail" />}
      </ScrollView>
      {children}
    </>
  );
}

/**
 * Start and end rows, then a line that tells how near they are. The three are independent: an
 * activity without readable dates can still have a progress line.
 */
function Dates({ activity }: { activity: ActivityRecord }) {
  const { start, end, date } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  // Only English needs the second word.
  const label = (text: string) => (acceptLanguage().startsWith('en') ? `${text} ${date}` : text);
  // An empty text stands for "no date to show" and drops the row.
  const startsOn = dateTimeText(activity.startDate);
  const endsOn = dateTimeText(activity.endDate);
  // Undefined when there is nothing to tell, and then the progress line is left out.
  const info = getProgressInfo(activity);
  // Only the text takes the warning colour. The icon uses its own iconColor or else the page's
  // text colour, so the two can differ on one line.
  const color = info?.isWarning ? Colors.timeWarningColor : primaryTextColor;
  return (
    <Section>
      {startsOn !== '' && (
        <AboutRow icon={require('@assets/images/calendarIcon.png')} label={label(start)}>
          {startsOn}
        </AboutRow>
      )}
      {endsOn !== '' && <AboutRow label={label(end)}>{endsOn}</AboutRow>}
      {info && (
        <View style={styles.progress}>
          {info.icon && (
            <Image
              source={info.icon}
              tintColor={info.iconColor ?? primaryTextColor}
              style={styles.icon}
            />
          )}
          <Text style={[styles.progressText, { color }]}>{info.text}</Text>
        </View>
      )}
    </Section>
  );
}

/**
 * The text can shrink and wrap, which keeps the check mark inside the row when a tag is long.
 */
function Tag({ text }: { text: string }) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={styles.tag}>
      <Text style={[styles.tagText, { color }]}>{text}</Text>
      <Image
        source={require('@assets/images/checkIcon.png')}
        tintColor={color}
        style={styles.icon}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: designHeight / 20, paddingHorizontal: designWidth / 18 },
  progress: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 7,
    justifyContent: 'flex-end',
    opacity: 0.8,
  },
  progressText: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
  icon: { height: 17, width: 17 },
  tag: { flexDirection: 'row', justifyContent: 'space-between' },
  tagText: { flexShrink: 1, fontSize: actuatedNormalize(15) },
});
