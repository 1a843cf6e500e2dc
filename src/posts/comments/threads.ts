import { attachmentType } from '@/core/enumerations';
import type { AttachmentRecord, CommentsReply, ThreadComment } from '@/net/records';
import { recordsOf, textOf } from '@/net/recordsOf';

const markLineBreaks = (html: string) => html.replace(/<br\s*\/?>/g, '<div id="custom-br"></div>');

/** The server's flat lists as threads: the newest comment first, its answers in their own order. */
export function converToReasonableJson(reply: CommentsReply): ThreadComment[] {
  const records = recordsOf(reply.comments, ({ id }) => id);
  const users = recordsOf(reply.users);
  const attachments = recordsOf(reply.attachments);
  const attached = (id: number | null | undefined, kind: AttachmentRecord['attachmentType']) => {
    const found = id ? attachments.find((attachment) => attachment.id === id) : undefined;
    return found ? [{ ...found, attachmentType: kind }] : [];
  };

  const comments = records.map((record): ThreadComment => {
    const { videoEmbed, file, images, user } = record;
    const body = textOf(record.commentBody) ?? '';
    const author = users.find(({ id }) => id === user);
    return {
      ...record,
      commentBody: record.hasHTMLContent ? markLineBreaks(body) : body,
      attachments: [
        ...(videoEmbed ? [{ attachmentType: attachmentType.video, videoEmbed }] : []),
        ...attached(file, attachmentType.file),
        ...(Array.isArray(images) ? images : []).flatMap((id) =>
          attached(id, attachmentType.image),
        ),
      ],
      ...(author && { users: author }),
    };
  });

  const threads: ThreadComment[] = [];
  for (const comment of comments) {
    if (!comment.repliesTo) {
      threads.unshift(comment);
      continue;
    }
    const parent = comments.find(({ id }) => id === comment.repliesTo);
    if (!parent) continue;
    Object.assign(comment, { hasParent: true, parentId: parent.id });
    (parent.subcomments ??= []).push(comment);
  }
  return threads;
}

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
