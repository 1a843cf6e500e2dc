import type { SessionPerson } from '@/net/records';

export const fullName = ({ name, surname }: Partial<SessionPerson>): string =>
  [name, surname].filter(Boolean).join(' ');
