import type { ScreenTimeLogEntry } from '@/net/records';
import type { setLoginInfo } from './loginInfo';
import { sliceReducer } from './slice';

/** The longest time that one entry may report. */
export const max_total_seconds = 600;

export interface RunningEntry {
  /** Milliseconds. */
  startTime: number;
  /** A key of `LogScreenTimeScreenTitles`. */
  routeName: string;
}

/** The count runs, is paused or does neither; never both. */
export interface ScreenTimeLogState {
  userEncId: string | null;
  /** Closed entries, oldest first. */
  data: ScreenTimeLogEntry[];
  notCompletedData: RunningEntry | null;
  pausedScreen: string | null;
  /** The SOAP service of the company whose people the entries tell of. */
  service?: string;
}

const initial: ScreenTimeLogState = {
  userEncId: null,
  data: [],
  notCompletedData: null,
  pausedScreen: null,
};

export const setUserId = (data: string | null) => ({ type: 'SETUSERID', data }) as const;
/** Starts an entry in place of the running one; both null only ends that. */
export const setNotCompletedData = (data: RunningEntry | { startTime: null; routeName: null }) =>
  ({ type: 'SETNOTCOMPLETEDDATA', data, now: Date.now() }) as const;
export const pauseTimer = () => ({ type: 'PAUSE', now: Date.now() }) as const;
export const continueTimer = () => ({ type: 'CONTINUE', now: Date.now() }) as const;
export const clearTimerData = () => ({ type: 'CLEARDATA' }) as const;
export const addLogItemInTimer = (
  data: Omit<ScreenTimeLogEntry, 'UserEncID'> & Partial<ScreenTimeLogEntry>,
) => ({ type: 'ADDLOGITEM', data }) as const;

type Actions = ReturnType<
  | typeof setUserId
  | typeof setNotCompletedData
  | typeof pauseTimer
  | typeof continueTimer
  | typeof clearTimerData
  | typeof addLogItemInTimer
  | typeof setLoginInfo
>;

const joined = (numbers: number[], separator: string) =>
  numbers.map((number) => String(number).padStart(2, '0')).join(separator);

/** As the server reads it. The first page comes sooner without the date library. */
export function formatLeaveTime(time: number): string {
  const date = new Date(time);
  const day = joined([date.getFullYear(), date.getMonth() + 1, date.getDate()], '-');
  return `${day} ${joined([date.getHours(), date.getMinutes(), date.getSeconds()], ':')}`;
}

/** The closed entries with the running one, if any, closed now. */
export function closedEntries(state: ScreenTimeLogState, now: number): ScreenTimeLogEntry[] {
  const running = state.notCompletedData;
  if (!running) return state.data;
  const seconds = Math.floor((now - running.startTime) / 1000);
  const entry: ScreenTimeLogEntry = {
    UserEncID: state.userEncId,
    RouteName: running.routeName,
    // The device's clock may have been set back meanwhile.
    TotalSeconds: Math.min(Math.max(seconds, 0), max_total_seconds),
    LeaveTime: formatLeaveTime(now),
  };
  return [...state.data, entry];
}

export const screenTimeLog = sliceReducer<ScreenTimeLogState, Actions>(initial, {
  SETUSERID: (state, { data }) => ({ ...state, userEncId: data }),
  SETNOTCOMPLETEDDATA: (state, { data, now }) => ({
    ...state,
    data: closedEntries(state, now),
    notCompletedData: data.startTime === null ? null : data,
    pausedScreen: null,
  }),
  PAUSE: (state, { now }) =>
    state.notCompletedData
      ? {
          ...state,
          data: closedEntries(state, now),
          notCompletedData: null,
          pausedScreen: state.notCompletedData.routeName,
        }
      : state,
  CONTINUE: (state, { now }) =>
    state.pausedScreen === null
      ? state
      : {
          ...state,
          notCompletedData: { startTime: now, routeName: state.pausedScreen },
          pausedScreen: null,
        },
  SETLOGIN: (state, { data: user }) => {
    const service = user?.soapAddress;
    if (!service || service === state.service) return state;
    // What people of one company did is not for the servers of another.
    return { ...state, service, data: state.service ? [] : state.data };
  },
  CLEARDATA: (state) => ({ ...state, data: [] }),
  ADDLOGITEM: (state, { data }) => ({
    ...state,
    data: [...state.data, { ...data, UserEncID: data.UserEncID ?? state.userEncId }],
  }),
});
