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
