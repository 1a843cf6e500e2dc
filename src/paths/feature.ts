/*
 * Gives the app the path's page and its two dialogs, under the keys by which they are opened.
 */
import type { Feature } from '@/core/feature';
import CourseRegistrationModal from './dialogs/CourseRegistrationModal';
import DescriptionModal from './dialogs/DescriptionModal';
import LearningPathDetail from './LearningPathDetail';

export const feature: Feature = {
  screens: { LearningPathDetail },
  dialogs: { description: DescriptionModal, courseRegistration: CourseRegistrationModal },
};
