/*
 * Lays out a unit card in layers: a picture at the back, then the children in a centred column,
 * then the result banner. The kind of the unit, taken from getUnitProperties, decides both the
 * picture and whether a banner may appear; the banner itself still decides by the success status
 * whether to draw anything.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { activityUnitTypes, getUnitProperties, type ActivityUnitTypes } from '@/core/enumerations';
import type { UnitRecord } from '@/net/records';
import { CoverPicture } from '../slot/CoverPicture';
import { UnitResultBanner } from './UnitResultBanner';

const { inClass, virtualClass, exam, task, file, app } = activityUnitTypes;

/** The other kinds show their course's own picture. */
const backgrounds: Partial<Record<ActivityUnitTypes, ImageSourcePropType>> = {
  [inClass]: require('@assets/images/activityBackgrounds/bg_inClass.png'),
  [virtualClass]: require('@assets/images/activityBackgrounds/bg_virtualClass.png'),
  [exam]: require('@assets/images/activityBackgrounds/bg_exam.png'),
  [task]: require('@assets/images/activityBackgrounds/bg_task.png'),
  [file]: require('@assets/images/activityBackgrounds/bg_file.png'),
  [app]: require('@assets/images/activityBackgrounds/bg_file.png'),
};

/** A card in the slot: a picture, a column of white texts and buttons, and the result. */
export function UnitCardFrame({ unit, children }: { unit: UnitRecord; children: ReactNode }) {
  const { type } = getUnitProperties(unit);
  // An undefined kind can't index the table. It ends at the course's picture, just like a kind
  // without an entry: a video, for example, finds nothing here and gets CoverPicture.
  const background = type === undefined ? undefined : backgrounds[type];
  return (
    <View style={styles.card}>
      {background ? (
        <Image source={background} resizeMode="cover" style={styles.picture} />
      ) : (
        <CoverPicture path={unit.course?.largeImageFileName} veil="#121212" />
      )}
      <View style={styles.column}>{children}</View>
      {type !== app && <UnitResultBanner successStatus={unit.successStatus} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', backgroundColor: 'black', flex: 1, overflow: 'hidden' },
  picture: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  column: { alignItems: 'center', flex: 1, gap: 8, justifyContent: 'center', width: '75%' },
});
