import type { Feature } from '@/core/feature';
import EditOrDeleteModal from './dialogs/EditOrDeleteModal';
import SocialgroupContent from './group/SocialgroupContent';
import SocialgroupList from './list/SocialgroupList';
import Members from './members/Members';
import SocialgroupActionsModal from './menu/SocialgroupActionsModal';
import AddLinkModal from './resources/AddLinkModal';
import AddResourceModal from './resources/AddResourceModal';
import CreateSocialgroup from './settings/CreateSocialgroup';
import PostDetail from './wall/PostDetail';

export const feature: Feature = {
  dialogs: {
    25: EditOrDeleteModal,
    37: SocialgroupActionsModal,
    38: SocialgroupActionsModal,
    39: AddResourceModal,
    40: AddLinkModal,
  },
  screens: { CreateSocialgroup, Members, PostDetail, SocialgroupContent, SocialgroupList },
};
