import { customizationReads } from '@/core/session/switches';

export const rateIsChangeable = (): boolean => customizationReads(295, 1);
/** On unless it is turned off. */
export const playsSequentially = (): boolean => !customizationReads(319, 0);
