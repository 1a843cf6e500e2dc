import { createListeners } from '@/core/listeners';

/**
 * What waited has reached the server late: whoever shows it knows an older state. Told with the
 * `unitID`s whose progress it was; without them it was an exam.
 */
export const lateDelivery = createListeners<[unitIDs?: readonly number[]]>();
