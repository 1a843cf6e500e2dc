/** The dialogs of the app by the names of their components; the numbers are shared by all code. */
export const modalKinds = {
  1: 'LoadingModal',
  2: 'ErrorModal',
  3: 'VerificationCodeSentModal',
  4: 'VerificationCodeLimitModal',
  5: 'ThreePartErrorModal',
  6: 'OneTimePasswordSentModal',
  7: 'ThreePartErrorModal',
  8: 'OneTimePasswordLimitModal',
  9: 'ConnectionErrorModal',
  10: 'CompanyCodeInfoModal',
  11: 'CompanyCodeLimitModal',
  13: 'NewPasswordBlockedModal',
  14: 'PasswordCriteriaModal',
  15: 'InfoModal',
  16: 'DetailedErrorModal',
  17: 'PostActionsModal',
  18: 'ComplaintModal',
  19: 'AttachmentPickerModal',
  20: 'AddVideoLinkModal',
  21: 'DeleteConfirmModal',
  22: 'CancelRequestModal',
  23: 'UnitOtherActionsModal',
  25: 'EditOrDeleteModal',
  26: 'DownloadProgressModal',
  27: 'ActivityCongratsModal',
  28: 'LoginLimitModal',
  30: 'ResultModal',
  31: 'ConfirmModal',
  32: 'BadgeDetailModal',
  34: 'SurveyFinishModal',
  35: 'GapFillingBlankModal',
  36: 'ExamFinishModal',
  37: 'SocialgroupActionsModal',
  38: 'SocialgroupActionsModal',
  39: 'AddResourceModal',
  40: 'AddLinkModal',
  41: 'ActivityActionsModal',
  42: 'UnitDownloadOrDetailModal',
  43: 'InfoModal',
  44: 'ProfilePhotoModal',
  46: 'ForcedUpdateModal',
  47: 'VideoSettingsModal',
  48: 'DescriptionModal',
  49: 'NewPasswordLinkSentModal',
  50: 'InactivityWarningModal',
  51: 'UserCardModal',
  52: 'ForgotPasswordSuccessModal',
  53: 'ImageGalleryModal',
  54: 'ContentRatingModal',
  55: 'AccommodationDetailsModal',
  56: 'SurveySubmittedModal',
  57: 'ResumeOrRestartModal',
  58: 'PreviousScoresModal',
  59: 'RetryErrorModal',
  60: 'ParticipationSuccessModal',
  61: 'PermissionDeniedModal',
  62: 'CourseDatesModal',
  63: 'HelpModal',
  64: 'ContactUsForm',
  65: 'RecommendationRecipientsModal',
  66: 'YesCancelModal',
  67: 'PdfNavigationBottomSheet',
  68: 'CourseRegistrationModal',
  69: 'CompletionCriteriaModal',
  70: 'NoteDeleteModal',
} as const;

export type ModalKind = keyof typeof modalKinds;

type Callback = () => void;

interface InfoData {
  header?: string;
  text?: string;
  buttonText?: string;
  func?: Callback;
  /** The button leaves the dialog open. */
  notHide?: boolean;
  centeredItems?: boolean;
  hasLightButton?: boolean;
  smallSpaceHeaderBetweenText?: boolean;
  /** Name of the launcher icon to show. */
  iconChange?: string;
  /** Seconds after which the dialog closes itself. */
  countdownTimer?: number;
}
interface ThreePartData {
  text: { part1: string; part2: string; part3: string };
}

/**
 * What each kind reads. The feature that owns a dialog adds its line:
 * `declare module '@/core/modal/kinds' { interface ModalData { 18: { id: number } } }`
 */
export interface ModalData {
  2: { text?: string; text1?: string; text2?: string; func?: Callback };
  5: ThreePartData;
  7: ThreePartData;
  15: InfoData;
  16: { text?: string; message?: string; func?: Callback };
  30: { header?: string; text?: string; buttonText?: string; func?: Callback };
  31: {
    header?: string;
    text?: string;
    textStyle?: object;
    buttonText?: string;
    func?: Callback;
  };
  43: InfoData;
  46: InfoData;
  53: { images: { url: string; order: number }[]; order: number };
  57: { continueFunc: Callback; resetFunc: Callback };
  61: { type: 'storage' | 'camera' | 'location' };
}

export type DataOf<K extends ModalKind> = (K extends keyof ModalData
  ? ModalData[K]
  : Record<string, unknown>) & {
  /** Dims what lies behind instead of the kind's own opacity, when not zero. */
  backDropOpacity?: number;
};
