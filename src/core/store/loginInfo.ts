import type { LoginRecord } from '@/net/records';
import { sliceReducer } from './slice';

/**
 * Names a user everywhere. Two companies may give the same id, and a server can call its company
 * anything: only the address can't be made up. All that is stored for somebody is marked with it: in
 * another form it would no longer be theirs.
 */
export const ownerOf = ({ companyUniqueName, userID, soapAddress }: LoginRecord): string =>
  [companyUniqueName, userID, soapAddress].join('/');

export interface LoginInfoState {
  data: LoginRecord | null;
  /** Until the first sign-in on this device has run its first steps. */
  isFirstLogin: boolean;
}

const initial: LoginInfoState = { data: null, isFirstLogin: true };

export const setLoginInfo = (data: LoginRecord | null) => ({ type: 'SETLOGIN', data }) as const;
export const setFirstLogin = (isFirstLogin: boolean) =>
  ({ type: 'SETFIRSTLOGIN', isFirstLogin }) as const;

type Actions = ReturnType<typeof setLoginInfo | typeof setFirstLogin>;

export const loginInfo = sliceReducer<LoginInfoState, Actions>(initial, {
  SETLOGIN: (state, { data }) => ({ ...state, data }),
  SETFIRSTLOGIN: (state, { isFirstLogin }) => ({ ...state, isFirstLogin }),
});
