import type { Feature } from '@/core/feature';
import MainScreen from './MainScreen';
import EducationScreen from './education/EducationScreen';

export const feature: Feature = {
  screens: {
    MainScreen,
    Education: EducationScreen,
  },
};
