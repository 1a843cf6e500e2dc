/*
 * Draws the row with the heart, the number of likes and, where given, the number of answers. It
 * keeps no state of its own: a press on the heart only calls onLike, and the heart and number
 * change when the caller passes another reaction.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { designWidth, Text, Touchable, useThemeColors } from '@/core/ui';
import type { Reaction } from './useReaction';

interface Props {
  reaction: Reaction;
  /**
   * False turns off only the heart's control; the ways to the likers and to the answers still
   * work.
   */
  canLike?: boolean;
  onLike: () => void;
  /** Where one can see who liked it: its object id. */
  likersOf?: number;
  /** How many have answered it, and the way to do so for those who may. */
  answers?: { count: number; label: string; onPress?: () => void };
}

/** How many like a post or comment and have answered it; both invite to do the same. */
export function ReactionBar({ reaction, canLike = true, onLike, likersOf, answers }: Props) {
  const { likes, soManyPeopleLiked } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // A reaction that doesn't say counts as not liked, so the checkbox has a definite state.
  const { userHasLiked = false, numberOfLikes } = reaction;
  // Used only by the button that is drawn when likersOf is set, which is why the id can be
  // asserted below. The checks compare with undefined, so an id of 0 would count as set. The
  // list's screen gets the count as it stands at the press.
  const openLikers = () =>
    void NavigationService.navigate('ListOfUsersLikedComment', {
      liked: true,
      objectID: likersOf!,
      numberOfLikes,
      // The text comes with a number of its own.
      text: soManyPeopleLiked.replace('336', String(numberOfLikes)),
    });
  // Drawn in one of two places: without likersOf it lies inside the heart's control, so pressing
  // the number likes as well; with it, the number is a button of its own that opens the likers.
  const count = (
    <Text style={[styles.text, { color }]}>
      {numberOfLikes} {likes}
    </Text>
  );
  return (
    <View style={styles.bar}>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={likes}
        aria-checked={userHasLiked}
        disabled={!canLike}
        hitSlop={12}
        onPress={onLike}
        style={styles.control}
      >
        <Image
          source={
            userHasLiked
              ? require('@assets/images/heartFilledIcon.png')
              : require('@assets/images/heartIcon.png')
          }
          tintColor={userHasLiked ? 'rgb(232,67,147)' : grey}
          style={styles.heart}
        />
        {likersOf === undefined && count}
      </Touchable>
      {likersOf !== undefined && (
        <Touchable hitSlop={12} onPress={openLikers}>
          {count}
        </Touchable>
      )}
      {answers && (
        <Touchable
          disabled={!answers.onPress}
          hitSlop={12}
          onPress={answers.onPress}
          style={[styles.control, styles.answers]}
        >
          <Image
            source={require('@assets/images/commentIcon.png')}
            tintColor={grey}
            style={styles.chat}
          />
          <Text style={[styles.text, { color }]}>
            {answers.count} {answers.label}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * Stands below the component that uses it, which works because it is read only when the component
 * is drawn, after the whole module has run.
 */
const grey = 'rgb(129,129,129)';

/**
 * The bar's gap of 8 comes on top of the margin before the answers, so 8 is taken off there: a
 * design width of 375 would give 22 + 8 = 30 in all.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  control: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  heart: { height: designWidth / 20, width: designWidth / 20 },
  answers: { marginStart: designWidth / 12.5 - 8 },
  chat: { height: 24, width: 24 },
  text: { fontSize: designWidth / 30 },
});
