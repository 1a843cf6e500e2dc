import type { Feature } from '@/core/feature';
import { activityDialogs } from './dialogs';
import { unitDialogs } from './parts/dialogs';
import ActivityDetail from './ActivityDetail';

export const feature: Feature = {
  dialogs: { ...activityDialogs, ...unitDialogs },
  screens: { ActivityDetail },
};
