import type {
  AnnouncementRecord,
  NotificationRecord,
  ServerLanguage,
  TextTemplate,
} from '@/net/records';
import { isRTL } from '@/platform/direction';
import { buildConfig } from '../edition';
import { sliceReducer } from './slice';

export interface SettingsState {
  /** An id of `themeTypes`. */
  theme: number;
  /** An id of `languageTypes`. */
  language: number;
  backendSupportedLanguages: ServerLanguage[];
  /** Downloads are allowed over cellular data. */
  cellularData: boolean;
  notifications: NotificationRecord[];
  announcements: AnnouncementRecord[];
  textTemplates: TextTemplate[];
  /** A date comes back from the stored state as its ISO text. */
  notificationReminderDate: Date | string | null;
  languageIsRTL: boolean;
  /** The app has restarted itself to turn its layout. */
  restarted: boolean;
}

const initial: SettingsState = {
  theme: 0,
  language: Number(buildConfig.language),
  backendSupportedLanguages: [],
  cellularData: true,
  notifications: [],
  announcements: [],
  textTemplates: [],
  notificationReminderDate: null,
  languageIsRTL: isRTL,
  restarted: false,
};

export const changeMode = (data: number) => ({ type: 'CHANGETHEME', data }) as const;
export const changeLanguage = (data: number) => ({ type: 'CHANGELANGUAGE', data }) as const;
export const setBackendSupportedLanguages = (data: ServerLanguage[]) =>
  ({ type: 'SETBACKENDSUPPORTEDLANGUAGES', data }) as const;
export const changeCellularData = () => ({ type: 'CHANGECELLULARDATA' }) as const;
export const setNotifications = (data: NotificationRecord[]) =>
  ({ type: 'SETNOTIFICATIONS', data }) as const;
export const setAnnouncements = (data: AnnouncementRecord[]) =>
  ({ type: 'SETANNOUNCEMENTS', data }) as const;
export const setTextTemplates = (data?: TextTemplate[] | null) =>
  ({ type: 'SETTEXTTEMPLATES', data }) as const;
export const setNotificationReminderDate = (data: Date | string | null) =>
  ({ type: 'SETNOTIFICATIONREMINDERDATE', data }) as const;
export const changeDirection = (data: boolean) =>
  ({ type: 'CHANGELANGUAGEDIRECTION', data }) as const;
export const setRestartedState = (data: boolean) => ({ type: 'SETRESTARTSTATE', data }) as const;

type Actions = ReturnType<
  | typeof changeMode
  | typeof changeLanguage
  | typeof setBackendSupportedLanguages
  | typeof changeCellularData
  | typeof setNotifications
  | typeof setAnnouncements
  | typeof setTextTemplates
  | typeof setNotificationReminderDate
  | typeof changeDirection
  | typeof setRestartedState
>;

export const settings = sliceReducer<SettingsState, Actions>(initial, {
  CHANGETHEME: (state, { data }) => ({ ...state, theme: data }),
  CHANGELANGUAGE: (state, { data }) => ({ ...state, language: data }),
  SETBACKENDSUPPORTEDLANGUAGES: (state, { data }) => ({
    ...state,
    backendSupportedLanguages: data,
  }),
  CHANGECELLULARDATA: (state) => ({ ...state, cellularData: !state.cellularData }),
  SETNOTIFICATIONS: (state, { data }) => ({ ...state, notifications: data }),
  SETANNOUNCEMENTS: (state, { data }) => ({ ...state, announcements: data }),
  SETTEXTTEMPLATES: (state, { data }) => ({ ...state, textTemplates: data ?? [] }),
  SETNOTIFICATIONREMINDERDATE: (state, { data }) => ({ ...state, notificationReminderDate: data }),
  CHANGELANGUAGEDIRECTION: (state, { data }) => ({ ...state, languageIsRTL: data }),
  SETRESTARTSTATE: (state, { data }) => ({ ...state, restarted: data }),
});
