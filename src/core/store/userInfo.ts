import type { CurrentUserRecord } from '@/net/records';
import { sliceReducer } from './slice';

export interface UserInfoState {
  /** Empty until it is loaded; `timestamp` tells when that was, in milliseconds. */
  user: Partial<CurrentUserRecord & { timestamp: number }>;
}

export const setUserInfo = (data: { user: CurrentUserRecord; badges: unknown[] }) =>
  ({ type: 'SETUSERINFO', data, now: Date.now() }) as const;

export const userInfo = sliceReducer<UserInfoState, ReturnType<typeof setUserInfo>>(
  { user: {} },
  { SETUSERINFO: (state, { data, now }) => ({ ...state, user: { ...data.user, timestamp: now } }) },
);
