/*
 * Draws an upcoming class session as a wide picture card with tags for its number and kind, the
 * unit's name, and its start and end. The tags are built from the entry during drawing, in the
 * current language. A tap reports to the parent and then opens the activity that the session
 * belongs to, with the session's unit selected.
 */
import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { language, useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { getTags, writtenDate, type CardTag } from '@/core/rules';
import { actuatedNormalize, rtlTransform, Text } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { UpcomingSessionEntry } from '@/net/records';
import { CardFrame } from './parts/CardFrame';
import { CardTitle } from './parts/CardTitle';
import { useCardSizes } from './sizes';

interface Props {
  item: UpcomingSessionEntry;
  onPressItem?: () => void;
}

function sessionTags({ SessionNumber, IsVirtualClass }: UpcomingSessionEntry): CardTag[] {
  const { sessionTag, contentTypeTag } = getTags();
  const tags: CardTag[] = [];
  // A number of 0 or none gives no tag; 3 reads "3. SESSION" in English.
  if (SessionNumber) tags.push({ ...sessionTag, text: `${SessionNumber}. ${language.session}` });
  // The loose comparison leaves out null and undefined but lets `false` through, which has a text
  // of its own. A plain truth test would lose the tag for sessions in class.
  if (IsVirtualClass != null) {
    const text = IsVirtualClass ? language.virtualClass : language.inClass;
    tags.push({ ...contentTypeTag, text });
  }
  return tags;
}

/** A session of a class that is near. */
export function SessionCard({ item, onPressItem }: Props) {
  useLanguage();
  const sizes = useCardSizes();
  const { ActivityID, UnitID, UnitName, ImageFileName, StartDate, EndDate } = item;
  // Dates that give no text drop out before the icons are matched. A lone date therefore stands
  // first and gets the calendar, whichever of the two it is.
  const dates = [StartDate, EndDate]
    .map((date) => writtenDate(date, 'DD MMMM HH:mm'))
    .filter(Boolean);
  const open = () => {
    onPressItem?.();
    // The route is opened by the activity's id, and the unit goes along as `SelectedUnitId` and as
    // the title.
    void NavigationService.navigate('ActivityDetail', {
      activityId: ActivityID,
      fromSuggested: false,
      headerShown: true,
      title: UnitName,
      SelectedUnitId: UnitID,
    });
  };
  return (
    <CardFrame picture={ImageFileName} size={sizes.wide} onPress={open}>
      <CardTags tags={sessionTags(item)} />
      <CardTitle lines={2}>{UnitName}</CardTitle>
      <View style={styles.dates}>
        {dates.map((date, index) => (
          <Fragment key={index}>
            <Image source={icons[index]} tintColor="white" style={[styles.icon, rtlTransform]} />
            <Text style={styles.date}>{date}</Text>
          </Fragment>
        ))}
      </View>
    </CardFrame>
  );
}

/**
 * Matched to the dates by index: the calendar stands before the first, the arrow between the first
 * and the second. A third date would need a third icon.
 */
const icons = [
  require('@assets/images/calendarIcon.png'),
  require('@assets/images/leftToRightArrow.png'),
];

const styles = StyleSheet.create({
  dates: { alignItems: 'center', columnGap: 7, flexDirection: 'row', flexWrap: 'wrap' },
  icon: { height: actuatedNormalize(15), width: actuatedNormalize(15) },
  date: { color: 'white', fontSize: actuatedNormalize(14) },
});
