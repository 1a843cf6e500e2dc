/*
 * Maps each kind of dialog in this part of the app to the component that draws it. Once the map is
 * registered as a feature's dialogs, show can open a kind through the store, and the component
 * receives the data given there.
 */
import type { Feature } from '@/core/feature';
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

/**
 * A key has to match the one under which the dialog's data is declared in ModalData. A new dialog
 * with data therefore needs its component, that declaration and an entry here;
 * participationSuccess takes no data.
 */
export const activityDialogs: Feature['dialogs'] = {
  cancelRequest: CancelRequestModal,
  unitOtherActions: UnitOtherActionsModal,
  activityCongrats: ActivityCongratsModal,
  activityActions: ActivityActionsModal,
  unitDownloadOrDetail: UnitDownloadOrDetailModal,
  contentRating: ContentRatingModal,
  accommodationDetails: AccommodationDetailsModal,
  previousScores: PreviousScoresModal,
  retryError: RetryErrorModal,
  participationSuccess: ParticipationSuccessModal,
  yesCancel: YesCancelModal,
  completionCriteria: CompletionCriteriaModal,
  noteDelete: NoteDeleteModal,
};
