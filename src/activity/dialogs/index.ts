import type { Feature } from '@/core/feature';
import './kinds';
import ActivityCongratsModal from '../congrats/ActivityCongratsModal';
import ActivityActionsModal from './ActivityActionsModal';
import CancelRequestModal from './CancelRequestModal';
import UnitDownloadOrDetailModal from './UnitDownloadOrDetailModal';
import UnitOtherActionsModal from './UnitOtherActionsModal';
import ContentRatingModal from './ContentRatingModal';
import AccommodationDetailsModal from './AccommodationDetailsModal';
import PreviousScoresModal from './PreviousScoresModal';
import RetryErrorModal from './RetryErrorModal';
import ParticipationSuccessModal from './ParticipationSuccessModal';
import YesCancelModal from './YesCancelModal';
import CompletionCriteriaModal from './CompletionCriteriaModal';
import NoteDeleteModal from './NoteDeleteModal';

export const activityDialogs: Feature['dialogs'] = {
  22: CancelRequestModal,
  23: UnitOtherActionsModal,
  27: ActivityCongratsModal,
  41: ActivityActionsModal,
  42: UnitDownloadOrDetailModal,
  54: ContentRatingModal,
  55: AccommodationDetailsModal,
  58: PreviousScoresModal,
  59: RetryErrorModal,
  60: ParticipationSuccessModal,
  66: YesCancelModal,
  69: CompletionCriteriaModal,
  70: NoteDeleteModal,
};
