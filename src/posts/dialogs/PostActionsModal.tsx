import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, hide, modals, show, type DataOf } from '@/core/modal';
import { store } from '@/core/store';
import './kinds';

/** What can be done with a post or comment. Whoever opened the dialog closes it. */
export default function PostActionsModal({ data }: { data: DataOf<'postActions'> }) {
  const language = useLanguage();
  const { id, func, func2, func3, func4, func5 } = data;
  const actions: [isOffered: boolean | undefined, label: string, run?: () => unknown][] = [
    [data.userCanPin && !data.userIsPinned, language.pinToWall, func4],
    [data.userIsPinned, language.unpinFromWall, func5],
    [data.userCanEdit, language.fix, func2],
    [
      data.userCanDelete,
      language.delete,
      () => store.dispatch(show(modals.deleteConfirm, { func })),
    ],
    [
      data.userCanComplain,
      language.complain,
      () => store.dispatch(show(modals.complaint, { func: func3, id })),
    ],
  ];
  return (
    <DialogCard
      buttons={
        <>
          {actions.map(
            ([isOffered, label, run]) =>
              isOffered && (
                <DialogButton key={label} look="outlined" label={label} onPress={() => run?.()} />
              ),
          )}
          <DialogButton
            look="plain"
            label={language.cancel}
            onPress={() => store.dispatch(hide())}
          />
        </>
      }
    />
  );
}
