import { randomInt } from 'node:crypto';
import type { Person } from './company/people';
import { now } from './now';
import type { World } from './world';

/** A code that went to somebody's mailbox or phone. Tests read it in the log. */
export interface SentCode {
  userID: number;
  /** `twoFactor` codes follow a right password, `oneTime` codes stand in its place. */
  kind: 'twoFactor' | 'oneTime';
  code: string;
  sentAt: string;
  wrongTries: number;
  used: boolean;
  /** The device that a one-time code was asked for from. */
  mobileUUID?: string;
}

export const codeMinutes = 3;
const triesAllowed = 3;

const isGood = (world: World, { sentAt, used, wrongTries }: SentCode) =>
  !used &&
  wrongTries < triesAllowed &&
  now(world).getTime() - Date.parse(sentAt) <= codeMinutes * 60_000;

type Choice = Partial<Pick<SentCode, 'userID' | 'mobileUUID'>> & Pick<SentCode, 'kind'>;

/** The newest code that fits, if it is still good. */
export function goodCode(world: World, { kind, userID, mobileUUID }: Choice): SentCode | undefined {
  const newest = world.logs.codes.findLast(
    (sent) =>
      sent.kind === kind &&
      (userID === undefined || sent.userID === userID) &&
      (mobileUUID === undefined || sent.mobileUUID === mobileUUID),
  );
  return newest && isGood(world, newest) ? newest : undefined;
}

export function sendCode(
  world: World,
  { userID }: Person,
  kind: SentCode['kind'],
  mobileUUID?: string,
) {
  world.logs.codes.push({
    userID,
    kind,
    code: String(randomInt(100_000, 1_000_000)),
    sentAt: now(world).toISOString(),
    wrongTries: 0,
    used: false,
    mobileUUID,
  });
}

/** Whose code was typed, if it is right; a code is good for one sign-in. */
export function spendCode(world: World, choice: Choice, typed: string): number | undefined {
  const sent = goodCode(world, choice);
  if (!sent) return undefined;
  if (sent.code === typed) sent.used = true;
  else sent.wrongTries++;
  return sent.used ? sent.userID : undefined;
}
