import { StyleSheet, View } from 'react-native';
import { RecommendedItemCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { useLoad } from '@/core/ui/useLoad';
import { getSimilar } from '../suggestions/getSimilar';

interface Props {
  /** Of the activity, or of the course when `isCourse` says so. */
  id: number;
  isCourse?: boolean;
  /** Where they are shown, as `whereASimilarEducationalSuggestionsIsMade` counts. */
  place: number;
  /** The same for click logs. */
  fromScreen: string;
}

/** Other courses of the kind; nothing until there are some. */
export function Similar({ id, isCourse, place, fromScreen }: Props) {
  const { mayInterestingCourse } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const { load } = useLoad(() => getSimilar(id, place, 5, isCourse), id);
  if (load.state !== 'ready' || load.value.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {mayInterestingCourse}
      </Text>
      {load.value.map((item, index) => (
        <RecommendedItemCard
          key={item.id}
          item={item}
          index={index}
          fromScreen={fromScreen}
          suggestionPlace={place}
          itemForCongrats
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: actuatedNormalize(20) },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17), marginBottom: 4 },
});
