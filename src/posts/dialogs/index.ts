import type { Dialogs } from '@/core/feature';
import ComplaintModal from './ComplaintModal';
import DeleteConfirmModal from './DeleteConfirmModal';
import PostActionsModal from './PostActionsModal';

/** What can be done with everything that people write. */
export const writtenDialogs: Dialogs = {
  postActions: PostActionsModal,
  complaint: ComplaintModal,
  deleteConfirm: DeleteConfirmModal,
};
