import { language } from '../language';
import { themeTypes } from '../theme';

export function getThemeName(id: number): string | undefined {
  if (id === themeTypes.light) return language.lightMode;
  return id === themeTypes.dark ? language.darkMode : undefined;
}
