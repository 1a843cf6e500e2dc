import dayjs, { type ConfigType as DateInput } from 'dayjs';
import type { ImageSourcePropType } from 'react-native';
import { language, replaceWith } from '../language';

/** In hours. */
export const timeAsHour = {
  hour: 1,
  day: 24,
  twoDay: 48,
  fiveDay: 120,
  tenDay: 240,
  month: 720,
  year: 8640,
} as const;

const lock: ImageSourcePropType = require('@assets/images/lockIcon.png');
const calendar: ImageSourcePropType = require('@assets/images/calendarIcon.png');
const bell: ImageSourcePropType = require('@assets/images/bellIcon.png');
const alarmClock: ImageSourcePropType = require('@assets/images/alarmClockIcon.png');

/** Empty when there is nothing to say. */
export interface CountdownText {
  text?: string;
  icon?: ImageSourcePropType;
}

const { hour, day, twoDay, tenDay, month, year } = timeAsHour;

const fill = (text: string, hours: number, unit: number) =>
  replaceWith(text, Math.floor(hours / unit));

function textToStart(hours: number, minutes: number): string {
  if (hours >= year) return fill(language.startToYear, hours, year);
  if (hours >= month) return fill(language.startToMonth, hours, month);
  if (hours >= day) return fill(language.startToDay, hours, day);
  if (hours >= hour) return fill(language.startToHour, hours, hour);
  return minutes < 60 ? fill(language.startToMinute, minutes, 1) : language.lastHourToStart;
}

function countdownToEnd(hours: number): CountdownText {
  if (hours >= year) return {};
  if (hours >= month) return { text: fill(language.endToMonth, hours, month), icon: calendar };
  if (hours >= twoDay)
    return {
      text: fill(language.endToDay, hours, day),
      icon: hours >= tenDay ? calendar : bell,
    };
  const text = hours >= hour ? fill(language.endToHour, hours, hour) : language.lastHourToEnd;
  return { text, icon: alarmClock };
}

/** Takes whole hours, -1 for no date, and the whole minutes. */
export function generateTextFromDifference(
  hours: number,
  isStart: boolean,
  minutes: number,
): CountdownText {
  if (hours < 0) return {};
  return isStart ? { text: textToStart(hours, minutes), icon: lock } : countdownToEnd(hours);
}

/** How far away a date is, on whichever side of now it lies. */
export function differenceBetweenNow(date: DateInput, now: DateInput = dayjs(), isStart = false) {
  const distance = (unit: 'hour' | 'minute') => Math.abs(dayjs(date).diff(now, unit));
  const isSet = date && dayjs(date).isValid();
  const hours = isSet ? distance('hour') : -1;
  const minutes = isSet ? distance('minute') : 0;
  return { ...generateTextFromDifference(hours, isStart, minutes), differenceAsHour: hours };
}

export interface TimeLeft {
  /** -1 without a date. */
  hours: number;
  mins?: number;
  secs?: number;
}

/** The time until a date, negative once it has passed. */
export function differenceBetweenNowDetailed(date: DateInput): TimeLeft {
  if (!date || !dayjs(date).isValid()) return { hours: -1 };
  const seconds = dayjs(date).diff(dayjs(), 'second');
  const whole = (value: number) => Math.trunc(value) || 0;
  return {
    hours: whole(seconds / 3600),
    mins: whole((seconds / 60) % 60),
    secs: whole(seconds % 60),
  };
}
