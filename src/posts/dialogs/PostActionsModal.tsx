import { useLanguage } from '@/core/language';
import { MenuDialog, modals, show, type DataOf } from '@/core/modal';
import { store } from '@/core/store';

type Run = () => void;

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** What can be done with a post or comment; comments have no pin. */
    postActions: {
      id: number;
      /** Deletes it, edits it, complains about it, pins it, unpins it. */
      func: Run;
      func2: Run;
      func3: DataOf<'complaint'>['func'];
      func4?: Run;
      func5?: Run;
      userCanEdit?: boolean;
      userCanDelete?: boolean;
      userCanComplain?: boolean;
      userCanPin?: boolean;
      userIsPinned?: boolean;
    };
  }
}

/** What can be done with a post or comment. Whoever opened the dialog closes it. */
export default function PostActionsModal({ data }: { data: DataOf<'postActions'> }) {
  const language = useLanguage();
  const { id, func, func2, func3, func4, func5 } = data;
  return (
    <MenuDialog
      entries={[
        data.userCanPin &&
          !data.userIsPinned && { label: language.pinToWall, onPress: () => func4?.() },
        data.userIsPinned && { label: language.unpinFromWall, onPress: () => func5?.() },
        data.userCanEdit && { label: language.fix, onPress: func2 },
        data.userCanDelete && {
          label: language.delete,
          onPress: () => store.dispatch(show(modals.deleteConfirm, { func })),
        },
        data.userCanComplain && {
          label: language.complain,
          onPress: () => store.dispatch(show(modals.complaint, { func: func3, id })),
        },
      ]}
    />
  );
}
