import { groupRegistrationStatusTypes } from '@/core/enumerations';
import { language } from '@/core/language';
import { convertAchievedPoint } from '@/core/text';
import type { GroupEntry } from '@/net/records';

/** How somebody stands to a group. */
export const userStatus = { none: -1, member: 1, invited: 3, waiting: 4 } as const;

export const memberCountText = ({ MemberCount: count }: Pick<GroupEntry, 'MemberCount'>): string =>
  `${count} ${count > 1 ? language.persons : language.person}`;

/** In the span that gives a small number; nothing where hardly anybody posts. */
export function postingRate({ Stats }: Pick<GroupEntry, 'Stats'>): string {
  const [monthly = 0, weekly = 0, daily = 0] = [
    Stats.MonthlyPostAvg,
    Stats.WeeklyPostAvg,
    Stats.DailyPostAvg,
  ].map((posts) => convertAchievedPoint(posts));
  const few = 20;
  const told = (span: string | undefined, posts: number) => `• ${span} ${posts} ${language.post}`;
  if (monthly && monthly < few) return told(language.monthly, monthly);
  if (weekly && weekly < few) return told(language.weekly, weekly);
  return daily ? told(language.daily, daily) : '';
}

/** What the user can do to come in: join, answer an invitation, or wait. */
export function wayIn({
  RegistrationStatus,
  UserStatus,
}: Pick<GroupEntry, 'RegistrationStatus' | 'UserStatus'>) {
  if (UserStatus === userStatus.invited) return 'answer';
  if (RegistrationStatus === groupRegistrationStatusTypes.memberCanOnlyInvite) return undefined;
  if (UserStatus === userStatus.waiting) return 'wait';
  return UserStatus === userStatus.none ? 'join' : undefined;
}
