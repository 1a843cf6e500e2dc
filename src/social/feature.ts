import type { Feature } from '@/core/feature';
import ComplaintModal from './dialogs/ComplaintModal';
import DeleteConfirmModal from './dialogs/DeleteConfirmModal';
import EditOrDeleteModal from './dialogs/EditOrDeleteModal';
import PostActionsModal from './dialogs/PostActionsModal';
import SocialgroupContent from './group/SocialgroupContent';
import SocialgroupList from './list/SocialgroupList';

export const feature: Feature = {
  dialogs: {
    17: PostActionsModal,
    18: ComplaintModal,
    21: DeleteConfirmModal,
    25: EditOrDeleteModal,
  },
  screens: { SocialgroupContent, SocialgroupList },
};
