import type { Feature } from '@/core/feature';
import Survey from './form/Survey';

export const feature: Feature = {
  dialogs: {},
  screens: { Survey },
};
