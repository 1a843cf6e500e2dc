export type Slice = Record<string, unknown>;

/** The home was once stored with entries that broke it; it comes anew from the server. */
const forgetHome = (name: string, slice: Slice): Slice =>
  name === 'objectLists' ? { ...slice, lists: [], updateTime: 0 } : slice;

/** Each brings a slice from one version to the next, beginning with the first. */
export const migrations: ((name: string, slice: Slice) => Slice)[] = [forgetHome];
