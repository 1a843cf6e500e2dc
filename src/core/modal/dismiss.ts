import { NavigationService } from '../navigation';
import { store } from '../store';
import { hide, setModalData } from '../store/modal';
import { appearanceOf } from './appearance';
import { modals, type ModalKind } from './kinds';
import { closeDialog } from './runThenHide';

/** What the host itself reads from the data of some kinds. */
interface HostData {
  func?: () => void;
  clearFocusedNote?: () => void;
  visibleStateClosed?: () => void;
  isClosable?: boolean;
  smallModalIsActive?: boolean;
  areYouSureModalVisible?: boolean;
  setIsContactUsModalOpen?: (open: boolean) => void;
}
type Step = (data: HostData) => void;

const runFunc: Step = (data) => data.func?.();
const leaveSurvey: Step = () => NavigationService.doubleGoBack();

/** A form that holds text asks first; one that is empty, or shows its result, closes. */
const leaveContactForm: Step = (data) => {
  const showsResult = data.smallModalIsActive && !data.areYouSureModalVisible;
  if (data.isClosable || showsResult) {
    data.setIsContactUsModalOpen?.(false);
    closeDialog();
  } else {
    store.dispatch(
      setModalData({ ...data, areYouSureModalVisible: true, smallModalIsActive: true }),
    );
  }
};

type Steps = Partial<Record<ModalKind, Step>>;
const afterBackKey: Steps = {
  [modals.contentRating]: runFunc,
  [modals.surveySubmitted]: leaveSurvey,
  [modals.contactUsForm]: leaveContactForm,
};
const steps: Record<'backKey' | 'backdrop', Steps> = {
  backKey: afterBackKey,
  backdrop: {
    ...afterBackKey,
    [modals.inactivityWarning]: runFunc,
    [modals.pdfNavigationBottomSheet]: (data) => data.visibleStateClosed?.(),
    [modals.noteDelete]: (data) => data.clearFocusedNote?.(),
  },
};

/** The back key or a tap beside the dialog. Answers whether a dialog was there to take it. */
export function dismiss(by: keyof typeof steps): boolean {
  const { show, modalType, data, request } = store.getState().modal;
  if (!show) return false;
  if (!appearanceOf(modalType).locked) store.dispatch(hide(request));
  if (modalType) steps[by][modalType]?.((data ?? {}) as HostData);
  return true;
}
