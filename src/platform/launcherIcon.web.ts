import { browserDevice } from './browserDevice';

export const hasOtherIcons = (): boolean => true;

/** A browser has no launcher: it only remembers the name. */
export async function changeIcon(name: string): Promise<void> {
  browserDevice.launcherIcon = name;
}
