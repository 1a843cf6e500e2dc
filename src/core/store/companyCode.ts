import { sliceReducer } from './slice';

export interface CompanyCodeState {
  /** Every code entered on this device, oldest first. */
  companyCodes: string[];
}

export const addToEnteredCompanyCodes = (companyCode: string) =>
  ({ type: 'ADDTOENTEREDCOMPANYCODES', companyCode }) as const;

export const companyCode = sliceReducer<
  CompanyCodeState,
  ReturnType<typeof addToEnteredCompanyCodes>
>(
  { companyCodes: [] },
  {
    ADDTOENTEREDCOMPANYCODES: (state, action) => ({
      ...state,
      companyCodes: [...new Set([...state.companyCodes, action.companyCode])],
    }),
  },
);
