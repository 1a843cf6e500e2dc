import { groupRegistrationStatusTypes } from '@/core/enumerations';
import { language } from '@/core/language';
import type { GroupEntry } from '@/net/records';

/** How somebody stands to a group. */
export const userStatus = { none: -1, member: 1, invited: 3, waiting: 4 } as const;

export const memberCountText = ({ MemberCount: count }: Pick<GroupEntry, 'MemberCount'>): string =>
  `${count} ${count > 1 ? language.persons : language.person}`;

/** In the span that gives a small number; nothing where hardly anybody posts. */
export function postingRate({ Stats }: Pick<GroupEntry, 'Stats'>): string {
  const { MonthlyPostAvg, WeeklyPostAvg, DailyPostAvg } = Stats;
  const few = 20;
  const told = (span: string | undefined, posts: number) => `• ${span} ${posts} ${language.post}`;
  if (MonthlyPostAvg && MonthlyPostAvg < few) return told(language.monthly, MonthlyPostAvg);
  if (WeeklyPostAvg && WeeklyPostAvg < few) return told(language.weekly, WeeklyPostAvg);
  return DailyPostAvg ? told(language.daily, DailyPostAvg) : '';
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
