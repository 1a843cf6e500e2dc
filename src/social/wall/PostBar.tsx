import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { designWidth, Text, Touchable, useThemeColors } from '@/core/ui';
import type { WallPost } from '@/net/records';
import { useReaction } from './useReaction';

interface Props {
  post: WallPost;
  comments: number;
  /** Nothing for those who may not. */
  onComment?: () => void;
}

/** How many like the post and comment on it; both invite to do the same. */
export function PostBar({ post, comments, onComment }: Props) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const { UserHasLiked, NumberOfLikes = 0, turn } = useReaction(post);
  const openLikers = () =>
    void NavigationService.navigate('ListOfUsersLikedComment', {
      liked: true,
      objectID: post.ObjectID,
      numberOfLikes: NumberOfLikes,
      // The text comes with a number of its own.
      text: language.soManyPeopleLiked.replace('336', String(NumberOfLikes)),
    });
  return (
    <View style={styles.bar}>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={language.likes}
        aria-checked={Boolean(UserHasLiked)}
        disabled={Number(post.UserCanLike) !== 1}
        hitSlop={12}
        onPress={() => void turn()}
      >
        <Image
          source={
            UserHasLiked
              ? require('@assets/images/heartFilledIcon.png')
              : require('@assets/images/heartIcon.png')
          }
          tintColor={UserHasLiked ? 'rgb(232,67,147)' : grey}
          style={styles.heart}
        />
      </Touchable>
      <Touchable hitSlop={12} onPress={openLikers}>
        <Text style={[styles.text, { color }]}>
          {NumberOfLikes} {language.likes}
        </Text>
      </Touchable>
      <Touchable disabled={!onComment} hitSlop={12} onPress={onComment} style={styles.comments}>
        <Image
          source={require('@assets/images/commentIcon.png')}
          tintColor={grey}
          style={styles.chat}
        />
        <Text style={[styles.text, { color }]}>
          {comments} {language.comments}
        </Text>
      </Touchable>
    </View>
  );
}

const grey = 'rgb(129,129,129)';

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  heart: { height: designWidth / 20, width: designWidth / 20 },
  comments: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    marginStart: designWidth / 12.5 - 8,
  },
  chat: { height: 24, width: 24 },
  text: { fontSize: designWidth / 30 },
});
