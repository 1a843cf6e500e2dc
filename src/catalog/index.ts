export {
  activityStripHeight,
  cardEdge,
  cardGap,
  cardListStyle,
  estimatedTimeText,
  HomeCard,
  LearningPathProgress,
  LongSmallActivityCard,
  MediumActivityCard,
  RecommendedItemCard,
  SuggestionCard,
  useCardColumns,
  useCardSizes,
  useStripHeight,
} from './cards';
export type { CardSize, HomeItem, HomeListType } from './cards';
export { CardPicture } from './cards/parts/CardPicture';
export { CardRow } from './cards/parts/CardRow';
export { DurationAndLikes } from './cards/parts/DurationAndLikes';
export { CourseDatesCard } from './CourseDatesCard';
export { seenReporter } from './lists/seenReporter';
export { OptionButton } from './OptionButton';
export { openObject } from './openObject';
export { routings } from './routing';
