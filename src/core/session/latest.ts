import { sessionOwner } from '../store/owner';

/**
 * For loads that fill the store. Each calls it when it begins; what it gets tells whether its answer
 * still counts: none has begun since, and the same user is signed in.
 */
export function latestOnly(): () => () => boolean {
  let last = 0;
  return () => {
    const mine = ++last;
    const owner = sessionOwner();
    return () => mine === last && owner === sessionOwner();
  };
}
