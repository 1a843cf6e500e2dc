import type { Feature } from '@/core/feature';
import AwardsOverlay from './AwardsOverlay';
import CongratsOverlay from './CongratsOverlay';
import Other from './Other';
import OtherAbout from './OtherAbout';
import SettingsPassword from './SettingsPassword';

export const feature: Feature = {
  parts: {
    AwardsOverlay,
    CongratsOverlay,
  },
  screens: {
    Other,
    OtherAbout,
    SettingsPassword,
  },
};
