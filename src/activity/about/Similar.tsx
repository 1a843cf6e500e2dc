import { StyleSheet, View } from 'react-native';
import { RecommendedItemCard } from '@/catalog';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { useLoad } from '@/core/ui/useLoad';
import { getSimilar } from '../suggestions/similar';

const place = 1;

/** Other courses of the kind; nothing until there are some. */
export function Similar({ activityId }: { activityId: number }) {
  const { mayInterestingCourse } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const { load } = useLoad(() => getSimilar(activityId, place, 5), activityId);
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
          fromScreen="ActivityDetail"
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
