import type { Criterion } from './kinds';

export type Mark = 'met' | 'lost' | 'open';

/** `isLost` says that what isn't met by now can't be met any more. */
export const markOf = ({ Status }: Criterion, isLost: boolean): Mark =>
  Status ? 'met' : isLost ? 'lost' : 'open';
