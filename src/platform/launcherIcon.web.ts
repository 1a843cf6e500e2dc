import { browserDevice } from './browserDevice';

export const hasOtherIcons = (): boolean => true;

/** A browser has no launcher: it only remembers the name. */
export function changeIcon(name: string): void {
  browserDevice.launcherIcon = name.split('#').at(-1) ?? name;
}
