/** A page of the app's own host would have the app's rights. */
export const isForeign = (address: string): boolean =>
  /^https?:/i.test(address) && new URL(address).origin !== location.origin;
