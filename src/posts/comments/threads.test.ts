/*
 * Checks how the server's flat reply becomes threads, and how a comment is taken out of them
 * again. Input goes through the schema reader first, as partial records, so the tests cover what
 * the reader fills in as well.
 */
import type { CommentRecord, CommentsReply } from '@/net/records';
import { commentsReply } from '@/net/records/comment';
import { read, type Sent } from '@/net/schema';
import { converToReasonableJson, withoutComment } from './threads';

const comment = (id: number, fields: Sent<CommentRecord> = {}) => ({
  ...{ id, objectID: 1, commentBody: 'x', user: 7 },
  ...fields,
});
const threads = (reply: Sent<CommentsReply>) => converToReasonableJson(read(commentsReply, reply)!);
/**
 * Reduces threads to pairs of an id and its answers' ids, so that order and nesting can be
 * compared at a glance.
 */
const idsOf = (comments: Sent<CommentRecord>[]) =>
  threads({ comments }).map(({ id, subcomments }) => [
    id,
    subcomments?.map((answer) => answer.id) ?? [],
  ]);

test('the newest thread comes first, answers keep their order, strays are left out', () => {
  // Answer 12 stands before its parent on purpose, and 13 answers a comment that isn't there. A
  // repliesTo of 0, null or nothing makes a thread.
  const comments = [
    comment(12, { repliesTo: 1 }),
    ...[comment(1, { repliesTo: 0 }), comment(2), comment(3, { repliesTo: null })],
    ...[comment(11, { repliesTo: 1 }), comment(13, { repliesTo: 99 })],
  ];
  // Threads 1, 2, 3 come out reversed, while 12 stays ahead of 11 as it was sent.
  expect(idsOf(comments)).toEqual([
    [3, []],
    [2, []],
    [1, [12, 11]],
  ]);
  expect(threads({ comments: null })).toEqual([]);
});

test('a comment brings its author and what is attached to it', () => {
  const file = (id: number) => ({ id, attachmentName: `${id}`, fileType: 'text/plain' });
  const [found] = threads({
    comments: [
      comment(1, { videoEmbed: '<iframe>', file: 5, images: [6, 99, 4], hasHTMLContent: true }),
      null as never,
    ],
    attachments: [file(4), file(5), file(6)],
    users: [{ id: 7, name: 'Ada' }],
  });
  // The order is video, file, pictures. Pictures follow the comment's own list, 6 before 4, and 99
  // is skipped because no such attachment was sent.
  expect(found).toMatchObject({
    users: { name: 'Ada' },
    attachments: [
      { attachmentType: 1, videoEmbed: '<iframe>' },
      { attachmentType: 2, id: 5 },
      { attachmentType: 0, id: 6 },
      { attachmentType: 0, id: 4 },
    ],
  });
});

test('a deleted comment goes with its answers, an answer alone', () => {
  const found = threads({
    comments: [
      comment(1),
      comment(2),
      comment(11, { repliesTo: 1 }),
      comment(12, { repliesTo: 1 }),
    ],
  });
  // The later comment leads, so comment 2 is found first and comment 1 second.
  const [second, first] = found;
  expect(withoutComment(found, first!)).toEqual([second]);
  const [, thread] = withoutComment(found, first!.subcomments![0]!);
  expect(thread!.subcomments!.map(({ id }) => id)).toEqual([12]);
});
