export type Slice = Record<string, unknown>;

/** Each brings a slice from one version to the next, beginning with the first; new ones go last. */
export const migrations: ((name: string, slice: Slice) => Slice)[] = [];
