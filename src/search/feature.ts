import type { Feature } from '@/core/feature';
import CourseDatesModal from './CourseDatesModal';
import Search from './Search';

export const feature: Feature = { dialogs: { 62: CourseDatesModal }, screens: { Search } };
