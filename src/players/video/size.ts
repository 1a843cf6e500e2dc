import { actuatedNormalize, isDevicePad } from '@/core/ui';

/** Points on a phone; a tablet scales them. */
export const sized = (points: number): number => (isDevicePad ? actuatedNormalize(points) : points);
