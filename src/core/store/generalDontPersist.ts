import { sliceReducer } from './slice';

export interface GeneralDontPersistState {
  /** The switches of the signed-in user were asked for in this run, with or without success. */
  afterLoginCustomizationApiWorked: boolean;
}

/** The spelling is the one that all callers use. */
export const setAfterLoginCustomizatinApiWorked = () =>
  ({ type: 'AFTER_LOGIN_CUSTOMIZATION_API_WORKED' }) as const;

export const generalDontPersist = sliceReducer<
  GeneralDontPersistState,
  ReturnType<typeof setAfterLoginCustomizatinApiWorked>
>(
  { afterLoginCustomizationApiWorked: false },
  {
    AFTER_LOGIN_CUSTOMIZATION_API_WORKED: (state) => ({
      ...state,
      afterLoginCustomizationApiWorked: true,
    }),
  },
);
