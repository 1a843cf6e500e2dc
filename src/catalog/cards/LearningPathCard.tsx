/*
 * Draws a learning path as a picture card, with the estimated time in the corner, a tag if the
 * path is new, and a progress bar if it has courses. A tap reports to the parent, tells the list
 * of all paths which one was chosen where the card stands there, and then opens the detail screen
 * by the path's `ID`.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { getTags } from '@/core/rules';
import { actuatedNormalize, Text } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { LearningPathSummary } from '@/net/records';
import { estimatedTimeText } from './learningPath';
import { LearningPathProgress } from './LearningPathProgress';
import { CardFrame } from './parts/CardFrame';
import { CardTitle } from './parts/CardTitle';
import { useCardSizes } from './sizes';

interface Props {
  item: LearningPathSummary;
  onPressItem?: () => void;
  isSmallCard?: boolean;
  /** The card stands in the list of all paths, which can switch it off while it loads. */
  fromSeeAllScreen?: boolean;
  /**
   * Has an effect only together with `fromSeeAllScreen`; elsewhere the card can still be pressed.
   */
  itemPressDisabled?: boolean;
  /** Tells that list which path will be opened. */
  setPressedItemId?: (id: number) => void;
}

export function LearningPathCard(props: Props) {
  const { item, onPressItem, isSmallCard = false, fromSeeAllScreen, itemPressDisabled } = props;
  useLanguage();
  const sizes = useCardSizes();
  // `Image` is renamed, as it would otherwise hide the React Native component of that name in
  // here. A `TotalCourseNumber` of 0 or undefined leaves out the progress, and a missing completed
  // number counts as 0.
  const { ID, Title, Image: picture, IsNew, CompletionStatus, TotalCourseNumber } = item;
  const open = () => {
    onPressItem?.();
    // Set before navigating, so that the list knows the path by the time the detail screen is
    // asked for.
    if (fromSeeAllScreen) props.setPressedItemId?.(ID);
    void NavigationService.navigate('LearningPathDetail', { id: ID });
  };
  return (
    <CardFrame
      picture={picture}
      size={isSmallCard ? sizes.small : sizes.large}
      onPress={open}
      disabled={fromSeeAllScreen && itemPressDisabled}
      corner={<EstimatedTime text={estimatedTimeText(item)} isSmall={isSmallCard} />}
    >
      {IsNew && <CardTags tags={[getTags().newTag]} />}
      <CardTitle lines={3} isSmall={isSmallCard}>
        {Title}
      </CardTitle>
      {!!TotalCourseNumber && (
        <LearningPathProgress
          completed={item.CompletedCourseNumber ?? 0}
          total={TotalCourseNumber}
          defaultColor="#FFF"
          defaultTextColor="#FFF"
          completionStatus={CompletionStatus}
        />
      )}
    </CardFrame>
  );
}

function EstimatedTime({ text, isSmall }: { text: string; isSmall: boolean }) {
  // Without this an empty text would leave a dark pill with a lone clock on the picture.
  if (!text) return null;
  // Icon and text share this size: 12 on a small card and 16 on a large one, before
  // `actuatedNormalize` adapts it.
  const size = actuatedNormalize(isSmall ? 12 : 16);
  return (
    <View style={styles.pill}>
      <Image
        source={require('@assets/images/clockIcon.png')}
        tintColor="white"
        style={{ height: size, width: size }}
      />
      <Text numberOfLines={1} style={[styles.time, { fontSize: size }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: '#00000099',
    borderRadius: actuatedNormalize(6),
    flexDirection: 'row',
    gap: 5,
    maxWidth: '100%',
    padding: actuatedNormalize(6),
  },
  time: { color: 'white', flexShrink: 1 },
});
