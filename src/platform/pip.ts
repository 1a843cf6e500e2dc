// No native picture-in-picture module is built in yet, so nothing hears these: the values are only
// kept. Browsers need none, the floating window is their picture-in-picture.
const pip = { active: false, width: 0, height: 0 };

/** Tells the system whether a video plays on that may shrink into its own window. */
export function setDetachActive(active: boolean): void {
  pip.active = active;
}

export function setPipSize(width: number, height: number): void {
  Object.assign(pip, { width, height });
}

export const readPip = (): Readonly<typeof pip> => pip;
