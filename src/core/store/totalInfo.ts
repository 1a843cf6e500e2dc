import { sliceReducer } from './slice';

export interface TotalInfoState {
  companyCode: string | null;
  /** Both enciphered by who stores them; absent after a logout. */
  userCode?: string | null;
  password?: string | null;
  /** The SOAP service that they were typed for. */
  credentialsFor?: string;
}

const initial: TotalInfoState = { companyCode: null, userCode: null, password: null };

export const setCompanyCode = (code: string | null) => ({ type: 'SETCOMPANYCODE', code }) as const;
export const setCridentials = (
  userCode: string | null,
  password: string | null,
  credentialsFor?: string,
) => ({ type: 'SETCRIDENTIALS', userCode, password, credentialsFor }) as const;

type Actions = ReturnType<typeof setCompanyCode | typeof setCridentials>;

export const totalInfo = sliceReducer<TotalInfoState, Actions>(initial, {
  SETCOMPANYCODE: (state, { code }) => ({ ...state, companyCode: code }),
  SETCRIDENTIALS: (state, { userCode, password, credentialsFor }) => ({
    ...state,
    userCode,
    password,
    credentialsFor,
  }),
});
