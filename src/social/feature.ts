import type { Feature } from '@/core/feature';
import SocialgroupList from './SocialgroupList';

export const feature: Feature = {
  screens: { SocialgroupList },
};
