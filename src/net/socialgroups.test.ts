import type { InternalAxiosRequestConfig } from 'axios';
import { setImageShowKAndIv } from '@/platform/crypto';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { restApi } from './rest';
import * as groups from './socialgroups';

let arrived: string[] = [];
let answer = '';

restApi.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  const version = config.headers.get('api-version') === '2.0' ? 'v2 ' : '';
  const body = config.data === undefined ? '' : ` ${config.data}`;
  arrived.push(`${config.method?.toUpperCase()} ${version}${config.url}${body}`);
  return { status: 200, data: answer, config, statusText: '', headers: {} };
};

beforeEach(() => {
  arrived = [];
  answer = '{"userCard":{"id":3}}';
});

const settings = { Id: -1, Name: 'Ü' } as Parameters<typeof groups.createNewGroup>[0];
const post = { Description: '<p>a</p>' } as Parameters<typeof groups.addPost>[1];
const changedPost = { ...post, Id: 9, WallPostQalvID: '', AddFileAsResource: null } as const;

const calls: [request: string, call: () => Promise<unknown>][] = [
  ['GET socialgroups?skip=0&take=5000', groups.getSocialgroups],
  ['GET socialgroups/all?take=5000&skip=0', groups.getSocialgroupsAll],
  ['PUT socialgroups/join?groupID=7', () => groups.joinSocialgroup(7)],
  ['PUT socialgroups/Leave?groupID=7', () => groups.leaveSocialgroup(7)],
  ['GET socialgroups/group?groupID=7', () => groups.getSocialgroupDetail(7)],
  [
    'GET socialgroups/WallPosts?groupID=7&skip=10&take=5',
    () => groups.getSocialgroupWallPosts(7, 10, 5),
  ],
  [
    'PUT v2 SocialGroups/PinWallPost?groupID=7&wallPostID=9 {}',
    () => groups.putSocialgroupWallPostPin(7, 9),
  ],
  [
    'DELETE v2 SocialGroups/PinOutWallPost?groupID=7&wallPostID=9',
    () => groups.deleteSocialgroupWallPostUnpin(7, 9),
  ],
  ['POST socialgroups/AddPost?groupID=7 {"Description":"<p>a</p>"}', () => groups.addPost(7, post)],
  [
    'PUT socialgroups/UpdatePost?groupID=7 ' +
      '{"Description":"<p>a</p>","Id":9,"WallPostQalvID":"","AddFileAsResource":null}',
    () => groups.updatePost(7, changedPost),
  ],
  ['DELETE socialgroups/DeletePost?objectID=9', () => groups.deletePost(9)],
  ['POST socialgroups/Add {"Id":-1,"Name":"Ü"}', () => groups.createNewGroup(settings)],
  [
    'PUT socialgroups/Update {"Id":-1,"Name":"Ü","ObjectId":8}',
    () => groups.updateGroup({ ...settings, ObjectId: 8 }),
  ],
  ['DELETE socialgroups/Delete?groupID=7', () => groups.deleteGroup(7)],
  [
    'GET socialgroups/Members?groupID=7&take=20&skip=0&keyword=',
    () => groups.getMembersList(7, 20, 0),
  ],
  [
    'GET socialgroups/Members?groupID=7&take=20&skip=0&keyword=a%26b&getNonMembers=true',
    () => groups.getNonmembersList(7, 20, 0, 'a&b'),
  ],
  ['GET socialgroups/Members?groupID=7&status[0]=4', () => groups.getWaitingApprovalMembersList(7)],
  ['PUT socialgroups/ChangeStatus?groupID=7&userID=3', () => groups.approveWaitingApproval(7, 3)],
  [
    'PUT socialgroups/ChangeStatus?groupID=7&userID=3&approve=false',
    () => groups.rejectWaitingApproval(7, 3),
  ],
  ['POST socialgroups/Invite?groupID=7 [3,4]', () => groups.inviteToGroup(7, [3, 4])],
  ['GET socialgroups/Notifications?groupID=7', () => groups.getSocialgroupNotifications(7)],
  [
    'GET v2 socialgroups/Resources?groupID=7&take=10&skip=0&keyword=',
    () => groups.getSocialgroupResources(7, 10, 0),
  ],
  ['POST socialgroups/AddResource {"GroupID":7,"ResourceId":5}', () => groups.addResource(7, 5)],
  [
    'POST socialgroups/AddResource ' +
      '{"GroupID":7,"ResourceUrl":"https://a.test","ResourceName":"https://a.test"}',
    () => groups.addResourceLink(7, 'https://a.test'),
  ],
  ['DELETE socialgroups/DeleteResource?groupID=7&objectID=9', () => groups.deleteResource(7, 9)],
  ['GET v2 usercard/3', () => groups.getUserCardInfo(3)],
  ['POST v2 usercard/follow?id=3 {}', () => groups.followUser(3)],
  ['POST v2 usercard/unfollow?id=3 {}', () => groups.unfollowUser(3)],
  [
    'GET v2 users?objectID=9&opType=true&take=20&skip=40',
    () => groups.getWhoLikedTheComment(9, true, 40, 20),
  ],
  ['GET v2 socialgroups/GetMentions?keyword=', () => groups.getMentionSearchResult()],
  ['POST system/GetUserAuthority "video-list"', groups.canUserUploadCourseVideo],
];

test.each(calls)('%s, on old servers too', async (request, call) => {
  for (const value of ['0', '1']) {
    store.dispatch(setCustomizationAfterLogin([{ code: 343, value }]));
    await call();
  }
  expect(arrived).toEqual([request, request]);
});

test('members and the user card come with the addresses of their photos', async () => {
  setImageShowKAndIv(btoa('k'.repeat(32)), btoa('v'.repeat(16)));
  answer = '{"ActiveMembers":{"Members":[{"id":3,"PhotoURL":"old"},{"id":4}]}}';
  const [one, other] = (await groups.getMembersList(7, 20, 0)).data.ActiveMembers!.Members!;
  answer = '{"userCard":{"id":3,"PhotoURL":"old"}}';
  const { userCard } = (await groups.getUserCardInfo(3)).data;
  const photos = [one, other, userCard].map((user) => user!.PhotoURL?.replace(/&ts=.*/, ''));
  expect(photos[0]).toMatch(/./);
  expect(photos[0]).not.toBe('old');
  expect(photos[1]).not.toBe(photos[0]);
  expect(photos[2]).toBe(photos[0]);
  answer = '{}';
  await expect(groups.getUserCardInfo(3)).rejects.toMatchObject({ status: 200 });
});
