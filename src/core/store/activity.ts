import type { ActivityRecord, FeaturedList, UnitProgressId, UnitRecord } from '@/net/records';
import { reportKey, type PdfReport, type Report, type VideoReport } from './progressReports';
import { sliceReducer, without } from './slice';

type Id = number | string;

/** The reading settings of a document, for reading without a network. */
export interface PdfSettings {
  courseId: Id;
  list: { name: string; value: string }[];
  /** Where the document itself lies. */
  pdfSource: string;
}
export interface DownloadedItem {
  id: UnitProgressId | string;
  state: 'DOWNLOADING' | 'FINISHED';
  percentage: number;
  /** None while it is still being loaded. */
  fileUri?: string | null;
  fileName: string;
  /** The unit's display kind: video or PDF. */
  fileContentType: number;
  fileType?: string;
  /** Megabytes with one decimal; the first two only while it is being loaded. */
  received?: string;
  total?: string;
  size?: string;
  unit: UnitRecord;
  title?: string;
  subtitle?: string;
  image?: string;
  type?: number;
  typeName?: string;
}

type Meta = Record<string, unknown>;
export interface ActivityPage {
  activities: ActivityRecord[];
  meta: Meta;
}
export interface DownloadedList {
  activities: Record<string, DownloadedItem>;
  meta: Meta;
}

export interface ActivityState {
  /** The activities and units whose completion has been congratulated, by id. */
  congrats: Record<string, boolean>;
  cachedPutParams: {
    unitsList: Record<string, VideoReport>;
    pdfList: Record<string, PdfReport>;
    /** What was watched since the last report, in case that the player never makes the next. */
    playing: Record<string, VideoReport>;
    pdfListSettingDetail: Record<string, PdfSettings>;
  };
  downloadedList: DownloadedList;
  ongoingList: ActivityPage;
  notStartedList: ActivityPage;
  finishedList: ActivityPage;
  expiredList: ActivityPage;
  favoritedActivities: ActivityRecord[];
  recommendedActivities: FeaturedList[];
  recommendedList: ActivityPage[];
  /** Lists must load again when they next show. */
  isWillRefreshed: boolean;
  /** The unit detail must load again when it next shows. */
  isContentRefreshed: boolean;
}

const emptyPage: ActivityPage = { activities: [], meta: {} };
const initial: ActivityState = {
  congrats: {},
  cachedPutParams: { unitsList: {}, pdfList: {}, playing: {}, pdfListSettingDetail: {} },
  downloadedList: { activities: {}, meta: {} },
  ongoingList: emptyPage,
  notStartedList: emptyPage,
  finishedList: emptyPage,
  expiredList: emptyPage,
  favoritedActivities: [],
  recommendedActivities: [],
  recommendedList: [],
  isWillRefreshed: false,
  isContentRefreshed: false,
};

const pendingOf = <R extends Report>(reports: Record<string, R>) =>
  Object.fromEntries(Object.entries(reports).filter(([, report]) => report.is_UpdatedData));

/** Progress that the server doesn't have yet waits until its user signs in again. */
export const activityAfterLogout = ({ cachedPutParams }: ActivityState): ActivityState => ({
  ...initial,
  cachedPutParams: {
    ...initial.cachedPutParams,
    unitsList: pendingOf(cachedPutParams.unitsList),
    pdfList: pendingOf(cachedPutParams.pdfList),
    playing: cachedPutParams.playing,
  },
});

export const addToCongrats = (data: Id) => ({ type: 'ADDTOCONGRATS', data }) as const;
export const removeFromCongrats = (data: Id) => ({ type: 'REMOVEFROMCONGRATS', data }) as const;
export const isWillRefreshed = (data: boolean) => ({ type: 'ISWILLREFRESHED', data }) as const;
export const isContentRefreshed = (data: boolean) =>
  ({ type: 'ISCONTENTREFRESHED', data }) as const;
export const savePutParamsToCach = (data: Report) =>
  ({ type: 'SAVEPUTPARAMSTOCACH', data }) as const;
export const delPutParamsFromCach = (data: { isPdf?: boolean; id: Id }) =>
  ({ type: 'DELETEPUTPARAMSTOCACH', data }) as const;
export const setPlaying = (data: Record<string, VideoReport>) =>
  ({ type: 'SETPLAYING', data }) as const;
/** Forgets the record only; `delDownloadedItem` of ./downloads deletes the file too. */
export const forgetDownloadedItem = (data: UnitProgressId | string) =>
  ({ type: 'DELETEDOWNLOADEDITEM', data }) as const;
export const setDownloadedState = (data: DownloadedItem) =>
  ({ type: 'SETDOWNLOADEDSTATE', data }) as const;
export const setDownloadedList = (data: DownloadedList) =>
  ({ type: 'SETDOWNLOADEDLIST', data }) as const;
export const setOngoingList = (data: ActivityPage) => ({ type: 'SETONGOINGGLIST', data }) as const;
export const setNotStartedList = (data: ActivityPage) =>
  ({ type: 'SETNOTSTARTEDLIST', data }) as const;
export const setFinishedList = (data: ActivityPage) => ({ type: 'SETFINISHEDLIST', data }) as const;
export const setExpiredList = (data: ActivityPage) => ({ type: 'SETEXPIREDLIST', data }) as const;
export const setRecommendedActivities = (data?: { activityLists?: FeaturedList[] } | null) =>
  ({ type: 'SETRECOMMENDEDACTIVITIES', data }) as const;
export const setRecommendedList = (data: ActivityPage[]) =>
  ({ type: 'SETRECOMMENDEDLIST', data }) as const;
export const setListOfFavorite = (data: ActivityRecord[]) =>
  ({ type: 'SETLISTOFFAVORITE', data }) as const;
export const setPdfSettingsDetail = (data: PdfSettings) =>
  ({ type: 'SETPDFSETTINGSDETAIL', data }) as const;

type Actions = ReturnType<
  | typeof addToCongrats
  | typeof removeFromCongrats
  | typeof isWillRefreshed
  | typeof isContentRefreshed
  | typeof savePutParamsToCach
  | typeof delPutParamsFromCach
  | typeof setPlaying
  | typeof forgetDownloadedItem
  | typeof setDownloadedState
  | typeof setDownloadedList
  | typeof setOngoingList
  | typeof setNotStartedList
  | typeof setFinishedList
  | typeof setExpiredList
  | typeof setRecommendedActivities
  | typeof setRecommendedList
  | typeof setListOfFavorite
  | typeof setPdfSettingsDetail
>;

const setCongrats = (state: ActivityState, id: Id, value: boolean): ActivityState => ({
  ...state,
  congrats: { ...state.congrats, [id]: value },
});
const setCached = (
  state: ActivityState,
  change: Partial<ActivityState['cachedPutParams']>,
): ActivityState => ({ ...state, cachedPutParams: { ...state.cachedPutParams, ...change } });
const setDownloads = (
  state: ActivityState,
  activities: DownloadedList['activities'],
): ActivityState => ({ ...state, downloadedList: { ...state.downloadedList, activities } });

const listOf = (isPdf?: boolean) => (isPdf === true ? 'pdfList' : 'unitsList');

export const activity = sliceReducer<ActivityState, Actions>(initial, {
  ADDTOCONGRATS: (state, { data: id }) => setCongrats(state, id, true),
  REMOVEFROMCONGRATS: (state, { data: id }) => setCongrats(state, id, false),
  ISWILLREFRESHED: (state, { data }) => ({ ...state, isWillRefreshed: Boolean(data) }),
  ISCONTENTREFRESHED: (state, { data }) => ({ ...state, isContentRefreshed: Boolean(data) }),
  SAVEPUTPARAMSTOCACH: (state, { data: report }) => {
    const list = listOf(report.isPdf);
    return setCached(state, {
      [list]: { ...state.cachedPutParams[list], [reportKey(report)]: report },
    });
  },
  DELETEPUTPARAMSTOCACH: (state, { data: { isPdf, id } }) => {
    const list = listOf(isPdf);
    const old: Record<string, Report> = state.cachedPutParams[list];
    const reports = without(old, id);
    return reports === old ? state : setCached(state, { [list]: reports });
  },
  SETPLAYING: (state, { data }) => setCached(state, { playing: data }),
  DELETEDOWNLOADEDITEM: (state, { data: id }) => {
    const old = state.downloadedList.activities;
    const downloads = without(old, id);
    return downloads === old ? state : setDownloads(state, downloads);
  },
  SETDOWNLOADEDSTATE: (state, { data: item }) =>
    setDownloads(state, { ...state.downloadedList.activities, [item.id]: item }),
  SETDOWNLOADEDLIST: (state, { data }) => ({ ...state, downloadedList: data }),
  SETONGOINGGLIST: (state, { data }) => ({ ...state, ongoingList: data }),
  SETNOTSTARTEDLIST: (state, { data }) => ({ ...state, notStartedList: data }),
  SETFINISHEDLIST: (state, { data }) => ({ ...state, finishedList: data }),
  SETEXPIREDLIST: (state, { data }) => ({ ...state, expiredList: data }),
  SETRECOMMENDEDACTIVITIES: (state, { data }) => ({
    ...state,
    recommendedActivities: data?.activityLists ?? [],
  }),
  SETRECOMMENDEDLIST: (state, { data }) => ({ ...state, recommendedList: data }),
  SETLISTOFFAVORITE: (state, { data }) => ({ ...state, favoritedActivities: data }),
  SETPDFSETTINGSDETAIL: (state, { data }) =>
    setCached(state, {
      pdfListSettingDetail: {
        ...state.cachedPutParams.pdfListSettingDetail,
        [data.courseId]: data,
      },
    }),
});
