/*
 * Draws a row of overlapping photos, at most mostPhotos of them, and after them a circle with the
 * text from restOf, which is left out when that text is empty. Pressing a photo opens the person's
 * card.
 */
import { StyleSheet, View } from 'react-native';
import { openUserCard } from '@/core/links/openUserCard';
import {
  actuatedNormalize,
  fontFamily,
  smallText,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { UserPhoto } from '@/core/ui/UserPhoto';
import { fullName } from '@/core/text';
import type { GroupMember } from '@/net/records';
import { mostPhotos, restOf } from './fewNames';

interface Props {
  people: readonly GroupMember[];
  /** How many there are, when not all of them are loaded. */
  total?: number;
}

/** The photos of the first people, each over the one after it. */
export function PhotoStack({ people, total }: Props) {
  const { primaryTextColor, secondaryTextColor } = useThemeColors();
  // With 20 loaded of 60 this is '+14', the loaded ones less six photos; a total of 150 gives
  // '+99'.
  const rest = restOf(people.length, total);
  const ring = { backgroundColor: secondaryTextColor };
  // Later elements would lie over earlier ones, so zIndex falls by one with each place; the
  // negative end margin makes the overlap.
  return (
    <View style={styles.row}>
      {people.slice(0, mostPhotos).map((person, place) => (
        <Touchable
          key={person.id}
          accessibilityLabel={fullName(person)}
          onPress={() => void openUserCard(person.id)}
          style={[styles.ring, ring, { zIndex: mostPhotos - place }]}
        >
          <UserPhoto path={person.PhotoURL} size={size} />
        </Touchable>
      ))}
      {rest !== '' && (
        <View style={[styles.ring, ring]}>
          <View style={[styles.rest, { backgroundColor: primaryTextColor }]}>
            <Text style={[styles.count, { color: secondaryTextColor }]}>{rest}</Text>
          </View>
        </View>
      )}
    </View>
  );
}

const size = StyleVariables.smallImageSize;
/**
 * A photo covers actuatedNormalize(12) of the next ring, and this much of that is padding. The
 * count is shifted by the difference, so the two sizes belong together.
 */
const edge = 3;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexShrink: 1 },
  ring: { borderRadius: size, marginEnd: -actuatedNormalize(12), padding: edge },
  rest: {
    alignItems: 'center',
    borderRadius: size / 2,
    height: size,
    justifyContent: 'center',
    opacity: 0.8,
    // The photo before it reaches so far over it.
    paddingStart: actuatedNormalize(12) - edge,
    width: size,
  },
  count: { fontFamily: fontFamily.semiBold, fontSize: smallText(13) },
});
