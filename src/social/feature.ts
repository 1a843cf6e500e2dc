import type { Feature } from '@/core/feature';
import SocialgroupList from './list/SocialgroupList';

export const feature: Feature = {
  screens: { SocialgroupList },
};
