import { groupRegistrationStatusTypes } from '@/core/enumerations';
import { language } from '@/core/language';
import type { GroupEntry, GroupList } from '@/net/records';
import { isNamed, recordsOf } from '@/net/recordsOf';

/** How somebody stands to a group. */
export const userStatus = { none: -1, member: 1, invited: 3, waiting: 4 } as const;

export const entriesOf = (reply: GroupList | null): GroupEntry[] =>
  recordsOf(reply?.GroupList, ({ Id, Title }) => isNamed(Id, Title));

export function memberCountText({ MemberCount }: GroupEntry): string {
  const count = MemberCount ?? 0;
  return `${count} ${count > 1 ? language.persons : language.person}`;
}

/** In the span that gives a small number; nothing where hardly anybody posts. */
export function postingRate({ Stats }: GroupEntry): string {
  const { MonthlyPostAvg = 0, WeeklyPostAvg = 0, DailyPostAvg = 0 } = Stats ?? {};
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
