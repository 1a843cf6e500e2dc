import { getEncryptedPhotoURL } from '@/core/text';
import type { AuthorRecord, WallComment, WallPost } from '@/net/records';
import { getSocialgroupWallPosts } from '@/net/socialgroups';
import { isOwn } from '@/posts';

export const withAnswers = (comments: readonly WallComment[] = []): WallComment[] =>
  comments.flatMap((comment) => [comment, ...withAnswers(comment.comments)]);

/** Puts the addresses of the photos into the records; each person's is made once. */
async function updateEncryptedPhotoUrls(posts: readonly WallPost[]): Promise<void> {
  const authors = posts
    .flatMap(({ Owner, Comments }) => [Owner, ...withAnswers(Comments).map(({ user }) => user)])
    .filter((author) => author !== undefined);
  const addresses = new Map<AuthorRecord['id'], string | undefined>();
  for (const author of authors) {
    const { id } = author;
    if (!addresses.has(id)) addresses.set(id, await getEncryptedPhotoURL(author));
    author.PhotoURL = addresses.get(id) ?? author.PhotoURL;
  }
}

/** Ids of what the user has written on the wall. */
export const ownIdsOf = (posts: readonly WallPost[]): number[] =>
  posts.flatMap(({ ObjectID, Owner, Comments }) => [
    ...(isOwn(Owner?.id) ? [ObjectID] : []),
    ...withAnswers(Comments).flatMap(({ id, user }) => (isOwn(user?.id) ? [id] : [])),
  ]);

/** A page of a group's wall. */
export async function loadPosts(groupId: number, skip: number, take: number) {
  const { data } = await getSocialgroupWallPosts(groupId, skip, take);
  await updateEncryptedPhotoUrls(data.entries);
  return { items: data.entries, received: data.received };
}
