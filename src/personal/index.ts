import type { Feature } from '@/core/feature';

export const feature: Feature = {
  screens: {
    Other: () => import('./Other'),
    OtherAbout: () => import('./OtherAbout'),
  },
};
