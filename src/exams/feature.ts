import type { Feature } from '@/core/feature';
import GapFillingBlankModal from './questions/GapFillingBlankModal';

export const feature: Feature = {
  dialogs: { 35: GapFillingBlankModal },
  screens: {},
};
