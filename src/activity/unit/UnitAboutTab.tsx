/*
 * Lists the facts about a unit from top to bottom, taking nearly all of them from its course. The
 * course may be missing, so each value has a fallback, and a section with nothing to say is left
 * out instead of standing empty. The kind of unit and the language are shown in any case. Nothing
 * is loaded here; the unit comes from the parent, and a new one simply redraws the list.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getUnitProperties } from '@/core/enumerations';
import {
  getElementText,
  languageTypes,
  languageTypesFromUserCode,
  useLanguage,
} from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useSwitch } from '@/core/rules/useSwitch';
import { actuatedNormalize, designWidth } from '@/core/ui';
import { HtmlPart } from '@/core/ui/HtmlPart';
import type { CourseRecord, UnitRecord } from '@/net/records';
import { AboutLink, AboutRow, Section } from '../about/AboutRow';
import { durationText } from '../about/facts';
import { Producers } from '../about/Producers';
import { Similar } from '../about/Similar';
import { areSimilarOpen } from '../suggestions/getSimilar';

/** What a unit is about. */
export function UnitAboutTab({ unit }: { unit: UnitRecord }) {
  const language = useLanguage();
  const areSuggested = useSwitch(areSimilarOpen);
  // The code may be missing while the name is there; the producer is then passed on with an empty
  // code. Without a name, the list of producers is empty.
  const { course, companyName, companyCode = '' } = unit;
  const duration = durationText(course?.estimatedDay, course?.estimatedMin);
  const categories = course?.courseCategories ?? [];
  // A course without a language is looked up as -1. Whatever has no entry in the table is shown as
  // English, so the row below has a type to name.
  const languageType = languageTypesFromUserCode[course?.lang ?? -1] ?? languageTypes.english;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <Section>
        <AboutRow icon={require('@assets/images/folderIcon.png')} label={language.unitType}>
          {getUnitProperties(unit).name}
        </AboutRow>
      </Section>
      {duration !== '' && (
        <Section>
          <AboutRow icon={require('@assets/images/clockIcon.png')} label={language.expectedTime}>
            {duration}
          </AboutRow>
        </Section>
      )}
      {categories.length > 0 && (
        <Section>
          <AboutRow icon={require('@assets/images/tagIcon.png')} label={language.category}>
            {categories.map(({ title }) => title).join(' / ')}
          </AboutRow>
        </Section>
      )}
      <Collections collections={course?.collections ?? []} />
      <Section>
        <AboutRow icon={require('@assets/images/languageIcon.png')} label={language.language}>
          {getElementText(languageType)}
        </AboutRow>
      </Section>
      <Producers companies={companyName ? [{ companyName, companyCode }] : []} />
      <HtmlPart title={language.description} html={course?.description} />
      {areSuggested && course && (
        <Similar id={course.id} isCourse place={4} fromScreen="UnitDetail" />
      )}
    </ScrollView>
  );
}

/**
 * `NonNullable` has to take the undefined off the optional list before `[number]` can pick the
 * type of one element.
 */
type Collection = NonNullable<CourseRecord['collections']>[number];

function Collections({ collections }: { collections: readonly Collection[] }) {
  const { collections: label } = useLanguage();
  // Leaves out the whole section, or its icon and label would stand there with no links.
  if (collections.length === 0) return null;
  // The screen receives just the id, renamed to `referenceID`, and not the collection itself.
  const open = ({ id: referenceID }: Collection) =>
    void NavigationService.navigate('CollectionDetail', { collectionData: { referenceID } });
  return (
    <Section>
      <AboutRow icon={require('@assets/images/bookIcon.png')} label={label}>
        {collections.map((collection) => (
          <AboutLink key={collection.id} onPress={() => open(collection)}>
            {collection.title}
          </AboutLink>
        ))}
      </AboutRow>
    </Section>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: actuatedNormalize(32), paddingHorizontal: designWidth / 18 },
});
