/*
 * Lists the accommodation details of an activity in a dialog, as one titled block for each field
 * that has a value. `fields` sets the order and pairs each field with the key of its title, and
 * `valueOf` turns the raw value into the text to show. The details arrive with the dialog's data.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage, type LanguageKey } from '@/core/language';
import { DialogCard, ModalHeader, type DataOf } from '@/core/modal';
import { dateTimeText } from '@/core/rules';
import { actuatedNormalize, fontFamily, Text, useWindow } from '@/core/ui';
import { HtmlView } from '@/core/ui/HtmlView';
import type { ActivityRecord } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    accommodationDetails: Pick<ActivityRecord, 'accomodationDetails'>;
  }
}

type Details = NonNullable<DataOf<'accommodationDetails'>['accomodationDetails']>;

/**
 * Both spellings are checked against `Details` and `LanguageKey`, so a name can only change here
 * together with its type.
 */
const fields: [keyof Details, LanguageKey][] = [
  ['name', 'facilityName'],
  ['address', 'address'],
  ['startDate', 'accommodationStart'],
  ['endDate', 'accommondationEnd'],
  ['description', 'description'],
  ['defination', 'transportationInfo'],
];

const valueOf = (details: Details, field: keyof Details) => {
  const value = details[field];
  const isDate = field === 'startDate' || field === 'endDate';
  return isDate ? dateTimeText(value) : value;
};

/** Where somebody stays during the activity. */
export default function AccommodationDetailsModal({
  data,
}: {
  data: DataOf<'accommodationDetails'>;
}) {
  const texts = useLanguage();
  const { column, height } = useWindow();
  // With missing details the fields can still be read, each as undefined.
  const details = data.accomodationDetails ?? {};
  // The card takes at most 70% of the window: 560 of a height of 800.
  return (
    <DialogCard buttons={null} style={{ maxHeight: height * 0.7 }}>
      <ModalHeader title={texts.accommodationDetails} />
      {fields.map(([field, title]) => {
        // Tested after the formatting, so a date that yields no text is left out along with its
        // title.
        const value = valueOf(details, field);
        return value ? (
          <View key={field} style={styles.part}>
            <Text style={styles.title}>{texts[title]}</Text>
            <HtmlView modal htmlText={value} specialWidth={column * 0.7} style={styles.html} />
          </View>
        ) : null;
      })}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  part: { paddingHorizontal: 7, paddingTop: 12 },
  // Its page has a margin of its own.
  html: { marginStart: -8 },
  title: { color: 'black', fontFamily: fontFamily.bold, fontSize: actuatedNormalize(16) },
});
