import { millisecondsToHHMMSS } from '@/core/text';

/** Both times of a control bar have the same form. */
export function videoDuration(time: number, duration: number): string {
  const text = millisecondsToHHMMSS(time * 1000);
  return duration < 3600 ? text.slice(3) : text;
}
