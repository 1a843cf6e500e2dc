import type { Feature } from '@/core/feature';
import './kinds';

export const activityDialogs: Feature['dialogs'] = {
  27: () => import('../congrats/ActivityCongratsModal'),
  54: () => import('./ContentRatingModal'),
  55: () => import('./AccommodationDetailsModal'),
  58: () => import('./PreviousScoresModal'),
  59: () => import('./RetryErrorModal'),
  60: () => import('./ParticipationSuccessModal'),
  66: () => import('./YesCancelModal'),
  69: () => import('./CompletionCriteriaModal'),
  70: () => import('./NoteDeleteModal'),
};
