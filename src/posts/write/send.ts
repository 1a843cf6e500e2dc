/*
 * Turns a draft into the request body its destination expects and sends it. `send` picks the wall
 * post or the comment form; both encode the text with `handleBodyMentions`, reduce pictures to
 * numeric ids and list the mentioned ids, then add or update depending on `isNew`. `send` does not
 * consult `isEmpty`, so a caller such as `useShare` has to ask first.
 */
import type { AttachmentRecord } from '@/net/records';
import { sendComment, updateComment, type CommentDraft } from '@/net/comments';
import { addPost, updatePost } from '@/net/socialgroups';
import type { MentionedText } from './mentionItem';
import type { DraftPicture, WriterParams } from './params';
import { handleBodyMentions } from './storedText';

/** What somebody has put together. */
export interface Written extends MentionedText {
  images: readonly DraftPicture[];
  /** Embed code. */
  video?: string | null;
  file?: AttachmentRecord | null;
}

/**
 * The text is compared untrimmed, so a single space counts as content, while an empty embed code
 * counts as no video.
 */
export const isEmpty = ({ text, images, video, file }: Written): boolean =>
  text === '' && images.length === 0 && !video && !file;

/**
 * A picture may have its id under either key: `{ id: '5' }` and `{ ID: 6 }` give [5, 6], and one
 * without an id adds nothing.
 */
const idsOf = (images: readonly DraftPicture[]): number[] =>
  images.flatMap(({ id, ID }) => [id, ID].flatMap((known) => (known ? [Number(known)] : [])));

function sendPost({ groupId, isNew, data }: WriterParams, written: Written) {
  const { text, items, images, video, file } = written;
  const post = {
    Description: handleBodyMentions(text, items),
    WallPostImageIDs: idsOf(images),
    WallPostRelObjectID: file?.id ?? -1,
    WallPostEmbedCode: video || '',
    MentionedObjects: items.map(({ id }) => id),
  };
  const group = Number(groupId);
  if (isNew) return addPost(group, post);
  const Id = Number(data.postId);
  return updatePost(group, { ...post, WallPostQalvID: '', AddFileAsResource: null, Id });
}

function sendAsComment({ forGroup, groupId, isNew, data }: WriterParams, written: Written) {
  const { text, items, images, video, file } = written;
  // Defaulting to null keeps the keys in the body; undefined ones would vanish from JSON.
  const { repliesTo = null, objectId = null, userUnitId, postId } = data;
  const comment: CommentDraft = {
    commentBody: handleBodyMentions(text, items),
    repliesTo,
    objectID: objectId,
    // The servers tell the two kinds of comments apart.
    VideoEmbed: video || (forGroup ? '' : null),
    Images: idsOf(images),
    File: file?.id ?? null,
    MentionedObjects: items.map(({ id }) => id),
  };
  // Only a new comment carries `userUnitID` and `groupID`; spreading an undefined `userUnitId`
  // adds no key.
  if (!isNew) return updateComment({ id: Number(postId), comment });
  return sendComment({
    comment: { ...comment, ...(userUnitId && { userUnitID: userUnitId }) },
    groupID: forGroup ? Number(groupId) : undefined,
  });
}

/**
 * Both conditions are needed: an answer within a group and anything outside a group go as
 * comments.
 */
export const send = (params: WriterParams, written: Written): Promise<unknown> =>
  params.forGroup && params.postHierarchy === 1
    ? sendPost(params, written)
    : sendAsComment(params, written);
