/*
 * Opens the modal with what the user may do to a comment, and tells whether a comment is the
 * user's own.
 */
import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { complain } from '../complain';

interface Commented {
  id: number;
  userCanEdit?: boolean;
  userCanDelete?: boolean;
  userCanComplain?: boolean;
}

interface Handlers {
  onDelete: () => void;
  onEdit: () => void;
}

/**
 * Compares as strings, so 7 and "7" match. It reads the store at the moment of the call and does
 * not subscribe to it.
 */
export const isOwn = (authorId: unknown): boolean =>
  String(authorId) === String(store.getState().userInfo.user?.id);

/** What the user may do with a comment. */
export function openCommentMenu(comment: Commented, { onDelete, onEdit }: Handlers): void {
  const { id, userCanEdit, userCanDelete, userCanComplain } = comment;
  // Editing closes the modal itself after starting; onDelete is passed on as it is.
  const edit = () => {
    onEdit();
    store.dispatch(hide());
  };
  const rights = { userCanEdit, userCanDelete, userCanComplain };
  store.dispatch(
    show(modals.postActions, { id, func: onDelete, func2: edit, func3: complain, ...rights }),
  );
}
