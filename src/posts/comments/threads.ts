/*
 * Turns the flat lists of a reply into threads with authors and attachments filled in, and removes
 * single comments from such threads. Conversion takes two passes: all comments are built first,
 * then linked by repliesTo.
 */
import { attachmentType } from '@/core/enumerations';
import type { AttachmentRecord, CommentsReply, ThreadComment } from '@/net/records';

/**
 * Matches <br>, <br/> and <br />; it is applied to HTML bodies only, so a plain text keeps such
 * characters as typed.
 */
const markLineBreaks = (html: string) => html.replace(/<br\s*\/?>/g, '<div id="custom-br"></div>');

/** The server's flat lists as threads: the newest comment first, its answers in their own order. */
export function converToReasonableJson(reply: CommentsReply): ThreadComment[] {
  const { attachments, users } = reply;
  // Gives a list of one or none, so missing files vanish when spread. The record is copied before
  // its kind is set, which leaves the reply unchanged.
  const attached = (id: number | undefined, kind: AttachmentRecord['attachmentType']) => {
    const found = id ? attachments.find((attachment) => attachment.id === id) : undefined;
    return found ? [{ ...found, attachmentType: kind }] : [];
  };

  const comments = reply.comments.map((record): ThreadComment => {
    const { commentBody: body, videoEmbed, file, images, user } = record;
    const author = users.find(({ id }) => id === user);
    return {
      ...record,
      commentBody: record.hasHTMLContent ? markLineBreaks(body) : body,
      attachments: [
        ...(videoEmbed ? [{ attachmentType: attachmentType.video, videoEmbed }] : []),
        ...attached(file, attachmentType.file),
        ...images.flatMap((id) => attached(id, attachmentType.image)),
      ],
      ...(author && { users: author }),
    };
  });

  const threads: ThreadComment[] = [];
  for (const comment of comments) {
    if (!comment.repliesTo) {
      // Adding at the front reverses the order of the reply: 1, 2, 3 becomes 3, 2, 1.
      threads.unshift(comment);
      continue;
    }
    // Searches all the comments and not just those already placed, so an answer may come before
    // its parent. One without a parent is left out.
    const parent = comments.find(({ id }) => id === comment.repliesTo);
    if (!parent) continue;
    Object.assign(comment, { hasParent: true, parentId: parent.id });
    // The parent is the same object that stands in threads, so answers added later still show up
    // there.
    (parent.subcomments ??= []).push(comment);
  }
  return threads;
}

/**
 * Builds a new list and leaves the old one untouched. For an answer only its own thread is copied;
 * the others stay the same objects, so memoized items need not render again.
 */
export const withoutComment = (
  threads: readonly ThreadComment[],
  { id, hasParent, repliesTo }: ThreadComment,
): ThreadComment[] =>
  hasParent
    ? threads.map((thread) =>
        thread.id === repliesTo
          ? { ...thread, subcomments: thread.subcomments?.filter((answer) => answer.id !== id) }
          : thread,
      )
    : threads.filter((thread) => thread.id !== id);
