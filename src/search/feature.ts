/*
 * Gathers the search's screens and its dialog under the names they are opened by.
 */
import type { Feature } from '@/core/feature';
import CourseDatesModal from './CourseDatesModal';
import SearchFilter from './filter/SearchFilter';
import SearchSort from './filter/SearchSort';
import Search from './Search';

export const feature: Feature = {
  dialogs: { courseDates: CourseDatesModal },
  screens: { Search, SearchFilter, SearchSort },
};
