/** What each language of the interface calls itself, in the order of the ids. */
export const ownNames = {
  turkish: 'Türkçe',
  english: 'English',
  azerbaijanese: 'Azərbaycan',
  ukrainian: 'Українська',
  russian: 'Русский',
  serbian: 'Српски',
  french: 'Français',
  german: 'Deutsch',
  arabic: 'عربي',
  makedonian: 'Македонски',
  georgian: 'ქართული',
  hungarian: 'Magyar',
  albanian: 'Shqip',
  bosnian: 'Bosanski',
  romanian: 'Română',
  bulgarian: 'Български',
  croatian: 'Hrvatski',
  dutch: 'Nederlands',
  uzbek: 'O’zbek',
  spanish: 'Español',
  italian: 'Italiano',
  slovenian: 'Slovenščina',
  greek: 'Ελληνικά',
  polish: 'Polski',
  armenian: 'Հայերեն',
  indonesian: 'Bahasa Indonesia',
  persian: 'فارسی',
  chinese: '中文',
  malay: 'Melayu',
} as const;
export type LanguageWord = keyof typeof ownNames;
export const languageWords = Object.keys(ownNames) as LanguageWord[];

/** Every text of the interface by its key; an object holds the pieces of one text. */
export interface Texts {
  /** How this language upper-cases: the numbers 0 and 2 keep the dotted and the dotless i apart. */
  type: 0 | 1 | 2 | '0' | '1';
  // Texts read by several subsystems
  about: string;
  accommodationStart: string;
  accommondationEnd: string;
  add: string;
  addFile: string;
  addPhoto: string;
  addPhotoFromCamera: string;
  all: string;
  androidIconChange: string;
  answeredQuestion: string;
  applicationUnit: string;
  askQuestionAndShare: string;
  attendedSession: string;
  back: string;
  cancel: string;
  change: string;
  clean: string;
  closed: string;
  collections: string;
  comments: string;
  complainDelivered: string;
  complainDeliveredInfo: string;
  completed2: string;
  completedShort: string;
  congrats: string;
  content: string;
  contentVisibleToMembers: string;
  contentVisibleToMembers2: string;
  continue: string;
  continues: string;
  continues2: string;
  continuesSession: string;
  continueWhereIStay: string;
  course: string;
  courseModalHeader: string;
  darkMode: string;
  day: string;
  delete: string;
  description: string;
  detail: string;
  doingWell: string;
  downloadCancel: string;
  downloadModalClose: string;
  educationRecommandationSuffix: string;
  educations: string;
  eLearning: string;
  emptyQuestion: string;
  end: string;
  endedSession: string;
  enterYourAnswer: string;
  error: string;
  exam: string;
  examContinue: string;
  expireErrorExist: string;
  failed: string;
  failedShort: string;
  filter: string;
  filterCategories: {
    Categories: string;
    Kinds: string;
    Locales: string;
    Competencies: string;
    Mobile: string;
    Companies: string;
    Registers: string;
    Time: string;
    CourseTypes: string;
  };
  fix: string;
  folder: string;
  forward: string;
  groupAddFileSuffix: string;
  groupAddLinkSuffix: string;
  groupRecommandationSuffix: string;
  hadVeryLittle: string;
  halfWay: string;
  hasBeenCompleted: string;
  hasNotBeenStartedSession: string;
  haveCompleted: string;
  hourShort: string;
  htmlUnit: string;
  inClass: string;
  info: string;
  instructor: string;
  internetError: string;
  invalidCriteria: string;
  invite: string;
  iosIconChange: string;
  isExpired: string;
  join: string;
  lastHourToEnd: string;
  lastHourToStart: string;
  letsStart: string;
  lightMode: string;
  likes: string;
  limitlessActivity: string;
  minuteShort: string;
  myLearningPaths: string;
  newPassword: string;
  nextSession: string;
  noAllTitle: string;
  noData: string;
  noNotification: string;
  normal: string;
  notAttendedSession: string;
  notifications: string;
  notStartedYet: string;
  now: string;
  numberOfCharacters: string;
  numberOfQuestions: string;
  numOfQuestions: string;
  ok: string;
  opened: string;
  other: string;
  pdf: string;
  podcast: string;
  point: string;
  pointForCongrats?: string;
  pointToPass: string;
  question: string;
  readMore: string;
  recent: string;
  recommend: string;
  recommends: string;
  register: string;
  remainingTime: string;
  resources: string;
  save: string;
  scanTheQrCode: string;
  search: string;
  secondShort: string;
  seeLess: string;
  seeOtherReplies: string;
  send: string;
  session: string;
  sessionPlace: string;
  showList: string;
  socialGroup: string;
  sort: string;
  sslPinningErrorMessage: string;
  start: string;
  start1: string;
  startToDay: string;
  startToHour: string;
  startToMinute: string;
  startToMonth: string;
  startToYear: string;
  succeeded: string;
  successfull: string;
  successfullShort: string;
  sureToClean: string;
  sureToDelete: string;
  surveys: string;
  tagMust: string;
  tagNew: string;
  tagRegistered: string;
  tagSurvey: string;
  task: string;
  unexpectedError: string;
  unitType: string;
  userNotRegisteredToCourse: string;
  video: string;
  videoCannotBePlayed: string;
  virtualClass: string;
  waitConfirmFromAdminister: string;
  warning: string;
  whatToShare: string;
  whyNotReached: string;
  writeComment: string;
  yes: string;
  // Application core: tab titles of the home header
  education: string;
  mainPage: string;
  socialGroups: string;
  // Application core: shared dialogs (error, information, confirmation, resume or restart, permission denied)
  alreadyStarted: string;
  cameraPermissionDeniedText: string;
  locationPermissionDeniedText: string;
  startOver: string;
  storagePermissionDeniedText: string;
  // Application core: shared enumerations and lookups (sort orders, survey kinds, duration statistics by content kind, the development-journey tag)
  alphabet: string;
  behaviourSurvey: string;
  endmostEndDate: string;
  endToDay: string;
  endToHour: string;
  endToMonth: string;
  evaluationSurvey: string;
  infoSurvey: string;
  leastComplationRate: string;
  longestDuration: string;
  mostComplationRate: string;
  mostLiked: string;
  mostRegistred: string;
  nearestEndDate: string;
  participationSurvey: string;
  recentlyAdded: string;
  searchMatches: string;
  shortestDuration: string;
  tagImprove: string;
  // Server access: the REST and SOAP clients
  networkTimeoutWarning: string;
  // Sign-in and onboarding: login screen, boarding pages and sign-in panels
  blockedUserMessage: string;
  boardingHeader1: string;
  boardingHeader2: string;
  boardingHeader3: string;
  boardingText1: string;
  boardingText2: string;
  boardingText3: string;
  browse: string;
  changeFoundationCode: string;
  companyCode: string;
  companyCodeHeader: { part1: string; part2: string; part3: string };
  companyCodePlaceholder: string;
  createNewPassword: string;
  downloadToClick: string;
  email: string;
  enter: string;
  errorValidationCode1: string;
  errorValidationCode2: string;
  errorValidationCode3: string;
  forgetPassword: string;
  help: string;
  howToLearnCode: string;
  login: string;
  messageToLogin: { part1: string; part2: string; part3: string; part4: string; part5: string };
  minute: string;
  newPasswordCreateInvalidMessage: { part1: string; part2: string; part3: string };
  newPasswordMessage: { part1: string; part2: string; part3: string; part4: string; part5: string };
  newPasswordMessageWithPhone: {
    part1: string;
    part2: string;
    part3: string;
    part4: string;
    part5: string;
  };
  newPasswordValidationMessage: { part1: string; part2: string; part3: string };
  notificationSettingReminderPopUpText: string;
  notInTime: string;
  oneTimePass: string;
  oneTimePassWasNotSend: string;
  password: string;
  passwordCriteria: string;
  passwordRememberError: string;
  phoneNumber: string;
  reenterNewPassword: string;
  return: string;
  samlConnectionError: string;
  samlText1: string;
  samlText2: string;
  second: string;
  security3rdPartyKeyboardMessage: string;
  securityDeviceLockMessage: string;
  securityWarning: string;
  ssoButtonText: string;
  ssoHeader: string;
  ssoMessage: { part1: string; part2: string; part3: string; part4: string; part5: string };
  ssoMessageWithPhone: {
    part1: string;
    part2: string;
    part3: string;
    part4: string;
    part5: string;
  };
  ssoText: string;
  teaserVideo?: string;
  username: string;
  validate: string;
  validationCode: string;
  validationMessage: { part1: string; part2: string; part3: string };
  wrongCompanyCode: { part1: string; part2: string; part3: string };
  wrongLogin: string;
  wrongSSO: { part1: string; part2: string; part3: string };
  wrongValidationCode: { part1: string; part2: string; part3: string };
  // Sign-in and onboarding: sign-in dialogs (codes sent, limits reached, new password, blocked)
  askNewCode: string;
  blockNewPasswordMessage: string;
  consultManager: string;
  forgotPasswordSuccsessMessage: string;
  howToLearnCodeMessage: string;
  newPasswordCodeMessage1: { part1: string; part2: string; part3: string };
  newPasswordLinkMessage: string;
  retry: string;
  ssoCodeMessage1: { part1: string; part2: string; part3: string };
  toAskNewCodeAfterTime: string;
  toAskNewCodePart1: string;
  toAskNewCodePart2: string;
  toAskNewCompanyCodePart1: string;
  toAskNewCompanyCodePart2: string;
  toAskNewSSOCodeAfterTime: string;
  toAskNewSSOCodePart1: string;
  toAskNewSSOCodePart2: string;
  tooManyCompanyCodeMessage: { part1: string; part2: string; part3: string };
  tooManyWrongCodeMessage: { part1: string; part2: string; part3: string };
  tooManyWrongLoginMessage: {
    part1: string;
    part2: string;
    part3: string;
    part4: string;
    part5: string;
  };
  tooManyWrongSSOCodeMessage: { part1: string; part2: string; part3: string };
  verificationCodeMessage1: { part1: string; part2: string; part3: string };
  verificationCodeMessage2: string;
  wrongLoginPart1: string;
  wrongLoginPart2: string;
  wrongLoginPart3: string;
  wrongLoginPart4: string;
  wrongLoginPart5: string;
  // Sign-in and onboarding: help dialog and contact form
  aggrementText: { part1: string; part2: string; part3: string };
  areYouSureModalText: string;
  askedQuestions: string;
  backToForm: string;
  contactUs: string;
  contactUsFormSuccessResponse: string;
  contactUsModalTitle: string;
  contactUsSuccessModalTitle: string;
  errorContactUsSendMail: string;
  fullName: string;
  helpModalCompanyCodeInfo: string;
  helpModalCompanyCodeProcess: string;
  helpModalUserCredentialsInfo: string;
  helpModalUserCredentialsProcess: string;
  helpModalUserCredentialsProcessButton: string;
  helpModalUserCredentialsWithCompanyCode: {
    part1: string;
    part1n: string;
    part2: string;
    part3: string;
    part3n: string;
    part4: string;
    part5: string;
  };
  mailFormatError: string;
  yourCompanyMail: string;
  yourCompanyName: string;
  yourMessage: string;
  // Home and catalogue lists: home screen, its sections and cards
  existSurveyTag: string;
  hasEndedShort: string;
  learningPath: string;
  links: string;
  myUpcomingSessions: string;
  seeAll: string;
  sliderHeader: string;
  sliderMessage: string;
  suggestionsPerson: string;
  tagCollection: string;
  viewAllMyCourses: string;
  youDidntStart: string;
  // Home and catalogue lists: Education tab
  downloads: string;
  expired: string;
  fav: string;
  featured: string;
  finished: string;
  noLikedMessage: string;
  noLikedTitle: string;
  noRecommendedMessage: string;
  notStarted: string;
  ongoing: string;
  suggestion: string;
  // Home and catalogue lists: activity lists, sort and filter
  onlyCompulsory: string;
  searchCourse: string;
  seeAllEmptyList: string;
  totalXLearningPathsListed: { part1: string; part2: string };
  // Home and catalogue lists: collections, object lists and learning paths
  collectionResultTextPart1: string;
  collectionResultTextPart2: string;
  courseNotOpenForRegistration: string;
  expiredUppercase: string;
  noResultFound: string;
  xPeopleLikedThisLearningPath: string;
  youMustRegister: string;
  // Activity and unit detail: activity detail, its tabs, notes and participants
  activityExpired: string;
  addNewNote: string;
  blankNoteWarning: string;
  category: string;
  couldntFindRegisteredUsers: string;
  courseSummary: string;
  date?: string;
  endToDayDetail: string;
  endToHourDetail: string;
  endToMonthDetail: string;
  endToRemainingDayDetail: string;
  endToYearDetail: string;
  expectedTime: string;
  hasEnded: string;
  mayInterestingCourse: string;
  myNotes: string;
  noteAdd: string;
  noteHaventYet: string;
  openCellularOption: string;
  registerCompleted: string;
  registeredUsers: string;
  remainToDay: string;
  seeCertificate: string;
  specialNotes: string;
  startNow: string;
  teaser: string;
  timeSpentOn: string;
  totalUserNumber: string;
  usersList: string;
  waitForResult: string;
  // Activity and unit detail: unit cards in the player slot and the QR attendance screen
  accessDate: string;
  allSessions: string;
  cameraAccessText: string;
  examDate: string;
  fileSize: string;
  fileType: string;
  htmlUnitDate: string;
  openApplication: string;
  openFile: string;
  previousScores: string;
  result: string;
  sorryFailed: string;
  takeAgain: string;
  taskDate: string;
  webviewOpening: string;
  // Activity and unit detail: unit detail and its tabs
  address: string;
  cameToPlace: string;
  canRegisterOtherCoursesText: { part1: string; part2: string };
  canRegisterTrainings: string;
  copiedClipboard: string;
  copy: string;
  goToActivity: string;
  language: string;
  noCoursesFound: string;
  open: string;
  openCatalogRegisteredCourses: string;
  registeredCourses: string;
  registeredCoursesText: { part1: string; part2: string };
  see: string;
  sessionPassword: string;
  sessionRecords: string;
  sessions: string;
  watcher: string;
  // Activity and unit detail: task detail and task explanation
  addDescription: string;
  complete: string;
  completedTask: string;
  completedTaskText: string;
  descriptionPlaceholder: string;
  evaluator: string;
  hasNotBeenStarted: string;
  sended: string;
  takeBack: string;
  taskDescription: string;
  taskDescriptionPlaceholder: string;
  taskSendDescription: string;
  TaskSendedAreYouSureModalText: string;
  taskType: string;
  updateAndSend: string;
  // Activity and unit detail: instructor profile and message
  audiences: string;
  companies: string;
  cv: string;
  experiences: string;
  expertiseArea: string;
  messagePlaceholder: string;
  messageSended: string;
  messageSendedBody: string;
  references: string;
  sendMessageToInstructor: string;
  share: string;
  specifications: string;
  // Activity and unit detail: activity and unit dialogs
  accommodationDetails: string;
  activityCompletionModalCompleteHeader: string;
  activityCompletionModalSucceedHeader: string;
  addFavorite: string;
  anErrorOccurred: string;
  anErrorOccurredMessage: string;
  assignCourseToMyTeam: string;
  backToTraining: string;
  cancelRequest: string;
  cancelRequestNotSendedHeader: string;
  cancelRequestSendedHeader: string;
  chooseReason: string;
  congratsUpper: string;
  dateStartsWithUpper: string;
  deleteActivity: string;
  deleteFavorite: string;
  download: string;
  duration: string;
  evaluateContent: string;
  examScore: string;
  facilityName: string;
  interestingCourse: string;
  noteDelete: string;
  openDemo: string;
  participationNotificationSuccessfully: string;
  recommendThisActivity: string;
  recommendThisContent: string;
  request: string;
  requestDelivered: string;
  requestDeliveredToManager: string;
  requestFoEmployees: string;
  seeAccommodationDetails: string;
  seeDetail: string;
  successfullCompleteCourse: {
    1: string;
    2: string;
    3: string;
    4: string;
    5: string;
    6: string;
    7: string;
    8: string;
    9: string;
    10: string;
  };
  successfullCompleteCourseMore: string;
  successfullDelete: string;
  sureToDeleteRecord: string;
  thanks: string;
  transportationInfo: string;
  tryAgain: string;
  wantCompleted: string;
  whyCancel: string;
  writeDescription: string;
  // Content players and downloads
  downloadInBk: string;
  downloading: string;
  downloadingContent: string;
  downloadingFinishedContent: string;
  downloadingModalContentPart1: string;
  downloadingModalContentPart2: string;
  downloadingModalContentPart3: string;
  noDownloadedMessage: string;
  noDownloadedTitle: string;
  notFoundToOpenAndroid: string;
  notFoundToOpenIos: string;
  page: string;
  pages: string;
  pdfShowError: string;
  playbackSpeed: string;
  subtitles: string;
  timeoutWarning: string;
  videoSubtitle: string;
  // Exams
  answerBlankQuestion: string;
  avaragePoint: string;
  avarageQuestionPoint: string;
  confirmAndContinue: string;
  correct: string;
  correctAnswer: string;
  didNotMatched: string;
  distributionByCriteria: string;
  emptyAnswer: string;
  endExam: string;
  examDontAbandonWarning: string;
  examDuration: string;
  examInstruction: string;
  examTimeFinished: string;
  fillBlanks: string;
  finishExam: string;
  generalResult: string;
  hasNotStarted: string;
  highestPoint: string;
  leftAndGoBack: string;
  lowestPoint: string;
  percantageOfSuccess: string;
  returnToExam: string;
  returnToQuestions: string;
  seeAllQuestions: string;
  seeResults: string;
  sureToFinishExam: string;
  totalCriteriaPoint: string;
  userPoint: string;
  wantQuestionEmpty: string;
  wrong: string;
  wrongAnswer: string;
  yourAnswer: string;
  // Surveys: survey lists, survey detail and the survey
  activity: string;
  answeringSurveyFor: string;
  answeringSurveySessionFor: string;
  answeringSurveySessionForInstructor: string;
  answeringSurveySessionForLocation: string;
  areYouSureToFinishSurvey: string;
  compulsoryQuestion: string;
  coverLetter: string;
  endDate: string;
  exitWithoutComplete: string;
  finishSurvey: string;
  noNeedAnswer: string;
  noSurvey: string;
  notStartedSurveys: string;
  pleaseSelect: string;
  questionGroup: string;
  returnToSurvey: string;
  searchWithinSurveys: string;
  successEndModal: string;
  type1: string;
  unCompletedSurveys: string;
  // Surveys: activity participation form
  accomodationName: string;
  doYouNeedAccomodation: string;
  entryExitDateFail: string;
  invalidDates: string;
  mustQuestions: string;
  no: string;
  pleaseSelectCity: string;
  selectEntryExitDate: string;
  whichCityForTransportation: string;
  willYouParticipateActivity: string;
  yourExitDate: string;
  yourExitHour: string;
  yourStartDate: string;
  yourStartHour: string;
  // Social groups: group lists
  accept: string;
  allGroups: string;
  createNewGroup: string;
  daily: string;
  monthly: string;
  myGroups: string;
  noAnySocialGroups: string;
  noSocialGroups: string;
  person: string;
  persons: string;
  post: string;
  waitForApproval: string;
  weekly: string;
  // Social groups: group page, wall, members and resources
  activityRecommandationSuffix: string;
  addResource: string;
  and: string;
  answer: string;
  approve: string;
  couldntFindHeaderSocialGroupWall: string;
  createdOn: { part1: string; part2: string };
  decline: string;
  groupManagers: string;
  invalidUrl: string;
  inviteMember: string;
  lockedGroup: string;
  manager: string;
  member: string;
  members: string;
  noAnyMember: string;
  noPostsSocialGroupWall: string;
  noResource: string;
  noSuchMember: string;
  onlyMembersAllowedText: string;
  pinned: string;
  searchMember: string;
  searchResource: string;
  seeAll1: string;
  seeCommentReplies: string;
  shareOnWall: string;
  soManyPeopleLiked: string;
  thereAreXMembers: { part1: string; part2: string };
  waitingApprovals: string;
  wall: string;
  writeAnswer: string;
  // Social groups: group creation and settings
  addCoverPicture: string;
  addProfilePicture: string;
  allMembersCanShareFileOnWall: string;
  allMembersCanShareResource: string;
  bestImageUpload: string;
  coverPicCantBeEmpty: string;
  enterGroupDesc: string;
  enterGroupName: string;
  everyoneCanRegister: string;
  fileSharingOnTheWall: string;
  groupContentIsPrivate: string;
  groupContentIsPrivateText: string;
  groupContentIsPublic: string;
  groupContentIsPublicText: string;
  groupName: string;
  groupOverview: string;
  groupPicture: string;
  groupRegisterStatus: string;
  groupSettings: string;
  mailSendingStatus: string;
  mailShouldSend: string;
  memberCanOnlyInvite: string;
  memberOperationStatus: string;
  membersCanMakeOperation: string;
  onlyManagersCanMakeOperation: string;
  onlyManagersCanShareFileOnWall: string;
  onlyManagersCanShareResource: string;
  profilePicCantBeEmpty: string;
  registeringRequiresApproval: string;
  resourceSharing: string;
  update: string;
  updateCoverPicture: string;
  updateProfilePicture: string;
  // Social groups: group dialogs and the user card
  addLink: string;
  addThatVideo: string;
  addVideoInfo: { first: string; second: string; third: string; fourth: string };
  addVideoLink: string;
  adjust: string;
  complain: string;
  complainWhy: string;
  deleteGroup: string;
  deleteInfo: string;
  follow: string;
  follower: string;
  following: string;
  imageUploadError: string;
  leaveGroup: string;
  maxSelectedImageWarning: string;
  pinToWall: string;
  recommendThisGroup: string;
  unFollow: string;
  unpinFromWall: string;
  updateGroup: string;
  userNotFound: string;
  uSureToDeleteGroup: string;
  uSureToLeave: string;
  // Posts, comments and mentions
  cannotAddEmptyComment: string;
  headerOfLikes: string;
  maxUploadingImageLimitMessage: string;
  noCommentMessage: string;
  noCommentTitle: string;
  postDetail: string;
  showMore: string;
  sureDeleteResource: string;
  // Search, recommendations and assignment: search, filter, sort and course dates
  apply: string;
  autoCompleteNotFound: string;
  categories: string;
  courseModalBack: string;
  datesOfCourse: string;
  filterCategoriesCatalog: {
    Categories: string;
    Kinds: string;
    Locales: string;
    Competencies: string;
    Level: string;
    Companies: string;
    Registers: string;
    Time: string;
    CourseTypes: string;
  };
  popular: string;
  searchNotFound: string;
  searchPlaceHolder: string;
  searchResultTextPart1: string;
  searchResultTextPart2: string;
  showAllSearchResults: string;
  // Search, recommendations and assignment: recommend picker and recommendations
  activityRecommended: string;
  activityRecommendedText: string;
  bringOnlyLevelOneEmployees: string;
  contentRecommended: string;
  contentRecommendedText: string;
  couldntFindWhatYouSearched: string;
  dontMadeRecommedYet: string;
  dontRecommendedYet: string;
  groupInvitedText: string;
  ignore: string;
  invited: string;
  myRecommends: string;
  notFindRecommend: string;
  recommendCardTexts: {
    recommendsTome: string;
    myRecommends: {
      singleUser: string;
      singleGroup: string;
      multipleUser: string;
      multipleGroup: string;
      multipleUserAndGroup: string;
    };
  };
  recommendedCancelSure: string;
  recommendedIgnoreSure: string;
  recommendsToMe: string;
  recommendToChosenOnes: string;
  requestedForEmployees: string;
  requestedForEmployeesText: string;
  requestForChosenOnes: string;
  searchRecommends: string;
  searchUser: string;
  searchUserOrSocialGroup: string;
  showingTotalXResults: { part1: string; part2: string };
  socialgroupRecommended: string;
  socialgroupRecommendedText: string;
  toCancel: string;
  // Search, recommendations and assignment: assigning training to a manager's team members
  assignToSelected: string;
  capacityOfTheCourseError: string;
  courseAssignAlreadyRegisteredError: string;
  courseAssignConflictError: string;
  courseAssignUnableToViewError: string;
  courseAssignUserRemovedError: string;
  noUserMatchingYourCriteria: string;
  onlyBringMyTeammates: string;
  remainingCapacity: string;
  theOperationWasSuccessful: string;
  wantToAssignCourse: string;
  // Personal area: Other menu, settings and about
  activityAssignment: string;
  announcements: string;
  appearance: string;
  appLanguage: string;
  awards: string;
  beginningInfoSurvey: string;
  behaviouralSurvey: string;
  cellularDataInfo: string;
  changePassword: string;
  downloadUsingCellularData: string;
  eventReminding: string;
  foundationCode: string;
  foundationCodeInfo: string;
  inClassSessionChange: string;
  inClassTrainingSessionReminding: string;
  informEventManuel: string;
  leaderboards: string;
  logout: string;
  mentionsInActivityComments: string;
  mentionsInContentComments: string;
  mentionsInSocialGroups: string;
  notificaitonsGroup: { general: string; class: string; group: string; content: string };
  notificationSettings: string;
  preferences: string;
  profile: string;
  remindingBehaviouralSurvey: string;
  remindingRavokeAccess: string;
  remindingEvaluationSurveys: string;
  remindingInfoSurvey: string;
  security: string;
  sendManuelNotification: string;
  settings: string;
  socialGroupGraffitiComment: string;
  socialGroupNewGraffiti: string;
  socialGroupReminding: string;
  sureToLogout: string;
  validPassword: string;
  whatArePasswordCriterias: string;
  // Personal area: notifications and announcements
  active: string;
  all1: string;
  announcement: string;
  confirmed: string;
  iReadAndConfirmed: string;
  new: string;
  noNewAnnouncement: string;
  noNewNotification: string;
  read: string;
  // Personal area: profile and statistics
  allTimes: string;
  checkCourses: string;
  completedCoursesNum: string;
  completedUnitCardInfo: string;
  completedUnitNum: string;
  didntComplateText: string;
  noCompletedCoursesYet: string;
  noCompletedUnitYet: string;
  notYetAnyTimeCourse: string;
  notYetRegisteredCourse: string;
  thisYear: string;
  totalHours: string;
  totalHoursDistribution: string;
  totalHoursRatio: string;
  // Personal area: awards, badges and leaderboards
  addToLinkedin: string;
  badges: string;
  level: string;
  myBadges: string;
  nextLevelText: { part1: string; part2: string };
  noAwardAtAll: string;
  noBadgeText: string;
  noLeaderboard: string;
  noMyBadgeText: string;
  noPossibleBadgeText: string;
  possibleBadges: string;
  seeTheBadges: string;
  thousand: string;
}

/** Texts that no screen shows, with other languages' names: nine of the catalogs hold them. */
export interface UnshownTexts extends Record<
  | 'turkish'
  | 'english'
  | 'azerbaijanese'
  | 'ukrainian'
  | 'russian'
  | 'serbian'
  | 'french'
  | 'german'
  | 'arabic'
  | 'makedonian'
  | 'georgian'
  | 'hungarian'
  | 'albanian'
  | 'bosnian',
  string
> {
  browseAllEducations: string;
  pleaseDefineNewPassword: string;
  invalidEmail: { part1: string; part2: string; part3: string };
  invalidPhone: { part1: string; part2: string; part3: string };
  invalidUsername: { part1: string; part2: string; part3: string };
  explore: string;
  shared: string;
  noActivityInList: string;
  completed: string;
  sorry: string;
  downloaded: string;
  part: string;
  cancelRequestSendedMessage: string;
  lastSession: string;
  noAllMessage: string;
  evaluated: string;
  compatibility: string;
  mobile: string;
  desktop: string;
  attended: string;
  openTeaser: string;
  seeMore: string;
  answerIt: string;
  noFileAndDescription: string;
  noFileAdded: string;
  noDescriptionAdded: string;
  stopDownloading: string;
  firstCompeted: string;
  commentCannotBeEmpty: string;
  completedPeople: string;
  suggestionsCatch: string;
  suggestionsWander: string;
  suggestionsLastMonth: string;
  suggestionsCollection: string;
  allIsOpen: string;
  showAllResults: string;
  allResultsListed: { part1: string; part2: string };
  noReadNotification: string;
  noLocation: string;
  skipWithoutConfirm: string;
  certificateOfParticipation: string;
  shareYourCertificate: string;
  seeRegisteredUsers: string;
  congratzAwardText: string;
  rules: string;
  typeHereToSearch: string;
  ended: string;
  surveyType: string;
  statics: string;
  exitWithoutAnswer: string;
  pickStartDate: string;
  pickExitDate: string;
  pickAccomodationPlace: string;
  pleaseSelectFacility: string;
  finish: string;
  groupSharingSettings: string;
  publicSharingAllowed: string;
  onlyManagersCanShare: string;
  privacy: string;
  specialToMembers: string;
  noPosts: string;
  noSubtitle: string;
  general: string;
  completeTask: string;
  noteDeleteMessage: string;
  transcript: string;
}

/** The texts of one language, with the language's name in itself under its own word. */
export type CatalogOf<W extends LanguageWord> = Texts & Record<W, string>;
export type LanguageCatalog = Texts & Partial<Record<LanguageWord, string>>;

/**
 * Texts that came after the catalogs, whose keys are the same in every edition. A new one stands
 * here; English and Turkish have it, and English stands in where another language lacks it.
 */
export interface NewerTexts {
  fullScreen: string;
  sessionHasEnded: string;
  examNotAccepted: string;
  downloadFailed: string;
  /** Names what is one course; without it `course` does, which Russian only has for a count. */
  oneCourse: string;
  /** After a number above one; without it `member` stands there too. */
  severalMembers: string;
  passwordHasExpired: string;
}

/** All that a screen can say. */
export type AppTexts = LanguageCatalog & NewerTexts;

/** Subtitle languages, by the codes of the hosted video service. */
export type SubtitleLanguageCode =
  | 'tr'
  | 'ru'
  | 'fr'
  | 'en'
  | 'de'
  | 'ro'
  | 'sq'
  | 'ka'
  | 'fa'
  | 'bg'
  | 'hy'
  | 'sr'
  | 'pl'
  | 'mk'
  | 'id'
  | 'bs'
  | 'chi'
  | 'kr'
  | 'ar'
  | 'it'
  | 'kmr'
  | 'pt'
  | 'az'
  | 'hu';
export interface LanguageNames {
  equivalentOfLanguages: Record<SubtitleLanguageCode, string>;
}
