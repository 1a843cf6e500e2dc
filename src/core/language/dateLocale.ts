/*
 * The locales of the date library come with the screens behind the sign-in. Until then the name is
 * only remembered.
 */
let wanted = 'tr';
let apply: ((name: string) => void) | undefined;

export function provideDateLocales(setLocale: (name: string) => void): void {
  apply = setLocale;
  setLocale(wanted);
}

export function setDateLocale(name: string): void {
  wanted = name;
  apply?.(name);
}
