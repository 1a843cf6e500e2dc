import { createListeners } from '@/core/listeners';

/** What waited has reached the server late: whoever shows it knows an older state. */
export const lateDelivery = createListeners();
