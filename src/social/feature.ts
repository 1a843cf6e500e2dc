/*
 * Gathers the dialogs and screens of the social part into one object, which registerFeatures
 * takes.
 */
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

/**
 * A dialog's key is the kind that show is called with, and two kinds share
 * SocialgroupActionsModal. The screens are written in short form, so renaming an import here also
 * renames its screen.
 */
export const feature: Feature = {
  dialogs: {
    editOrDelete: EditOrDeleteModal,
    oldSocialgroupActions: SocialgroupActionsModal,
    socialgroupActions: SocialgroupActionsModal,
    addResource: AddResourceModal,
    addLink: AddLinkModal,
  },
  screens: { CreateSocialgroup, Members, PostDetail, SocialgroupContent, SocialgroupList },
};
