import { acceptLanguage, language } from '../language';

/** Keyboards for Arabic and Persian may write their own digits. */
export const westernDigits = (text: string): string =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) & 0xf));

/** The score as it is shown; what isn't a number comes back as it is. */
export function convertAchievedPoint<T>(score: T, decimals = 1): T | number {
  if (typeof score !== 'number' || !Number.isFinite(score) || Number.isInteger(score)) return score;
  const rounded = Number(score.toFixed(1));
  return Number.isInteger(rounded) ? rounded : Number(score.toFixed(decimals));
}

export const pointsText = (score: number): string =>
  `${convertAchievedPoint(score)} ${language.pointForCongrats ?? language.point}`;

export function formatToTwoDecimalsOrInt(value: number): string | number {
  const text = value.toFixed(2);
  const whole = Math.trunc(value);
  return Number(text) === whole ? whole : text;
}

/** True in that share of the calls. */
export const probabilityPercentage = (percent: string | number): boolean =>
  Math.random() < Number(percent) / 100;

const percentSignFirst = ['tr', 'az', 'uk', 'sr', 'hy'];
export const getPercentagePositionIsEnd = (): boolean =>
  !percentSignFirst.includes(acceptLanguage().slice(0, 2));
