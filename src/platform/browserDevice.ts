/**
 * What a browser can't do and a phone can: the browser forms of the doors keep here what the app
 * asked for, and tests read and set it as `globalThis.device`.
 */
export const browserDevice = {
  pushAllowed: true,
  /** The push whose tap opened the app. */
  openingPush: null as Record<string, unknown> | null,
  iconBadge: 0,
  openedSettings: 0,
  hasScreenLock: true,
  hasForeignKeyboard: false,
  launcherIcon: 'ic_launcher',
  opened: [] as string[],
  ...(globalThis as { device?: object }).device,
};

Object.assign(globalThis, { device: browserDevice });
