/*
 * Draws the top of a collection's screen: a square picture beside the title, a tag and the
 * expected duration. It loads nothing itself and can be drawn before its collection is there; the
 * picture box and the tag then already stand, while the title is blank.
 */
import { StyleSheet, View } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  smallText,
  Text,
  useThemeColors,
} from '@/core/ui';
import type { CollectionRecord } from '@/net/records';
import { CardPicture } from '../cards/parts/CardPicture';
import { DurationAndLikes } from '../cards/parts/DurationAndLikes';

export function CollectionHeader({ collection }: { collection?: CollectionRecord | null }) {
  const { tagCollection } = useLanguage();
  const { primaryTextColor: color, transparentText } = useThemeColors();
  // The empty object keeps destructuring from throwing when the collection is null or undefined;
  // the duration is then undefined.
  const { expectedDuration } = collection ?? {};
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        {collection && <CardPicture path={collection.imageFileName} />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={3} style={[styles.title, { color }]}>
          {collection?.title}
        </Text>
        <View style={styles.facts}>
          <Text style={[styles.tag, { borderColor: color, color }]}>
            {turkishToUpper(tagCollection)}
          </Text>
          <DurationAndLikes item={{ expectedDuration }} color={transparentText} />
        </View>
      </View>
    </View>
  );
}

/**
 * Serves as both height and width, so the picture stays square. Rounding gives whole units: a
 * design width of 400 makes 108, one of 375 makes 101 rather than 101.25.
 */
const side = Math.round(designWidth * 0.27);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 14,
    marginHorizontal: '5%',
    marginTop: 8,
  },
  picture: { borderRadius: 10, height: side, overflow: 'hidden', width: side },
  texts: { flex: 1, gap: 8 },
  title: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(18) },
  facts: { alignItems: 'center', columnGap: 10, flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  tag: {
    borderRadius: 4,
    borderWidth: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: smallText(11),
    paddingHorizontal: 7,
    paddingVertical: 3,
  },
});
