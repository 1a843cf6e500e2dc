/*
 * Runs the comments screen against a mocked network module and checks what the user sees and what
 * is sent. A test first sets the reply of getComment, then opens the screen, then presses buttons
 * by their accessible names. Replies pass through the real schema reader, so parsing, threading
 * and rendering are tested together.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import * as net from '@/net/comments';
import type { CommentRecord } from '@/net/records';
import { commentsReply } from '@/net/records/comment';
import { read } from '@/net/schema';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/net/comments');
jest.mock('@/core/session/awards');

const server = jest.mocked(net);
/**
 * A complete, deletable comment on object 5; the fields given by a test come last and win.
 */
const comment = (id: number, fields: Partial<CommentRecord> = {}) => ({
  ...{ id, objectID: 5, commentBody: `Comment ${id}`, postedOn: '2024-05-01T10:00:00', user: 7 },
  ...{ images: [], userCanDelete: true, ...fields },
});
const withComments = (...comments: unknown[]) =>
  server.getComment.mockResolvedValue({
    data: read(commentsReply, { comments }),
  } as never);
/**
 * Comment 1 with the answers 11, 12 and 13.
 */
const thread = [comment(1), ...[11, 12, 13].map((id) => comment(id, { repliesTo: 1 }))];

beforeAll(() => registerFeatures([feature]));
// Resetting also removes the mocked replies, so each test has to set its own before it opens the
// screen.
beforeEach(() => jest.resetAllMocks());

const openComments = (isTask = false) =>
  openScreen('CommentsMain', { item: { objectID: 5 }, isTask, userUnitID: isTask ? 8 : undefined });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Picks the options button by its place on the screen, counted from 0 with answers included.
 */
const menu = (place: number) =>
  fireEvent.click(screen.getAllByRole('button', { name: language.other })[place]!);

test('without its comments the screen says so and goes', async () => {
  server.getComment.mockRejectedValue({ response: { status: 500 } });
  openComments();
  await screen.findByText(language.unexpectedError);
  expect(screen.queryByText(`${language.writeComment}...`)).toBeNull();
});

test('broken comments are shown as far as they go, or not at all', async () => {
  withComments(null, [], { id: 2, commentBody: 5, hasHTMLContent: true }, {}, comment(3));
  openComments();
  await screen.findByText('Comment 3');
  // Five entries go in and two like boxes come out: unusable entries are dropped without taking
  // Comment 3 with them.
  expect(screen.getAllByRole('checkbox', { name: language.likes })).toHaveLength(2);
});

test('one answer is shown, then all; a deleted one goes alone, unless the server refuses', async () => {
  withComments(...thread);
  openComments();
  // Of three answers one is visible, so the button offers 2.
  fireEvent.click(await screen.findByRole('button', { name: `2 ${language.seeOtherReplies}` }));
  const remove = async () => {
    // Once unfolded the order is 1, 11, 12, 13, so place 2 is comment 12.
    menu(2);
    press(language.delete);
    // Delete is pressed a second time, inside an awaited act, so that the mocked reply and the
    // updates it causes are finished before the checks.
    await act(async () => press(language.delete));
  };
  server.deleteComment.mockResolvedValue({} as never);
  // The one-time rejection is used up first: the first attempt fails and the second gets the
  // lasting success.
  server.deleteComment.mockRejectedValueOnce({ response: { status: 500 } });
  await remove();
  screen.getByText('Comment 12');
  // Closes the error message left by the refused attempt.
  press(language.ok);
  await remove();
  expect(screen.queryByText('Comment 12')).toBeNull();
  for (const text of ['Comment 1', 'Comment 11', 'Comment 13']) screen.getByText(text);
  // A single getComment call shows that the comment was taken out of the loaded list without
  // fetching it again.
  expect([server.deleteComment.mock.lastCall, server.getComment.mock.calls.length]).toEqual([
    [12],
    1,
  ]);
});

test('those on a task are neither liked nor answered', async () => {
  withComments(...thread);
  openComments(true);
  await screen.findByText('Comment 1');
  // For a task the unit id 8 goes along with the object id.
  expect(server.getComment).toHaveBeenCalledWith(5, 8);
  expect(screen.queryByText('Comment 11')).toBeNull();
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('a plain text is edited as it was typed', async () => {
  // Mixes bare signs with an entity that was typed literally; both must come back unchanged, so
  // "&lt;" may not turn into "<".
  const text = 'a < b, c > d & e &lt; @[1#2#Eli#u#3]';
  withComments(comment(1, { commentBody: text, userCanEdit: true }));
  openComments();
  await screen.findByText(text);
  menu(0);
  press(language.fix);
  expect((await screen.findByRole<HTMLTextAreaElement>('textbox')).value).toBe(text);
});
