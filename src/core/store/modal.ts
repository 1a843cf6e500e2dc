import type { DataOf, DataOfKind, ModalKind, ModalName } from '@/core/modal/kinds';
import type { ActivityRecord, AwardNotification } from '@/net/records';
import { sliceReducer } from './slice';

export { modals } from '@/core/modal/kinds';

type ModalDataRecord = DataOf<ModalName>;
interface AwardsData {
  data: AwardNotification[];
}

/** A dialog as somebody has asked for it. */
export interface ShownDialog {
  modalType: ModalKind | null;
  data: ModalDataRecord | null;
  /** Tells one opening from the next, also where kind and data are the same. */
  request: object | null;
  /** It holds what the user has entered, or has yet to do: another one opens above it. */
  isHeld: boolean;
}

export interface ModalState extends ShownDialog {
  show: boolean;
  /** Held dialogs that another one lies over, the oldest first. */
  covered: ShownDialog[];
  showAwards: boolean;
  awardsData: AwardsData | null;
  showCongrats: boolean;
  congratsData: ActivityRecord | null;
  /** The sign-in panel that the help dialog asks for. */
  helpModalRedirectPage: string | null;
}

/** Every open dialog, the one in front first. */
export const openDialogs = (modal: ModalState): ShownDialog[] => [modal, ...modal.covered];

const none: ShownDialog = { modalType: null, data: null, request: null, isHeld: false };

const initial: ModalState = {
  show: false,
  ...none,
  covered: [],
  showAwards: false,
  awardsData: null,
  showCongrats: false,
  congratsData: null,
  helpModalRedirectPage: null,
};

/** Opens a dialog in place of the one that shows, or above it when that one is held. */
export const show = <K extends ModalKind>(modalType: K, data?: DataOfKind<K>) =>
  ({ type: 'SHOW', modalType, data }) as const;
/**
 * Closes the dialog of a request, wherever it lies. Without one, the dialog that shows: a held one
 * stays then, for it may not be the one that the caller means.
 */
export const hide = (request?: object | null) => ({ type: 'HIDE', request }) as const;
/** Gives the open dialog other data; that of a request also when another lies over it. */
export const setModalData = <Name extends ModalName>(data: DataOf<Name>, request?: object | null) =>
  ({ type: 'SETMODALDATA', data, request }) as const;
/** Says whether the dialog of a request holds something. */
export const holdDialog = (request: object, isHeld: boolean) =>
  ({ type: 'HOLDDIALOG', request, isHeld }) as const;
export const showAwards = (data: AwardsData) => ({ type: 'SHOWAWARDS', data }) as const;
export const hideAwards = () => ({ type: 'HIDEAWARDS' }) as const;
export const showCongrats = (data: ActivityRecord) => ({ type: 'SHOWCONGRATS', data }) as const;
export const hideCongrats = () => ({ type: 'HIDECONGRATS' }) as const;
export const setHelpModalRedirectPage = (data: string | null) =>
  ({ type: 'SETHELPMODALREDIRECTPAGE', data }) as const;

type Actions =
  | { type: 'SHOW'; modalType: ModalKind; data?: ModalDataRecord }
  | { type: 'SETMODALDATA'; data: ModalDataRecord; request?: object | null }
  | ReturnType<
      | typeof hide
      | typeof holdDialog
      | typeof showAwards
      | typeof hideAwards
      | typeof showCongrats
      | typeof hideCongrats
      | typeof setHelpModalRedirectPage
    >;

const shownOf = ({ modalType, data, request, isHeld }: ModalState): ShownDialog => ({
  modalType,
  data,
  request,
  isHeld,
});

function change(
  state: ModalState,
  request: object | null | undefined,
  changes: Partial<ShownDialog>,
): ModalState {
  if (!request || state.request === request) return { ...state, ...changes };
  const covered = state.covered.map((dialog) =>
    dialog.request === request ? { ...dialog, ...changes } : dialog,
  );
  return { ...state, covered };
}

function close(state: ModalState, request: object | null | undefined): ModalState {
  if (request && request !== state.request)
    return { ...state, covered: state.covered.filter((dialog) => dialog.request !== request) };
  if (!request && state.isHeld) return state;
  const next = state.covered.at(-1);
  return { ...state, show: Boolean(next), ...(next ?? none), covered: state.covered.slice(0, -1) };
}

export const modal = sliceReducer<ModalState, Actions>(initial, {
  SHOW: (state, { modalType, data = null }) => ({
    ...state,
    show: true,
    modalType,
    data,
    request: {},
    isHeld: false,
    covered: state.isHeld ? [...state.covered, shownOf(state)] : state.covered,
  }),
  HIDE: (state, { request }) => close(state, request),
  SETMODALDATA: (state, { data, request }) => change(state, request, { data }),
  HOLDDIALOG: (state, { request, isHeld }) => change(state, request, { isHeld }),
  SHOWAWARDS: (state, { data }) => ({ ...state, showAwards: true, awardsData: data }),
  HIDEAWARDS: (state) => ({ ...state, showAwards: false, awardsData: null }),
  SHOWCONGRATS: (state, { data }) => ({ ...state, showCongrats: true, congratsData: data }),
  HIDECONGRATS: (state) => ({ ...state, showCongrats: false, congratsData: null }),
  SETHELPMODALREDIRECTPAGE: (state, { data }) => ({ ...state, helpModalRedirectPage: data }),
});
