import type { Feature } from '@/core/feature';
import { activityDialogs } from './dialogs';
import ActivityDetail from './ActivityDetail';

export const feature: Feature = {
  dialogs: activityDialogs,
  screens: { ActivityDetail },
};
