import { sliceReducer } from './slice';

/** When the running countdown began, in milliseconds. The slice's name is a shared one. */
export interface CoutdownState {
  time: number | null;
}

export const setCurrentTime = (time: number | null) => ({ type: 'SETCURRENTTIME', time }) as const;

export const coutdown = sliceReducer<CoutdownState, ReturnType<typeof setCurrentTime>>(
  { time: null },
  { SETCURRENTTIME: (_state, { time }) => ({ time }) },
);
