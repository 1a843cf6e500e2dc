import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, runThenHide, type DataOf } from '@/core/modal';
import { getTags, noEnd, writtenDate } from '@/core/rules';
import { fontFamily, sized, Text, Touchable } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { CatalogActivity } from '@/net/catalogSearch';
import './datesData';

const dateFormat = 'DD MMMM YYYY  HH:mm';

/** A course is given more than once: the user takes one of its dates. */
export default function CourseDatesModal({ data }: { data: DataOf<62> }) {
  const { datesOfCourse, courseModalHeader, courseModalBack } = useLanguage();
  const { item, checkCatalogModeAndRedirect: open } = data;
  return (
    <DialogCard
      style={styles.card}
      buttons={
        <DialogButton label={courseModalBack} look="outlined" onPress={() => runThenHide()} />
      }
    >
      <Text accessibilityRole="header" style={styles.title}>
        {datesOfCourse}
      </Text>
      <Text style={styles.black}>{courseModalHeader}</Text>
      <View style={styles.dates}>
        {item.Activities?.map((date, place) => (
          <CourseDate key={place} date={date} onPress={() => open(date)} />
        ))}
      </View>
    </DialogCard>
  );
}

function CourseDate({ date, onPress }: { date: CatalogActivity; onPress: () => void }) {
  const { limitlessActivity } = useLanguage();
  const { isRegisteredSuggestionTag, mustTagDarkFont } = getTags();
  const isLimited = date.EndDate !== noEnd;
  const dates = [date.StartDate, date.EndDate].map((day) => writtenDate(day, dateFormat));
  const tags = [
    ...(date.IsRegistered ? [isRegisteredSuggestionTag] : []),
    ...(date.IsMandatory ? [mustTagDarkFont] : []),
  ];
  return (
    <Touchable onPress={onPress} style={styles.date}>
      <Text style={[styles.black, styles.name]}>{date.ActivityTitle}</Text>
      <Text style={styles.when}>
        {isLimited ? dates.filter(Boolean).join(' - ') : limitlessActivity}
      </Text>
      <CardTags tags={tags} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 10, maxHeight: 478 },
  title: { color: 'black', fontFamily: fontFamily.heavy, fontSize: sized(24), marginVertical: 8 },
  black: { color: 'black', fontSize: sized(15) },
  dates: { gap: 10, marginVertical: 14 },
  date: { backgroundColor: '#F6F6F6', borderRadius: 10, gap: 6, padding: 12 },
  name: { fontFamily: fontFamily.semiBold },
  when: { color: '#6b6b6b', fontSize: sized(13) },
});
