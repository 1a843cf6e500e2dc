export {
  activityStripHeight,
  cardSizes,
  estimatedTimeText,
  HomeCard,
  LearningPathProgress,
  LongSmallActivityCard,
  MediumActivityCard,
  RecommendedItemCard,
  stripHeight,
  SuggestionCard,
} from './cards';
export type { CardSize, HomeItem, HomeListType } from './cards';
export { CardPicture } from './cards/parts/CardPicture';
export { seenReporter } from './lists/seenReporter';
export { openObject, openOwnActivity } from './openObject';
export { routings } from './routing';
