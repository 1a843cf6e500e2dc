/*
 * Offers the kinds of survey as a drop-down. A choice reports two numbers: the entry's `id`, which
 * the parent hands back as `chosen`, and the kind to ask the server for. The holder has a fixed
 * height and the field is positioned absolutely in it, so an opened list doesn't push the rest of
 * the screen down.
 */
import { StyleSheet, View } from 'react-native';
import { getSurveyTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors } from '@/core/ui';
import { DropDown } from '@/core/ui/form/DropDown';

/** The server has its own number for participation here. */
const askedFor = (typeId?: number) => (typeId === -1 ? 100 : typeId);

interface Props {
  /** The place in the filter; none until something is chosen. */
  chosen?: number;
  onChoose: (chosen: number, kind?: number) => void;
}

/** Its list covers what stands below. */
export function KindFilter({ chosen, onChoose }: Props) {
  const { all, type1 } = useLanguage();
  // Keeps the first entry of each `id`: with ids 1, 2, 1 the third is dropped, as `findIndex`
  // gives 0 and not 2. The choices are made from this same array, so the index reported with a
  // choice fits it.
  const kinds = getSurveyTypes().filter(
    ({ id }, place, types) => types.findIndex((other) => other.id === id) === place,
  );
  return (
    <View style={styles.place}>
      <View style={styles.field}>
        <DropDown
          onPage
          label={type1}
          placeholder={all}
          chosenColor={Colors.primaryBlue}
          choices={kinds.map(({ id, name }) => ({ value: id, label: name }))}
          value={chosen}
          onChoose={(id, index) => onChoose(id, askedFor(kinds[index]?.typeId))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: actuatedNormalize(45) + 3, zIndex: 1 },
  field: { end: 0, position: 'absolute', start: 0, top: 0 },
});
