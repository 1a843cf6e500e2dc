import type { SystemVariable } from '@/net/records';
import { sliceReducer } from './slice';

/** Where the customer's downloaded logos lie. */
export interface SplashAndAboutLogos {
  lightModeLogoSource?: string;
  darkModeLogoSource?: string;
}

export interface SystemParametersState {
  data: SystemVariable[];
  splashAndAboutLogos: SplashAndAboutLogos;
  webLogoExists: boolean;
}

const initial: SystemParametersState = { data: [], splashAndAboutLogos: {}, webLogoExists: false };

export const setSystemParameters = (data: SystemVariable[]) =>
  ({ type: 'SETSYSTEMPARAMETERS', data }) as const;
export const setSplashAndAboutLogos = (data: Required<SplashAndAboutLogos>) =>
  ({ type: 'SETSPLASHANDABOUTLOGOS', data }) as const;

type Actions = ReturnType<typeof setSystemParameters | typeof setSplashAndAboutLogos>;

export const systemParameters = sliceReducer<SystemParametersState, Actions>(initial, {
  SETSYSTEMPARAMETERS: (state, { data }) => ({ ...state, data }),
  SETSPLASHANDABOUTLOGOS: (state, { data }) => ({
    ...state,
    splashAndAboutLogos: data,
    webLogoExists: true,
  }),
});
