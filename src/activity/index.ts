import type { Feature } from '@/core/feature';

export type { ActivityDetailParams } from './detail/params';

export const feature: Feature = {
  screens: { ActivityDetail: () => import('./ActivityDetail') },
};
