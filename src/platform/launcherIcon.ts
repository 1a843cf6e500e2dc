import {
  getAppIconName,
  setAlternateAppIcon,
  supportsAlternateIcons,
} from 'expo-alternate-app-icons';
import { buildConfig } from './config';

/** The icon chosen in this run; null is the app's own. */
let chosen: string | null | undefined;

/**
 * Editions with a service of their own have one icon only. On Android the running app goes on under
 * the icon it was started by: a second change would leave the first one in the launcher too.
 */
export const hasOtherIcons = (): boolean =>
  supportsAlternateIcons &&
  !buildConfig.custom &&
  (chosen === undefined || chosen === getAppIconName());

export async function changeIcon(name: string): Promise<void> {
  const icon = name === 'ic_launcher' ? null : name[0]!.toUpperCase() + name.slice(1);
  await setAlternateAppIcon(icon);
  chosen = icon;
}
