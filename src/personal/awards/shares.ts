import type { Badge, BadgeCause } from '@/net/gamification';

/** Whole percents, rounded down; the quotient comes first. */
export const percentOf = (part: number, whole: number): number =>
  whole > 0 ? Math.min(100, Math.max(0, Math.floor((part / whole) * 100))) : 0;

/** In the order of the badges. */
export const badgesOf = (badges: readonly Badge[] = [], ids: readonly string[] = []) =>
  badges.flatMap((badge) => ids.filter((id) => id === badge.id).map(() => badge));

export function sumsOf(causes: readonly BadgeCause[]) {
  const sum = (field: 'userScore' | 'totalScore') =>
    causes.reduce((total, cause) => total + cause[field], 0);
  return { reached: sum('userScore'), needed: sum('totalScore') };
}
