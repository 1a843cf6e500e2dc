import type { ServerRecord } from './records';
import { recordsOf, textOf } from './recordsOf';
import { getAwards } from './users';

type BadgeID = number | string;

/** What a badge is given for, and how far the user has come. */
export interface BadgeCause {
  title: string;
  userScore: number;
  totalScore: number;
  isCompleted: boolean;
}

export interface Badge {
  id: BadgeID;
  title: string;
  /** Below the customer's pictures. */
  imageFileName?: string;
  description?: string;
  linkedinUrl?: string;
  causes: BadgeCause[];
}

export interface GamificationUser {
  name: string;
  surname: string;
  points: number;
  /** The name of the level. */
  level?: string;
  /** The points at which the next level begins; none at the top. */
  nextLevelScore?: number;
  badges?: BadgeID[];
  potentialBadges: BadgeID[];
}

export interface Gamification {
  user: GamificationUser;
  /** Every badge there is. */
  badges?: Badge[];
}

const numberOf = (value: unknown): number => Number(value) || 0;
const isID = (value: unknown): value is BadgeID => ['number', 'string'].includes(typeof value);
const idsOf = (list: unknown) => (Array.isArray(list) ? list.filter(isID) : undefined);
const recordOf = (value: unknown) => recordsOf([value as ServerRecord | undefined])[0];

const badgeOf = (record: ServerRecord): Badge => ({
  id: record.id,
  title: textOf(record.title) ?? '',
  imageFileName: textOf(record.imageFileName),
  description: textOf(record.description),
  linkedinUrl: textOf(record.linkedinUrl),
  causes: recordsOf(record.causes as ServerRecord[]).map((cause) => ({
    title: textOf(cause.title) ?? '',
    userScore: numberOf(cause.userScore),
    totalScore: numberOf(cause.totalScore),
    isCompleted: Boolean(cause.isCompleted),
  })),
});

/** The user's points, level and badges. */
export async function getGamification(userID: number): Promise<Gamification> {
  const { data } = await getAwards(userID);
  const user = recordOf(data?.user);
  if (!user) throw new Error('The reply has no user.');
  const nextLevel = recordOf(user.nextLevel);
  return {
    user: {
      name: textOf(user.name) ?? '',
      surname: textOf(user.surname) ?? '',
      points: numberOf(user.points),
      level: textOf(recordOf(user.level)?.text),
      nextLevelScore: nextLevel && numberOf(nextLevel.score),
      badges: idsOf(user.badges),
      potentialBadges: idsOf(user.potentialBadges) ?? [],
    },
    badges: Array.isArray(data.badges)
      ? recordsOf(data.badges, ({ id }) => isID(id)).map(badgeOf)
      : undefined,
  };
}
