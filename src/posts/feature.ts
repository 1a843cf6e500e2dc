/*
 * Gathers the dialogs and screens for posts and comments into the one object that describes them
 * to the core.
 */
import type { Feature } from '@/core/feature';
import UserCardModal from './card/UserCardModal';
import CommentsComment from './comments/CommentsComment';
import CommentsMain from './comments/CommentsMain';
import { writtenDialogs } from './dialogs';
import ListOfUsersLikedComment from './reactions/ListOfUsersLikedComment';
import AddVideoLinkModal from './write/AddVideoLinkModal';
import AttachmentPickerModal from './write/AttachmentPickerModal';
import PostOrCommentWrite from './write/PostOrCommentWrite';

/**
 * The spread comes first, so a key of the same name written below it would replace the dialog from
 * there.
 */
export const feature: Feature = {
  dialogs: {
    ...writtenDialogs,
    attachmentPicker: AttachmentPickerModal,
    addVideoLink: AddVideoLinkModal,
    userCard: UserCardModal,
  },
  screens: { CommentsComment, CommentsMain, ListOfUsersLikedComment, PostOrCommentWrite },
};
