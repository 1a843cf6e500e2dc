/*
 * Draws a unit of a collection as a card row with its kind, duration and likes. A press first logs
 * the click with the unit's place in the list, then opens the unit's own screen. Tasks get a fixed
 * background and a disabled row, so they reach neither step.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getUnitProperties, LogPagesEnumaration, unitType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { actuatedNormalize, Text, useThemeColors } from '@/core/ui';
import type { UnitRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { CardRow } from '../cards/parts/CardRow';
import { DurationAndLikes } from '../cards/parts/DurationAndLikes';

interface Props {
  unit: UnitRecord;
  index: number;
}

function open({ unit, index }: Props): void {
  sendClickUserLog({
    Page: LogPagesEnumaration.Koleksiyon,
    ItemOrder: index,
    ObjectID: unit.objectID,
  });
  // The unit itself travels as the parameter; nothing waits for the navigation to end.
  void NavigationService.navigate('UnitDetail', { unit }, unit.id);
}

/** A unit of a collection. A task can only be worked on within an activity. */
export const CollectionUnitItem = memo(function CollectionUnitItem({ unit, index }: Props) {
  // memo skips a render while unit and index stay the same, so a change of language can only get
  // in through a hook called here.
  useLanguage();
  const { transparentText } = useThemeColors();
  const { title, name, duration } = getUnitProperties(unit);
  // A unit without a course, such as a task, falls back to an empty object, and its picture and
  // likes stay undefined.
  const { imageFileName, numberOfLikes, liked, userHasLiked } = unit.course ?? {};
  const isTask = unit.unitType === unitType.task;
  // A liked of false still wins over userHasLiked; only null or undefined lets the second one
  // through.
  const facts = { expectedDuration: duration, numberOfLikes, userHasLiked: liked ?? userHasLiked };
  return (
    <CardRow
      picture={imageFileName}
      image={isTask ? require('@assets/images/activityBackgrounds/bg_task.png') : undefined}
      title={title ?? unit.course?.title}
      disabled={isTask}
      onPress={() => open({ unit, index })}
    >
      <View style={styles.facts}>
        {!!name && (
          <Text numberOfLines={1} style={[styles.kind, { color: transparentText }]}>
            {name}
          </Text>
        )}
        <DurationAndLikes item={facts} color={transparentText} />
      </View>
    </CardRow>
  );
});

const styles = StyleSheet.create({
  facts: { alignItems: 'center', columnGap: 10, flexDirection: 'row', flexWrap: 'wrap' },
  kind: { flexShrink: 1, fontSize: actuatedNormalize(14) },
});
