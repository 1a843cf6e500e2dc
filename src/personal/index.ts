/*
 * Offers overlays and screens as functions, each of which imports its module only when called.
 */
import type { Feature } from '@/core/feature';

export const feature: Feature = {
  parts: {
    AwardsOverlay: () => import('./AwardsOverlay'),
    CongratsOverlay: () => import('./CongratsOverlay'),
  },
  screens: {
    Other: () => import('./Other'),
    OtherAbout: () => import('./OtherAbout'),
  },
};
