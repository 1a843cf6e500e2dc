import type { Feature } from '@/core/feature';
import AwardsOverlay from './AwardsOverlay';
import CongratsOverlay from './CongratsOverlay';
import Other from './Other';
import OtherAbout from './OtherAbout';

export const feature: Feature = {
  parts: {
    AwardsOverlay,
    CongratsOverlay,
  },
  screens: {
    Other,
    OtherAbout,
  },
};
