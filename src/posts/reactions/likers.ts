/*
 * Prepares the header and the pages of users for the list of likers.
 */
import { getEncryptedPhotoURL } from '@/core/text';
import { getWhoLikedTheComment } from '@/net/socialgroups';

/** The text comes with the count 1, and in English with a word for it. */
export function headerOfLikers(text: string, count: number): string {
  // A count of 0 keeps the singular word, and a text without (1 comes back unchanged.
  return count > 1 && text.includes('person')
    ? text.replace('(1 person)', `(${count} people)`)
    : text.replace('(1', `(${count}`);
}

export async function loadLikers(objectID: number, liked: boolean, skip: number, take: number) {
  const { entries: items, received } = await getWhoLikedTheComment(objectID, liked, skip, take);
  const photos = new Map<number, string | undefined>();
  for (const user of items) {
    // A user who appears twice in a page is looked up once, even if nothing was found; then the
    // user's own PhotoURL stays.
    if (!photos.has(user.id)) photos.set(user.id, await getEncryptedPhotoURL(user));
    user.PhotoURL = photos.get(user.id) ?? user.PhotoURL;
  }
  return { items, received };
}
