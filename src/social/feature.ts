import type { Feature } from '@/core/feature';
import SocialgroupList from './list/SocialgroupList';
import SocialgroupActionsModal from './menu/SocialgroupActionsModal';
import AddLinkModal from './resources/AddLinkModal';
import AddResourceModal from './resources/AddResourceModal';
import CreateSocialgroup from './settings/CreateSocialgroup';

export const feature: Feature = {
  dialogs: {
    37: SocialgroupActionsModal,
    38: SocialgroupActionsModal,
    39: AddResourceModal,
    40: AddLinkModal,
  },
  screens: { CreateSocialgroup, SocialgroupList },
};
