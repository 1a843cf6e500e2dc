import type { MenuLogItem } from '@/net/records';
import { sliceReducer } from './slice';

export interface MenuItemsState {
  /** Those of the tab bar. */
  bottomMenuItems: MenuLogItem[];
  otherMenuItems: MenuLogItem[];
}

const initial: MenuItemsState = { bottomMenuItems: [], otherMenuItems: [] };

export const setBottomMenuItems = (data: MenuLogItem[]) =>
  ({ type: 'SETBOTTOMMENUITEMS', data }) as const;
export const setOtherMenuItems = (data: MenuLogItem[]) =>
  ({ type: 'SETOTHERMENUITEMS', data }) as const;

type Actions = ReturnType<typeof setBottomMenuItems | typeof setOtherMenuItems>;

export const bottomAndOtherMenuItems = sliceReducer<MenuItemsState, Actions>(initial, {
  SETBOTTOMMENUITEMS: (state, { data }) => ({ ...state, bottomMenuItems: data }),
  SETOTHERMENUITEMS: (state, { data }) => ({ ...state, otherMenuItems: data }),
});
