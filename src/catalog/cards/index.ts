export { HomeCard } from './HomeCard';
export type { HomeItem, HomeListType } from './homeItems';
export { LearningPathCard } from './LearningPathCard';
export { estimatedTimeText } from './learningPath';
export { LearningPathProgress } from './LearningPathProgress';
export { LongSmallActivityCard } from './LongSmallActivityCard';
export { MediumActivityCard } from './MediumActivityCard';
export { RecommendedItemCard } from './RecommendedItemCard';
export { SuggestionCard } from './SuggestionCard';
export {
  activityStripHeight,
  cardEdge,
  cardGap,
  cardListStyle,
  useCardColumns,
  useCardSizes,
  useStripHeight,
} from './sizes';
export type { CardSize } from './sizes';
