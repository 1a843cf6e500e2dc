import { useSyncExternalStore } from 'react';
import { createListeners } from '../listeners';
import { darkTheme, lightTheme, type ThemePalette } from './colors';

export const themeTypes = { light: 0, dark: 1 } as const;

/** The palette in use; components that stay on screen read it through useThemeColors. */
export let themeColors: ThemePalette = lightTheme;

const { subscribe, tell } = createListeners();

/** Changes what is drawn only; who lets the user choose also stores the choice (changeMode). */
export function setTheme(id?: number | string | null): void {
  themeColors = String(id) === String(themeTypes.dark) ? darkTheme : lightTheme;
  tell();
}

export const useThemeColors = (): ThemePalette =>
  useSyncExternalStore(subscribe, () => themeColors);
export const useIsDark = (): boolean => useThemeColors() === darkTheme;
