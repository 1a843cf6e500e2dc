import { StyleSheet } from 'react-native';
import { language, useLanguage } from '@/core/language';
import { DialogButton, DialogCard, DialogHeader, DialogText, runThenHide } from '@/core/modal';
import { getTags, noEnd, writtenDate } from '@/core/rules';
import { withDashes } from '@/core/text';
import { actuatedNormalize, Colors, fontFamily, smallText, Text, Touchable } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';

/** One of the dates on which a course is given. */
interface CourseDate {
  StartDate?: string | null;
  EndDate?: string | null;
  IsRegistered?: boolean | null;
  IsMandatory?: boolean | null;
}

interface Props<T> {
  title: string;
  closeLabel: string;
  dates: readonly T[];
  nameOf: (date: T) => string | null | undefined;
  onChoose: (date: T) => void;
}

/** The dialog card in which the user takes one of a course's dates. */
export function CourseDatesCard<T extends CourseDate>(props: Props<T>) {
  const { title, closeLabel, dates, nameOf, onChoose } = props;
  const { courseModalHeader } = useLanguage();
  const { isRegisteredSuggestionTag, mustTagDarkFont } = getTags();
  return (
    <DialogCard
      style={styles.card}
      buttons={<DialogButton label={closeLabel} look="outlined" onPress={() => runThenHide()} />}
    >
      <DialogHeader style={styles.title}>{title}</DialogHeader>
      <DialogText>{courseModalHeader}</DialogText>
      {dates.map((date, place) => (
        <Touchable
          key={place}
          onPress={() => runThenHide(() => onChoose(date))}
          style={styles.date}
        >
          <Text style={styles.name}>{nameOf(date)}</Text>
          <Text style={styles.when}>{courseDateText(date)}</Text>
          <CardTags
            tags={[
              ...(date.IsRegistered ? [isRegisteredSuggestionTag] : []),
              ...(date.IsMandatory ? [mustTagDarkFont] : []),
            ]}
          />
        </Touchable>
      ))}
    </DialogCard>
  );
}

/** A date stays in one line. */
const dateFormat = 'DD MMMM YYYY  HH:mm'.replaceAll(' ', '\u00a0');

export const courseDateText = ({ StartDate, EndDate }: CourseDate): string =>
  EndDate === noEnd
    ? language.limitlessActivity
    : withDashes([StartDate, EndDate].map((date) => writtenDate(date, dateFormat)));

const styles = StyleSheet.create({
  card: { borderRadius: 10, maxHeight: 478 },
  title: { marginBottom: 0 },
  date: {
    backgroundColor: Colors.buttonInactive,
    borderRadius: 10,
    gap: 6,
    marginBottom: 10,
    padding: 12,
  },
  name: { color: 'black', fontFamily: fontFamily.bold, fontSize: actuatedNormalize(15) },
  when: { color: 'black', fontSize: smallText(13) },
});
