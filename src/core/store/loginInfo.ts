import type { LoginRecord } from '@/net/records';
import { sliceReducer } from './slice';

export interface LoginInfoState {
  data: LoginRecord | null;
  /** Until the first sign-in on this device has run its first steps. */
  isFirstLogin: boolean;
  iconName?: string;
}

const initial: LoginInfoState = { data: null, isFirstLogin: true };

export const setLoginInfo = (data: LoginRecord | null) => ({ type: 'SETLOGIN', data }) as const;
export const setFirstLogin = (isFirstLogin: boolean) =>
  ({ type: 'SETFIRSTLOGIN', isFirstLogin }) as const;
export const changeIconName = (iconName: string) => ({ type: 'CHANGEICONNAME', iconName }) as const;

type Actions = ReturnType<typeof setLoginInfo | typeof setFirstLogin | typeof changeIconName>;

export const loginInfo = sliceReducer<LoginInfoState, Actions>(initial, {
  SETLOGIN: (state, { data }) => ({ ...state, data }),
  SETFIRSTLOGIN: (state, { isFirstLogin }) => ({ ...state, isFirstLogin }),
  CHANGEICONNAME: (state, { iconName }) => ({ ...state, iconName }),
});
