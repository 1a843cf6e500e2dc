export {
  cardSizes,
  estimatedTimeText,
  HomeCard,
  LearningPathProgress,
  LongSmallActivityCard,
  RecommendedItemCard,
  stripHeight,
} from './cards';
export type { CardSize, HomeItem, HomeListType } from './cards';
export { CardPicture } from './cards/parts/CardPicture';
export { openObject, openOwnActivity } from './openObject';
export { routings } from './routing';
