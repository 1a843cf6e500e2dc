import type { Feature } from '@/core/feature';

export { RecommendedItemCard } from './cards/RecommendedItemCard';
export { openObject, openOwnActivity } from './openObject';
export { routings } from './routing';

export const feature: Feature = {
  screens: { MainScreen: () => import('./MainScreen') },
};
