import { backendVersionIsOld } from '@/core/rules/switches';
import { getEncryptedPhotoURL } from '@/core/text';
import { objectRoute } from './activities';
import { dataOf, filled } from './calls';
import { routeAddQueryParamater } from './query';
import { commentsReply } from './records/comment';
import { restApi } from './rest';
import { or, readAs, record, text, type RecordOf } from './schema';

// Comments, wall posts and activities are liked the same way.
export { likeObject as likeComment, undoLikeObject as undoLikeComment } from './activities';

/** The comments on an object; on what somebody handed in for a task with its `userUnitID`. */
export async function getComment(objectID: number, userUnitID: number | null = null) {
  const reply = await readAs(
    commentsReply,
    filled(restApi.get(routeAddQueryParamater('/comments', { objectID, userUnitID }))),
  );
  for (const author of reply.data.users) author.PhotoURL = await getEncryptedPhotoURL(author);
  return reply;
}

/** Takes comments, wall posts and social groups. */
export const complainComment = (objectId: number, reason: string) =>
  // Made JSON here: the client would send a text that looks like JSON as it stands.
  dataOf(restApi.put<unknown>(objectRoute(objectId, 'complain'), JSON.stringify(reason)));

export const deleteComment = (id: number) =>
  restApi.delete<unknown>(
    backendVersionIsOld()
      ? `comments/${encodeURIComponent(id)}/`
      : routeAddQueryParamater('comments', { id }),
  );

const embedCode = record({ embedCode: or(text, ''), mobileVideoPreviewCode: text });
export type EmbedCode = RecordOf<typeof embedCode>;

/** Rejects with the reply when the link leads to no video that can be embedded. */
export async function getEmbedCode(link: string): Promise<EmbedCode> {
  const call = restApi.get(routeAddQueryParamater('/system/GetEmbedCode', { link }));
  const reply = await readAs(embedCode, call);
  if (!reply.data.embedCode) throw reply;
  return reply.data;
}

export interface CommentDraft {
  /** HTML. */
  commentBody: string;
  /** The id of the comment that it answers. */
  repliesTo?: number | null;
  objectID: number | null;
  VideoEmbed?: string | null;
  /** Ids of uploaded files. */
  Images?: number[] | null;
  File?: number | null;
  MentionedObjects?: string[] | null;
  /** Only for what somebody handed in for a task. */
  userUnitID?: number | null;
}

const withoutMobileApp = { headers: { 'Api-Version': '2.0', 'Mobile-App': false } };

/** A 409 carries a text for the user. */
export const sendComment = ({ comment }: { comment: CommentDraft }) =>
  dataOf(restApi.post<unknown>('/comments/AddComment', comment, withoutMobileApp));

export function updateComment({ id, comment }: { id: number; comment: CommentDraft }) {
  const filled = Object.entries(comment).filter(([, value]) => value !== null);
  const body = backendVersionIsOld() ? comment : Object.fromEntries(filled);
  const route = `/comments/UpdateComment/${encodeURIComponent(id)}`;
  return dataOf(restApi.put<unknown>(route, body, withoutMobileApp));
}
