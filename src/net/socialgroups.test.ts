import { setImageShowKAndIv } from '@/platform/crypto';
import { noteRequests, testRequests, type RequestCase } from '@/testing/restRequests';
import * as groups from './socialgroups';

let answer = '';

noteRequests(() => answer);
beforeEach(() => {
  answer = '{"userCard":{"id":3}}';
});

const settings = { Id: -1, Name: 'Ü' } as Parameters<typeof groups.createNewGroup>[0];
const post = { Description: '<p>a</p>' } as Parameters<typeof groups.addPost>[1];
const changedPost = { ...post, Id: 9, WallPostQalvID: '', AddFileAsResource: null } as const;

const calls: RequestCase[] = [
  [groups.getSocialgroups, 'GET socialgroups?skip=0&take=5000'],
  [groups.getSocialgroupsAll, 'GET socialgroups/all?take=5000&skip=0'],
  [() => groups.joinSocialgroup(7), 'PUT socialgroups/join?groupID=7'],
  [() => groups.leaveSocialgroup(7), 'PUT socialgroups/Leave?groupID=7'],
  [() => groups.getSocialgroupDetail(7), 'GET socialgroups/group?groupID=7'],
  [
    () => groups.getSocialgroupWallPosts(7, 10, 5),
    'GET socialgroups/WallPosts?groupID=7&skip=10&take=5',
  ],
  [
    () => groups.putSocialgroupWallPostPin(7, 9),
    'PUT v2.0 SocialGroups/PinWallPost?groupID=7&wallPostID=9 {}',
  ],
  [
    () => groups.deleteSocialgroupWallPostUnpin(7, 9),
    'DELETE v2.0 SocialGroups/PinOutWallPost?groupID=7&wallPostID=9',
  ],
  [() => groups.addPost(7, post), 'POST socialgroups/AddPost?groupID=7 {"Description":"<p>a</p>"}'],
  [
    () => groups.updatePost(7, changedPost),
    'PUT socialgroups/UpdatePost?groupID=7 ' +
      '{"Description":"<p>a</p>","Id":9,"WallPostQalvID":"","AddFileAsResource":null}',
  ],
  [() => groups.deletePost(9), 'DELETE socialgroups/DeletePost?objectID=9'],
  [() => groups.createNewGroup(settings), 'POST socialgroups/Add {"Id":-1,"Name":"Ü"}'],
  [
    () => groups.updateGroup({ ...settings, ObjectId: 8 }),
    'PUT socialgroups/Update {"Id":-1,"Name":"Ü","ObjectId":8}',
  ],
  [() => groups.deleteGroup(7), 'DELETE socialgroups/Delete?groupID=7'],
  [
    () => groups.getMembersList(7, 20, 0),
    'GET socialgroups/Members?groupID=7&take=20&skip=0&keyword=',
  ],
  [
    () => groups.getNonmembersList(7, 20, 0, 'a&b'),
    'GET socialgroups/Members?groupID=7&take=20&skip=0&keyword=a%26b&getNonMembers=true',
  ],
  [() => groups.getWaitingApprovalMembersList(7), 'GET socialgroups/Members?groupID=7&status[0]=4'],
  [() => groups.approveWaitingApproval(7, 3), 'PUT socialgroups/ChangeStatus?groupID=7&userID=3'],
  [
    () => groups.rejectWaitingApproval(7, 3),
    'PUT socialgroups/ChangeStatus?groupID=7&userID=3&approve=false',
  ],
  [() => groups.inviteToGroup(7, [3, 4]), 'POST socialgroups/Invite?groupID=7 [3,4]'],
  [() => groups.getSocialgroupNotifications(7), 'GET socialgroups/Notifications?groupID=7'],
  [
    () => groups.getSocialgroupResources(7, 10, 0),
    'GET v2.0 socialgroups/Resources?groupID=7&take=10&skip=0&keyword=',
  ],
  [() => groups.addResource(7, 5), 'POST socialgroups/AddResource {"GroupID":7,"ResourceId":5}'],
  [
    () => groups.addResourceLink(7, 'https://a.test'),
    'POST socialgroups/AddResource ' +
      '{"GroupID":7,"ResourceUrl":"https://a.test","ResourceName":"https://a.test"}',
  ],
  [() => groups.deleteResource(7, 9), 'DELETE socialgroups/DeleteResource?groupID=7&objectID=9'],
  [() => groups.getUserCardInfo(3), 'GET v2.0 usercard/3'],
  [() => groups.followUser(3), 'POST v2.0 usercard/follow?id=3 {}'],
  [() => groups.unfollowUser(3), 'POST v2.0 usercard/unfollow?id=3 {}'],
  [
    () => groups.getWhoLikedTheComment(9, true, 40, 20),
    'GET v2.0 users?objectID=9&opType=true&take=20&skip=40',
  ],
  [() => groups.getMentionSearchResult(), 'GET v2.0 socialgroups/GetMentions?keyword='],
  [groups.canUserUploadCourseVideo, 'POST system/GetUserAuthority "video-list"'],
];

testRequests(calls);

test('members and the user card come with the addresses of their photos', async () => {
  setImageShowKAndIv(btoa('k'.repeat(32)), btoa('v'.repeat(16)));
  answer = '{"ActiveMembers":{"Members":[{"id":3,"PhotoURL":"old"},{"id":4}]}}';
  const [one, other] = (await groups.getMembersList(7, 20, 0)).entries;
  answer = '{"userCard":{"id":3,"PhotoURL":"old"}}';
  const userCard = await groups.getUserCardInfo(3);
  const photos = [one, other, userCard].map((user) => user!.PhotoURL?.replace(/&ts=.*/, ''));
  expect(photos[0]).toMatch(/./);
  expect(photos[0]).not.toBe('old');
  expect(photos[1]).not.toBe(photos[0]);
  expect(photos[2]).toBe(photos[0]);
  answer = '{}';
  await expect(groups.getUserCardInfo(3)).rejects.toMatchObject({ status: 200 });
});
