import { sliceReducer } from './slice';

export interface TooltipState {
  /** Open or not, by key; one at most is open. */
  tooltips: Record<string, boolean>;
}

export const setOpen = (data: { key: string; isOpen: boolean }) =>
  ({ type: 'SETOPEN', data }) as const;
export const createTooltipObject = (data: { key: string }) => ({ type: 'CREATE', data }) as const;
export const closeActiveTooltip = () => ({ type: 'CLOSE' }) as const;

type Actions = ReturnType<typeof setOpen | typeof createTooltipObject | typeof closeActiveTooltip>;

export const tooltip = sliceReducer<TooltipState, Actions>(
  { tooltips: {} },
  {
    SETOPEN: (state, { data }) => ({ ...state, tooltips: { [data.key]: data.isOpen } }),
    CREATE: (state, { data }) => ({
      ...state,
      tooltips: { ...state.tooltips, [data.key]: false },
    }),
    // Every touch asks for this; nothing may redraw while none is open.
    CLOSE: (state) =>
      Object.values(state.tooltips).some(Boolean)
        ? {
            ...state,
            tooltips: Object.fromEntries(Object.keys(state.tooltips).map((key) => [key, false])),
          }
        : state,
  },
);
