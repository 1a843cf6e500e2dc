import { StyleSheet, View } from 'react-native';
import { replaceWith, useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { LikeButton } from '@/core/ui/LikeButton';
import { likeObject, undoLikeObject } from '@/net/activities';
import type { LearningPathRecord } from '@/net/records';
import type { useLearningPath } from './useLearningPath';

interface Props extends Pick<ReturnType<typeof useLearningPath>, 'change' | 'reload'> {
  path: LearningPathRecord;
}

const turned = (path: LearningPathRecord): LearningPathRecord => ({
  ...path,
  UserHasLiked: !path.UserHasLiked,
  NumberOfLikes: Math.max(0, (path.NumberOfLikes ?? 0) + (path.UserHasLiked ? -1 : 1)),
});

export function PathLikes({ path, change, reload }: Props) {
  const { likes, xPeopleLikedThisLearningPath } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const { ObjectID, UserHasLiked: isLiked = false, NumberOfLikes = 0 } = path;
  const color = isLiked ? Colors.primaryRed : primaryTextColor;

  const turnHeart = () => change((shown) => ({ ...shown, path: turned(shown.path) }));
  async function press(): Promise<void> {
    if (ObjectID === undefined) return;
    turnHeart();
    await (isLiked ? undoLikeObject(ObjectID) : likeObject(ObjectID)).catch(turnHeart);
    await reload();
  }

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
