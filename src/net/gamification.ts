import { dataOf } from './calls';
import {
  flag,
  list,
  needed,
  number,
  optionalList,
  or,
  readAs,
  record,
  text,
  within,
  type RecordOf,
} from './schema';
import { getAwards } from './users';

const badgeID = needed(text);

/** What a badge is given for, and how far the user has come. */
const cause = record({
  title: or(text, ''),
  userScore: or(number, 0),
  totalScore: or(number, 0),
  isCompleted: flag,
});
export type BadgeCause = RecordOf<typeof cause>;

const badge = record({
  id: badgeID,
  title: or(text, ''),
  /** Below the customer's pictures. */
  imageFileName: text,
  description: text,
  linkedinUrl: text,
  causes: list(cause),
});
export type Badge = RecordOf<typeof badge>;

const user = record({
  name: or(text, ''),
  surname: or(text, ''),
  points: or(number, 0),
  level: within(record({ text })),
  /** None at the top. */
  nextLevel: within(record({ score: or(number, 0) })),
  /** Ids of badges. */
  badges: optionalList(badgeID),
  potentialBadges: list(badgeID),
});
export type GamificationUser = RecordOf<typeof user>;

/** The badges are all that there are. */
const gamification = record({ user: needed(within(user)), badges: optionalList(badge) });
export type Gamification = RecordOf<typeof gamification>;

/** The user's points, level and badges. */
export const getGamification = (userID: number) => dataOf(readAs(gamification, getAwards(userID)));
