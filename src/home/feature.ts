import type { Feature } from '@/core/feature';
import MainScreen from './MainScreen';
import PlainActivityList from './PlainActivityList';

export const feature: Feature = {
  screens: {
    MainScreen,
    Education: PlainActivityList,
  },
};
