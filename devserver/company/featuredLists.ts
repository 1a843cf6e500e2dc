/*
 * Gives a company its featured lists, which name activities by id and take their titles from the
 * company's language.
 */
import { sayFor } from './courses/say';
import type { Company } from './companies';

/** Activities that a company puts forward together. */
export interface FeaturedList {
  id: number;
  objectID: number;
  title: string;
  activities: number[];
}

export function featuredListsOf(company: Company): FeaturedList[] {
  const say = sayFor(company);
  // The ids are plain numbers that nothing here checks against the activities. A list may be
  // empty.
  const lists: [title: string, activities: number[]][] = [
    [
      say('Ayın Eğitimleri', 'Courses of the Month'),
      [1007, 1010, 1016, 1002, 1012, 1014, 1009, 1005, 1003, 1011, 1017, 1004, 1015],
    ],
    // Somebody is still choosing.
    [say('Çok Yakında', 'Coming Soon'), []],
    [say('Genel Müdürün Seçtikleri', 'Picked by the Managing Director'), [1009, 1014, 1001]],
  ];
  // Ids follow the position: the third list gets 803 and 9000803.
  return lists.map(([title, activities], place) => ({
    ...{ id: 801 + place, objectID: 9_000_801 + place, title, activities },
  }));
}
