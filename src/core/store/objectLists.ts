import { sliceReducer } from './slice';

export interface MainScreenListSection {
  /** An id of `MainScreenListType`. */
  type: number;
  id: number;
  data: unknown[];
  title: string;
}

/** The home screen as it was last shown. */
export interface ObjectListsState {
  lists: MainScreenListSection[];
  /** When the lists were last loaded whole, in milliseconds. */
  updateTime: number;
  /** Contents whose cards must load again. */
  IdOfTheContentThatNeedsToBeUpdated: number[] | null;
  cameFromLoginScreen: boolean;
}

const initial: ObjectListsState = {
  lists: [],
  updateTime: 0,
  IdOfTheContentThatNeedsToBeUpdated: null,
  cameFromLoginScreen: false,
};

export const setLists = (lists: MainScreenListSection[], dontUpdateTheTime = false) =>
  ({ type: 'SET_LISTS', data: { data: lists, dontUpdateTheTime }, now: Date.now() }) as const;
/** Marks one more content; null clears all marks. */
export const setIdOfTheContentThatNeedsToBeUpdated = (data: number | null) =>
  ({ type: 'SET_ID', data }) as const;
export const setCameFromLoginScreen = (data: boolean) =>
  ({ type: 'SET_CAME_FROM_LOGIN', data }) as const;

type Actions = ReturnType<
  typeof setLists | typeof setIdOfTheContentThatNeedsToBeUpdated | typeof setCameFromLoginScreen
>;

export const objectLists = sliceReducer<ObjectListsState, Actions>(initial, {
  SET_LISTS: (state, { data, now }) => ({
    ...state,
    lists: data.data,
    updateTime: data.dontUpdateTheTime ? state.updateTime : now,
  }),
  SET_ID: (state, { data: id }) => {
    const marked = state.IdOfTheContentThatNeedsToBeUpdated;
    if (id !== null && marked?.includes(id)) return state;
    return {
      ...state,
      IdOfTheContentThatNeedsToBeUpdated: id === null ? null : [...(marked ?? []), id],
    };
  },
  SET_CAME_FROM_LOGIN: (state, { data }) => ({ ...state, cameFromLoginScreen: data }),
});
