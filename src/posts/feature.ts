import type { Feature } from '@/core/feature';
import UserCardModal from './card/UserCardModal';
import AddVideoLinkModal from './write/AddVideoLinkModal';
import AttachmentPickerModal from './write/AttachmentPickerModal';
import PostOrCommentWrite from './write/PostOrCommentWrite';

export const feature: Feature = {
  dialogs: { 19: AttachmentPickerModal, 20: AddVideoLinkModal, 51: UserCardModal },
  screens: { PostOrCommentWrite },
};
