import { language } from '../language';
import { figures } from './direction';

/** Whole hours, minutes and seconds. */
export function momentFromSeconds(seconds: number): [number, number, number] {
  const whole = Math.trunc(seconds);
  return [Math.trunc(whole / 3600), Math.trunc((whole % 3600) / 60), whole % 60];
}

/** "12 : 05"; from an hour on "01 : 15 : 00". */
export function clockText(seconds: number): string {
  const [hours, ...rest] = momentFromSeconds(seconds);
  const parts = hours > 0 ? [hours, ...rest] : rest;
  return figures(parts.map((part) => String(part).padStart(2, '0')).join(' : '));
}

/** The hours count within a day, as the servers expect. */
export function millisecondsToHHMMSS(duration: number): string {
  const [hours, minutes, seconds] = momentFromSeconds(duration / 1000);
  return [hours % 24, minutes, seconds].map((part) => String(part).padStart(2, '0')).join(':');
}

const part = (count: number, word: string) => (count === 0 ? '' : `${count} ${word}`);

const daysAndHours = (hours: number) =>
  `${part(Math.floor(hours / 24), language.day)} ${part(Math.floor(hours % 24), language.hourShort)}`;
const hoursAndMinutes = (minutes: number) =>
  `${part(Math.floor(minutes / 60), language.hourShort)} ${part(minutes % 60, language.minuteShort)}`;

export function getTextFromMinute(minutes: number): string {
  // Rounded before it is divided, so that no hour ends with 60 minutes.
  const whole = Math.round(minutes);
  return whole < 24 * 60 ? hoursAndMinutes(whole) : daysAndHours(whole / 60);
}

export function getTextFromSecond(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  if (minutes > 24 * 60) return daysAndHours(seconds / 3600);
  if (minutes >= 60) return hoursAndMinutes(minutes);
  return `${part(minutes, language.minuteShort)} ${part(seconds - minutes * 60, language.secondShort)}`;
}

export function centicesToText(minutes: number): string {
  const hours = Math.trunc(minutes / 60);
  const rest = Math.trunc(minutes - hours * 60);
  return (
    (hours > 0 ? `${hours} ${language.hourShort} ` : '') +
    (rest > 0 ? `${rest} ${language.minuteShort}` : '')
  );
}

export interface ExpectedDuration {
  expectedDurationDay?: number | null;
  /** Minutes. */
  expectedDuration?: number | null;
}

export function getExpectedDurationText(item: ExpectedDuration): string {
  const days = item.expectedDurationDay ?? 0;
  const minutes = item.expectedDuration ?? 0;
  const parts = [];
  if (days > 0) parts.push(`${days} ${language.day}`);
  if (minutes > 0) parts.push(centicesToText(minutes));
  return parts.join(' ');
}

/** Earlier by the offset of the device's time zone, on whichever side of UTC it lies. */
export const removeTimezoneOffset = (date: Date): Date =>
  new Date(date.getTime() - Math.abs(date.getTimezoneOffset()) * 60_000);
