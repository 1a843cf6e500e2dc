/*
 * Opens the group's screen with the server's functions mocked and uses it as a person would,
 * finding buttons, tabs and texts by role and wording. beforeEach gives a group whose member the
 * user is, an empty wall and no notifications. A test then changes the replies it cares about,
 * mostly before openGroup, since the screen starts loading as soon as it opens. onTheWall can be
 * called again in the middle of a test, and the next load of the wall then gets the new posts.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setUserInfo } from '@/core/store/userInfo';
import * as comments from '@/net/comments';
import { turnLike } from '@/net/likes';
import type { SocialgroupDetail, WallPost } from '@/net/records';
import { wallPost } from '@/net/records/social';
import { page, read, type Sent } from '@/net/schema';
import * as net from '@/net/socialgroups';
import { writtenDialogs } from '@/posts';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/net/socialgroups');
jest.mock('@/net/comments');
jest.mock('@/net/likes');
jest.mock('@/core/session/awards');

const server = jest.mocked(net);
const reactions = jest.mocked(comments);
/**
 * The cast to never fits the reply type of each mocked function, so the compiler doesn't check the
 * data given here.
 */
const reply = (data: unknown) => ({ data }) as never;

/**
 * With status 1 and no limit to managers, canMakeOperation holds, so the wall invites the user to
 * write. Several tests wait for that invitation as the sign that the group has come.
 */
const group = (fields: Partial<SocialgroupDetail> = {}) =>
  ({
    Id: 5,
    ObjectId: 50,
    Title: 'Hikers',
    UserStatus: 1,
    CanAddWallPost: true,
    ...fields,
  }) as SocialgroupDetail;
/**
 * A post as the server sends it, not yet read by the schema. ObjectID is ten times Id, so a test
 * can tell which of them was sent: post 1 is deleted by 10 but complained about by 1.
 */
const post = (Id: number, fields: Sent<WallPost> = {}): Sent<WallPost> => ({
  ...{ Id, ObjectID: Id * 10, PostedOn: '2024-05-01T10:00:00', Description: `Post ${Id}` },
  Owner: { id: 7, name: 'Ada', surname: 'Ray', userproperties: [] },
  ...{ NumberOfLikes: 2, UserCanLike: true, WallPostRelObjectID: -1 },
  ...fields,
});

beforeAll(() => registerFeatures([feature, { dialogs: writtenDialogs }]));
beforeEach(() => {
  // This takes away replies as well as recorded calls, so the defaults below have to be set again
  // before each test.
  jest.resetAllMocks();
  server.getSocialgroupDetail.mockResolvedValue(reply(group()));
  onTheWall();
  server.getSocialgroupNotifications.mockResolvedValue(reply([]));
});

/** The first page; there is no other. Answers its posts as the app has them. */
function onTheWall(...posts: unknown[]) {
  // The posts are read once, outside the mock, so each request for the first page gets the very
  // objects that are returned here. The test of likes relies on this when it looks for changes in
  // them.
  const [first, last] = [posts, []].map((sent) => read(page(wallPost), sent)!);
  server.getSocialgroupWallPosts.mockImplementation(async (_, skip) =>
    reply(skip === 0 ? first : last),
  );
  return first!.entries;
}
const openGroup = () =>
  openScreen('SocialgroupContent', { socialgroupId: 5, title: 'Hikers', showThreeDotIcon: true });
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const tab = (name: string) =>
  fireEvent.click(screen.getByRole('tab', { name: name.toUpperCase() }));

test('a group that is not there offers another try, and no menu until it has come', async () => {
  // Only the first request fails. The retry falls back on the reply set in beforeEach.
  server.getSocialgroupDetail.mockRejectedValueOnce({ response: { status: 503 } });
  openGroup();
  await screen.findByText(language.unexpectedError);
  expect(screen.queryByRole('button', { name: language.other })).toBeNull();
  press(language.retry);
  await screen.findByRole('button', { name: language.other });
});

test('broken posts are left out, and a wall that was seen is there at once', async () => {
  // It has an Id and is kept although its other fields are of the wrong kind: the number is shown
  // as the text 2024, and null likes count as 0. The post without an Id is dropped, as is null.
  const bare = { Id: 3, Description: 2024, NumberOfLikes: null, Comments: 'none' };
  onTheWall(null, { Description: 'Lost' }, post(2), bare);
  openGroup();
  await screen.findByText('Post 2');
  screen.getByText('2024');
  expect(screen.queryByText('Lost')).toBeNull();
  screen.getByText(`0 ${language.likes}`);
  tab(language.notifications);
  await screen.findByText(language.noNotification);
  // Only requests for the first page count, since the list may also ask for further ones.
  const before = server.getSocialgroupWallPosts.mock.calls.filter(([, skip]) => skip === 0).length;
  tab(language.wall!);
  // There is no waiting here: the post must stand in the first drawing after the change of tab,
  // which only a kept list can give.
  screen.getByText('Post 2');
  const after = server.getSocialgroupWallPosts.mock.calls.filter(([, skip]) => skip === 0).length;
  expect([before, after]).toEqual([1, 1]);
});

test('a group and a wall that can not be had can be asked for again', async () => {
  // The wall is drawn only after its group has come, so the two failures show one after the other,
  // and the second retry belongs to the wall.
  server.getSocialgroupDetail.mockRejectedValueOnce({ response: { status: 500 } });
  server.getSocialgroupWallPosts.mockRejectedValueOnce({ response: { status: 500 } });
  openGroup();
  fireEvent.click(await screen.findByRole('button', { name: language.retry }));
  await screen.findByText(language.whatToShare);
  fireEvent.click(await screen.findByRole('button', { name: language.retry }));
  await screen.findByText(language.noPostsSocialGroupWall!);
});

test('a like counts at once, and is taken back when the server refuses', async () => {
  const [liked] = onTheWall(post(1));
  // Holds the promise's resolver, so that the test can look at the screen before the server has
  // answered.
  let settle = (_isLiked: boolean) => {};
  jest.mocked(turnLike).mockReturnValue(new Promise((resolve) => (settle = resolve)));
  openGroup();
  const heart = await screen.findByRole('checkbox', { name: language.likes });
  fireEvent.click(heart);
  // The count goes from 2 to 3 while the request is still open, both on the screen and in the post
  // itself.
  screen.getByText(`3 ${language.likes}`);
  expect(liked).toMatchObject({ UserHasLiked: true, NumberOfLikes: 3 });
  // The answer says that the post is not liked, so the count goes back to 2.
  await act(async () => settle(false));
  screen.getByText(`2 ${language.likes}`);
  expect(liked).toMatchObject({ UserHasLiked: false, NumberOfLikes: 2 });
});

test('a post is deleted after a question, and the wall loads anew', async () => {
  onTheWall(post(1, { UserCanDelete: true, IsPinned: true, UserCanComplain: true }));
  // The posts' owner has id 7 too, which makes this the user's own post.
  store.dispatch(setUserInfo({ user: { id: 7 } as never, badges: [] }));
  openGroup();
  await screen.findByText('Post 1');
  // The first button of this name is the header's menu, the second the post's.
  const [, menu] = screen.getAllByRole('button', { name: language.other });
  fireEvent.click(menu!);
  screen.getByText(language.unpinFromWall!);
  // Nobody complains about themselves.
  expect(screen.queryByText(language.complain)).toBeNull();
  // This press only brings up the question. The button that confirms it has the same name, so the
  // second press below is the one that deletes.
  press(language.delete);
  expect(server.deletePost).not.toHaveBeenCalled();
  server.deletePost.mockResolvedValue(reply(true));
  // Emptied before the confirmation, so that the load which follows the deletion finds no posts.
  onTheWall();
  press(language.delete);
  await screen.findByText(language.noPostsSocialGroupWall!);
  expect(server.deletePost).toHaveBeenCalledWith(10);
});

test('what a push opens while a post is being deleted stays in front', async () => {
  onTheWall(post(1, { UserCanDelete: true }));
  openGroup();
  await screen.findByText('Post 1');
  fireEvent.click(screen.getAllByRole('button', { name: language.other })[1]!);
  press(language.delete);
  // Keeps the deletion open until the other screen has come to the front. A late answer must then
  // renew the wall without closing that screen.
  let answer = () => {};
  server.deletePost.mockReturnValue(new Promise((done) => (answer = () => done(reply(true)))));
  press(language.delete);
  await act(() => NavigationService.navigate('SurveyDetail', { surveyID: 4 }, 4, true));
  onTheWall();
  await act(async () => answer());
  await screen.findByText(language.noPostsSocialGroupWall!);
  expect(NavigationService.getActiveScreen()).toBe('SurveyDetail');
});

test('a complaint keeps its blanks, and its dialog waits for an answer', async () => {
  onTheWall(post(1, { UserCanComplain: true }));
  openGroup();
  await screen.findByText('Post 1');
  fireEvent.click(screen.getAllByRole('button', { name: language.other })[1]!);
  press(language.complain);
  const field = screen.getByPlaceholderText(language.complainWhy!);
  const type = (value: string) => fireEvent.change(field, { target: { value } });
  // Blanks alone are not sent: the count at the end allows just the two calls made with ' Rude '.
  type(' \n');
  press(language.send);
  type(' Rude ');
  // An answer of null leaves the dialog open with its text, so the same complaint can be sent
  // again.
  reactions.complainComment.mockResolvedValueOnce(null);
  await act(async () => press(language.send));
  expect(field).toHaveProperty('value', ' Rude ');
  reactions.complainComment.mockResolvedValueOnce(true);
  press(language.send);
  await screen.findByText(language.complainDelivered);
  expect(reactions.complainComment.mock.calls).toEqual(Array(2).fill([1, ' Rude ']));
});

test('another group takes the place of the first; a way back to the group keeps it', async () => {
  onTheWall(post(1));
  openGroup();
  await screen.findByText('Post 1');
  // Names no group, so useGroupParams goes on with the one shown and its post is still there
  // without waiting.
  await act(() => NavigationService.navigate('SocialgroupContent'));
  screen.getByText('Post 1');
  // Status -1 is not a member's, so the second group must not invite the user to write.
  server.getSocialgroupDetail.mockResolvedValue(reply(group({ Id: 6, UserStatus: -1 })));
  onTheWall(post(2));
  await act(() =>
    NavigationService.navigate('SocialgroupContent', { socialgroupId: 6, title: 'Readers' }),
  );
  await screen.findByText('Post 2');
  screen.getByRole('heading', { name: 'Readers' });
  expect(screen.queryByText(language.whatToShare)).toBeNull();
  expect(screen.queryByText('Post 1')).toBeNull();
});

test.each([
  ['it is left', async () => reply(true), false],
  ['the server refuses, which is told', () => Promise.reject({ response: { status: 500 } }), true],
])('leaving a group asks first, and closes its screen when %s', async (_name, answer, isTold) => {
  // Both rows end with the screen closed. They differ only in whether an error is shown.
  server.leaveSocialgroup.mockImplementation(answer);
  openGroup();
  await screen.findByText(language.whatToShare);
  const askToLeave = async () => {
    press(language.other);
    press(language.leaveGroup);
    await screen.findByText(language.uSureToLeave);
  };
  await askToLeave();
  press(language.cancel);
  // The first question has to be gone, or the second round could find its text instead of its own.
  await waitFor(() => expect(screen.queryByText(language.uSureToLeave)).toBeNull());
  expect(server.leaveSocialgroup).not.toHaveBeenCalled();

  await askToLeave();
  press(language.yes);
  await waitFor(() => expect(NavigationService.getActiveScreen()).toBe('MainScreen'));
  // One call in all, with the group's Id: cancelling sent nothing.
  expect(server.leaveSocialgroup.mock.calls).toEqual([[5]]);
  expect(Boolean(screen.queryByText(language.unexpectedError))).toBe(isTold);
});

test('notifications show their marks as letters', async () => {
  // The entity is decoded to a plain &, while the tags stay visible as letters and make nothing
  // bold.
  const NotificationText = 'A &amp; <b>B</b>';
  server.getSocialgroupNotifications.mockResolvedValue(reply([{ id: 1, NotificationText }]));
  openGroup();
  await waitFor(() => screen.getByText(language.whatToShare));
  tab(language.notifications);
  await screen.findByText('A & <b>B</b>');
});
