import type { Feature } from '@/core/feature';
import { activityDialogs } from './dialogs';
import { unitDialogs } from './parts/dialogs';

export type { ActivityDetailParams } from './detail/params';

export const feature: Feature = {
  dialogs: { ...activityDialogs, ...unitDialogs },
  screens: { ActivityDetail: () => import('./ActivityDetail') },
};
