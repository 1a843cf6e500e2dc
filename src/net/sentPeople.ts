import { getEncryptedPhotoURL } from '@/core/text';
import type { SentPerson } from './records/people';
import { recordsOf, textOf } from './recordsOf';

export type { SentPerson };

export interface NamedPerson {
  id: number;
  title: string;
  photo?: string | null;
}

/** Those who can be chosen, with their photos. */
export async function namedPeople<T extends SentPerson>(
  list: readonly T[] | null | undefined,
): Promise<(T & NamedPerson)[]> {
  const people: (T & NamedPerson)[] = [];
  for (const person of recordsOf(list)) {
    const id = person.id ?? person.ID ?? person.Id;
    if (typeof id !== 'number') continue;
    const names = [person.name ?? person.Name, person.surname ?? person.Surname];
    const title = names.map(textOf).filter(Boolean).join(' ');
    people.push({ ...person, id, title, photo: await getEncryptedPhotoURL({ id }) });
  }
  return people;
}
