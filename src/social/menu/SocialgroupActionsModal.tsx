/*
 * Shows the menu of what a user can do with a group. actionsFor pairs each entry with the
 * condition for offering it; the component drops those whose condition is falsy and gives the rest
 * to MenuDialog. An entry runs through runThenHide and opens either another dialog or another
 * screen. Leaving and deleting reach the owner's callbacks only by way of the confirm dialog.
 */
import { language } from '@/core/language';
import { MenuDialog, modals, runThenHide, show, type DataOf } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import type { SocialgroupDetail } from '@/net/records';

interface GroupMenu {
  detail: SocialgroupDetail;
  /** The user may act in the group. */
  canMakeOperation: boolean;
  /** Deletes the group. */
  func: (groupId: number) => void;
  /** Leaves it, and its screen as well. */
  func1: (groupId: number, closesScreen: boolean) => void;
  /** Complains about it. */
  func2: (groupId: number, text: string) => Promise<boolean>;
  /** Follows a change of its settings. */
  func3: () => void;
}

declare module '@/core/modal/kinds' {
  interface ModalData {
    oldSocialgroupActions: GroupMenu;
    socialgroupActions: GroupMenu;
  }
}

type Data = DataOf<'socialgroupActions'>;
/**
 * The condition is unknown because `&&` can yield a field's own value, such as undefined; only its
 * truthiness counts.
 */
type Action = [isOffered: unknown, label: string, run: () => void];

/**
 * func is handed to the dialog, not called here.
 */
const confirm = (text: string, func: () => void) =>
  void store.dispatch(show(modals.confirm, { text, buttonText: language.yes, func }));

function actionsFor({ detail, canMakeOperation, ...run }: Data): Action[] {
  const { Id, ObjectId, CanRecommend, CanUpdateGroup, CanDeleteGroup, CanComplain } = detail;
  const recommend = {
    navigationHeaderTitle: language.recommendThisGroup,
    forRecommend: true,
    forSocialgroup: true,
    groupID: Id,
    socialgroupObjectID: ObjectId,
  };
  // The screen that creates groups also edits them: isNew is false, the detail goes along, and
  // func3 is passed for it to report a change.
  const settings = {
    isNew: false,
    socialgroupDetail: detail,
    refreshForUpdateGroup: run.func3,
  };
  // The menu keeps this order. Leaving is offered even when canMakeOperation is false; the other
  // entries need it together with the group's own permission. With canMakeOperation true and
  // CanComplain the only permission, the menu has two entries: leave and complain.
  return [
    [true, language.leaveGroup, () => confirm(language.uSureToLeave, () => run.func1(Id, true))],
    [
      canMakeOperation && CanRecommend,
      language.recommend,
      () => void NavigationService.navigate('Recommend', recommend),
    ],
    [
      canMakeOperation && CanUpdateGroup,
      language.updateGroup,
      () => void NavigationService.navigate('CreateSocialgroup', settings),
    ],
    [
      canMakeOperation && CanDeleteGroup,
      language.deleteGroup,
      () => confirm(language.uSureToDeleteGroup, () => run.func(Id)),
    ],
    [
      canMakeOperation && CanComplain,
      language.complain,
      () => void store.dispatch(show(modals.complaint, { func: run.func2, id: Id })),
    ],
  ];
}

/** The menu of a group. */
export default function SocialgroupActionsModal({ data }: { data: Data }) {
  const actions = actionsFor(data).filter(([isOffered]) => isOffered);
  return (
    <MenuDialog
      entries={actions.map(([, label, run]) => ({ label, onPress: () => runThenHide(run) }))}
    />
  );
}
