/** The dialogs of the app; their numbers are shared by all code. */
export const modals = {
  loading: 1,
  error: 2,
  verificationCodeSent: 3,
  verificationCodeLimit: 4,
  threePartError: 5,
  oneTimePasswordSent: 6,
  /** Looks like `threePartError`. */
  oneTimePasswordError: 7,
  oneTimePasswordLimit: 8,
  connectionError: 9,
  companyCodeInfo: 10,
  companyCodeLimit: 11,
  newPasswordBlocked: 13,
  passwordCriteria: 14,
  info: 15,
  detailedError: 16,
  postActions: 17,
  complaint: 18,
  attachmentPicker: 19,
  addVideoLink: 20,
  deleteConfirm: 21,
  cancelRequest: 22,
  unitOtherActions: 23,
  editOrDelete: 25,
  downloadProgress: 26,
  activityCongrats: 27,
  loginLimit: 28,
  result: 30,
  confirm: 31,
  badgeDetail: 32,
  surveyFinish: 34,
  gapFillingBlank: 35,
  examFinish: 36,
  oldSocialgroupActions: 37,
  socialgroupActions: 38,
  addResource: 39,
  addLink: 40,
  activityActions: 41,
  unitDownloadOrDetail: 42,
  lockedInfo: 43,
  profilePhoto: 44,
  forcedUpdate: 46,
  videoSettings: 47,
  description: 48,
  newPasswordLinkSent: 49,
  inactivityWarning: 50,
  userCard: 51,
  forgotPasswordSuccess: 52,
  imageGallery: 53,
  contentRating: 54,
  accommodationDetails: 55,
  surveySubmitted: 56,
  resumeOrRestart: 57,
  previousScores: 58,
  retryError: 59,
  participationSuccess: 60,
  permissionDenied: 61,
  courseDates: 62,
  help: 63,
  contactUsForm: 64,
  recommendationRecipients: 65,
  yesCancel: 66,
  pdfNavigationBottomSheet: 67,
  courseRegistration: 68,
  completionCriteria: 69,
  noteDelete: 70,
} as const;

export type ModalName = keyof typeof modals;
export type ModalKind = (typeof modals)[ModalName];

/**
 * What each dialog is opened with. It says so beside its component:
 * `declare module '@/core/modal/kinds' { interface ModalData { complaint: { id: number } } }`
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the dialogs add their lines
export interface ModalData {}

export type DataOf<Name extends ModalName> = (Name extends keyof ModalData
  ? ModalData[Name]
  : Record<string, unknown>) & {
  /** Dims what lies behind instead of the kind's own opacity, when not zero. */
  backDropOpacity?: number;
};

/** The same by the number of the dialog. */
export type DataOfKind<Kind extends ModalKind> = {
  [Name in ModalName]: (typeof modals)[Name] extends Kind ? DataOf<Name> : never;
}[ModalName];
