/** Every route of the app, by the stack that owns it. Parameters are declared by the features. */
export const authRoutes = ['Login', 'BrowseWebView'] as const;

export const tabRoutes = ['MainScreen', 'Education', 'Search', 'Shared', 'Other'] as const;

export const appRoutes = [
  'Home',
  'CreatePassword',
  'ListDetail',
  'CollectionDetail',
  'ActivityList',
  'ActivityListSort',
  'ActivityListFilter',
  'ObjectListAllItems',
  'LearningPathDetail',
  'ActivityDetail',
  'UnitDetail',
  'Instructor',
  'TaskDetail',
  'TaskExplanation',
  'InstructorMessage',
  'RegisteredUsers',
  'QrScreen',
  'ActivityMyNotes',
  'NoteAddAndEdit',
  'ActivityCourseSummary',
  'Pdf',
  'VideoPlayerScreen',
  'InteractiveWebView',
  'CustomFullscreenVideo',
  'FullscreenWebView',
  'ExamDetail',
  'Exam',
  'ExamResultDetail',
  'ExamResult',
  'Survey',
  'SurveyActivityParticipation',
  'SurveyList',
  'SurveyDetail',
  'SocialgroupContent',
  'SocialgroupList',
  'CreateSocialgroup',
  'Members',
  'CommentsMain',
  'CommentsComment',
  'PostDetail',
  'ListOfUsersLikedComment',
  'PostOrCommentWrite',
  'SearchFilter',
  'SearchSort',
  'Recommend',
  'Recommendations',
  'AssignTrainingToTheTeam',
  'Other',
  'OtherAbout',
  'Settings',
  'SettingsAppearance',
  'SettingsFoundation',
  'SettingsLanguage',
  'SettingsNotification',
  'SettingsCellular',
  'SettingsPassword',
  'Announcements',
  'Announcement',
  'CompulsoryAnnouncement',
  'Leaderboards',
  'Awards',
  'Badges',
  'Notifications',
  'Profile',
] as const;

export type AuthRoute = (typeof authRoutes)[number];
export type TabRoute = (typeof tabRoutes)[number];
export type AppRoute = (typeof appRoutes)[number];
export type RouteName = AuthRoute | TabRoute | AppRoute;

/**
 * The parameters of each route. The feature that owns a screen adds its line:
 * `declare module '@/core/navigation/routes' { interface RouteParams { Pdf: { url: string } } }`
 * and reads them with `useParams('Pdf')`.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

export type ParamsOf<R extends RouteName> = R extends keyof RouteParams
  ? RouteParams[R]
  : Record<string, unknown>;
