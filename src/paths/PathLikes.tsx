/*
 * Shows the heart of a learning path and, if there are any likes, their number, which opens the
 * list of the people behind them. A press changes the loaded path at once through `change`, then
 * sets it to what the server answers, and at last loads the path anew.
 */
import { StyleSheet, View } from 'react-native';
import { replaceWith, useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { LikeButton } from '@/core/ui/LikeButton';
import { turnLike } from '@/net/likes';
import type { LearningPathRecord } from '@/net/records';
import type { useLearningPath } from './useLearningPath';

interface Props extends Pick<ReturnType<typeof useLearningPath>, 'change' | 'reload'> {
  path: LearningPathRecord;
}

/**
 * Returns the same object if the state is already right, so it can be applied twice without
 * counting twice. From 12 likes, `true` gives 13 and a second `true` leaves 13; `false` then gives
 * 12. A missing `UserHasLiked` counts as not liked, and the number never falls below 0.
 */
const liked = (path: LearningPathRecord, isLiked: boolean): LearningPathRecord =>
  Boolean(path.UserHasLiked) === isLiked
    ? path
    : {
        ...path,
        UserHasLiked: isLiked,
        NumberOfLikes: Math.max(0, (path.NumberOfLikes ?? 0) + (isLiked ? 1 : -1)),
      };

export function PathLikes({ path, change, reload }: Props) {
  const { likes, xPeopleLikedThisLearningPath } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const { ObjectID, UserHasLiked: isLiked = false, NumberOfLikes = 0 } = path;
  const color = isLiked ? Colors.primaryRed : primaryTextColor;

  // Takes the path from the value at that moment, not from this render, because the second call
  // comes after a wait.
  const showAs = (isNowLiked: boolean) =>
    change((shown) => ({ ...shown, path: liked(shown.path, isNowLiked) }));
  // `isLiked` stays what it was at the press, also after the wait. If the answer is the state
  // already shown, the second `showAs` changes nothing; if it is the old state, the number goes
  // back.
  async function press(): Promise<void> {
    if (ObjectID === undefined) return;
    showAs(!isLiked);
    showAs(await turnLike(ObjectID, !isLiked));
    await reload();
  }

  // The number is drawn only above 0, so the sentence passed on never speaks of 0 people.
  const openUsers = () =>
    ObjectID !== undefined &&
    void NavigationService.navigate('ListOfUsersLikedComment', {
      liked: isLiked,
      objectID: ObjectID,
      numberOfLikes: NumberOfLikes,
      text: replaceWith(xPeopleLikedThisLearningPath, NumberOfLikes),
    });
  return (
    <View style={styles.likes}>
      <LikeButton isLiked={isLiked} label={likes} onPress={press} />
      {NumberOfLikes > 0 && (
        <Touchable
          accessibilityLabel={replaceWith(xPeopleLikedThisLearningPath, NumberOfLikes)}
          hitSlop={10}
          onPress={openUsers}
        >
          <Text style={[styles.count, { color }]}>{NumberOfLikes}</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  likes: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  count: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
