import { getEncryptedPhotoURL } from '@/core/text';
import type { SentPerson } from './records/people';

export interface NamedPerson {
  id: number;
  title: string;
  photo?: string;
}

export const idOf = ({ id, ID, Id }: SentPerson): number | undefined => id ?? ID ?? Id;

/** Those who can be chosen, with their photos. */
export async function namedPeople<T extends SentPerson>(
  list: readonly T[],
): Promise<(T & NamedPerson)[]> {
  const people: (T & NamedPerson)[] = [];
  for (const person of list) {
    const id = idOf(person);
    if (id === undefined) continue;
    const names = [person.name ?? person.Name, person.surname ?? person.Surname];
    const title = names.filter(Boolean).join(' ');
    people.push({ ...person, id, title, photo: await getEncryptedPhotoURL({ id }) });
  }
  return people;
}
