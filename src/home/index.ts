export { RecommendedItemCard } from './cards/RecommendedItemCard';
export { openObject, openOwnActivity } from './openObject';
export { routings } from './routing';
