import type { DataOf, DataOfKind, ModalKind, ModalName } from '@/core/modal/kinds';
import type { ActivityRecord } from '@/net/records';
import { sliceReducer } from './slice';

export { modals } from '@/core/modal/kinds';

type ModalDataRecord = DataOf<ModalName>;
interface AwardsData {
  data: unknown[];
}

export interface ModalState {
  show: boolean;
  modalType: ModalKind | null;
  data: ModalDataRecord | null;
  /** Tells one opening from the next, also where kind and data are the same. */
  request: object | null;
  showAwards: boolean;
  awardsData: AwardsData | null;
  showCongrats: boolean;
  congratsData: ActivityRecord | null;
  /** The sign-in panel that the help dialog asks for. */
  helpModalRedirectPage: string | null;
}

const initial: ModalState = {
  show: false,
  modalType: null,
  data: null,
  request: null,
  showAwards: false,
  awardsData: null,
  showCongrats: false,
  congratsData: null,
  helpModalRedirectPage: null,
};

/** Opens a dialog in place of the one that shows. */
export const show = <K extends ModalKind>(modalType: K, data?: DataOfKind<K>) =>
  ({ type: 'SHOW', modalType, data }) as const;
export const hide = () => ({ type: 'HIDE' }) as const;
/** Gives the open dialog other data. */
export const setModalData = <Name extends ModalName>(data: DataOf<Name>) =>
  ({ type: 'SETMODALDATA', data }) as const;
export const showAwards = (data: AwardsData) => ({ type: 'SHOWAWARDS', data }) as const;
export const hideAwards = () => ({ type: 'HIDEAWARDS' }) as const;
export const showCongrats = (data: ActivityRecord) => ({ type: 'SHOWCONGRATS', data }) as const;
export const hideCongrats = () => ({ type: 'HIDECONGRATS' }) as const;
export const setHelpModalRedirectPage = (data: string | null) =>
  ({ type: 'SETHELPMODALREDIRECTPAGE', data }) as const;

type Actions =
  | { type: 'SHOW'; modalType: ModalKind; data?: ModalDataRecord }
  | { type: 'SETMODALDATA'; data: ModalDataRecord }
  | ReturnType<
      | typeof hide
      | typeof showAwards
      | typeof hideAwards
      | typeof showCongrats
      | typeof hideCongrats
      | typeof setHelpModalRedirectPage
    >;

export const modal = sliceReducer<ModalState, Actions>(initial, {
  SHOW: (state, { modalType, data = null }) => ({
    ...state,
    show: true,
    modalType,
    data,
    request: {},
  }),
  HIDE: (state) => ({ ...state, show: false, modalType: null, data: null, request: null }),
  SETMODALDATA: (state, { data }) => ({ ...state, data }),
  SHOWAWARDS: (state, { data }) => ({ ...state, showAwards: true, awardsData: data }),
  HIDEAWARDS: (state) => ({ ...state, showAwards: false, awardsData: null }),
  SHOWCONGRATS: (state, { data }) => ({ ...state, showCongrats: true, congratsData: data }),
  HIDECONGRATS: (state) => ({ ...state, showCongrats: false, congratsData: null }),
  SETHELPMODALREDIRECTPAGE: (state, { data }) => ({ ...state, helpModalRedirectPage: data }),
});
