import { getEncryptedPhotoURL } from '@/core/text';
import { readReply, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import type { GroupSettings, UserCard, WallPostDraft } from './records';
import { authorRecord } from './records/comment';
import {
  groupList,
  groupMembers,
  groupNotification,
  groupResource,
  mention,
  socialgroupDetail,
  userCard,
  wallPost,
} from './records/social';
import { restApi } from './rest';
import { flag, list, page, read, readAs, record, within } from './schema';

const route = (action: string, query: Record<string, unknown> = {}) =>
  routeAddQueryParamater(`socialgroups/${action}`, query);

export const getSocialgroups = () =>
  readAs(groupList, restApi.get(routeAddQueryParamater('socialgroups', { skip: 0, take: 5000 })));
export const getSocialgroupsAll = () =>
  readAs(groupList, restApi.get(route('all', { take: 5000, skip: 0 })));
export const joinSocialgroup = (groupID: number) => restApi.put(route('join', { groupID }));
export const leaveSocialgroup = (groupID: number) => restApi.put(route('Leave', { groupID }));

/** The body is empty when the group can't be shown. */
export const getSocialgroupDetail = (groupID: number) =>
  readReply(restApi.get<unknown>(route('group', { groupID })), (body) =>
    read(socialgroupDetail, body),
  );

/** An empty page is the last. */
export const getSocialgroupWallPosts = (groupID: number, skip: number, take: number) =>
  readAs(page(wallPost), restApi.get(route('WallPosts', { groupID, skip, take })));

const pinRoute = (action: string, groupID: number, wallPostID: number) =>
  routeAddQueryParamater(`SocialGroups/${action}`, { groupID, wallPostID });
export const putSocialgroupWallPostPin = (groupID: number, wallPostID: number) =>
  restApi.put(pinRoute('PinWallPost', groupID, wallPostID), {}, version2);
export const deleteSocialgroupWallPostUnpin = (groupID: number, wallPostID: number) =>
  restApi.delete(pinRoute('PinOutWallPost', groupID, wallPostID), version2);

/** A 409 carries a text for the user. */
export const addPost = (groupID: number, post: WallPostDraft) =>
  restApi.post(route('AddPost', { groupID }), post);
export const updatePost = (
  groupID: number,
  post: WallPostDraft & { Id: number; WallPostQalvID: ''; AddFileAsResource: null },
) => restApi.put(route('UpdatePost', { groupID }), post);
export const deletePost = (objectID: number) => restApi.delete(route('DeletePost', { objectID }));

export const createNewGroup = (settings: GroupSettings) => restApi.post(route('Add'), settings);
export const updateGroup = (settings: GroupSettings & { ObjectId: number }) =>
  restApi.put(route('Update'), settings);
export const deleteGroup = (groupID: number) => restApi.delete(route('Delete', { groupID }));

export async function getMembersList(groupID: number, take: number, skip: number, keyword = '') {
  const query = { groupID, take, skip, keyword };
  const { data } = await readAs(groupMembers, restApi.get(route('Members', query)));
  const { Members, Meta } = data.ActiveMembers;
  for (const member of Members.entries) member.PhotoURL = await getEncryptedPhotoURL(member);
  return { ...Members, total: Meta.total };
}

export async function getNonmembersList(groupID: number, take: number, skip: number, keyword = '') {
  const query = { groupID, take, skip, keyword, getNonMembers: true };
  return (await readAs(groupMembers, restApi.get(route('Members', query)))).data.NonMembers;
}

const waitingForApproval = 4;
export async function getWaitingApprovalMembersList(groupID: number) {
  const query = { groupID, 'status[0]': waitingForApproval };
  const { data } = await readAs(groupMembers, restApi.get(route('Members', query)));
  for (const member of data.WaitingApprovalMembers)
    if (member.PhotoURL) member.PhotoURL = await getEncryptedPhotoURL(member);
  return data.WaitingApprovalMembers;
}
export const approveWaitingApproval = (groupID: number, userID: number) =>
  restApi.put(route('ChangeStatus', { groupID, userID }));
export const rejectWaitingApproval = (groupID: number, userID: number) =>
  restApi.put(route('ChangeStatus', { groupID, userID, approve: false }));
export const inviteToGroup = (groupID: number, userIds: readonly number[]) =>
  restApi.post(route('Invite', { groupID }), [...userIds]);

export const getSocialgroupNotifications = (groupID: number) =>
  readAs(list(groupNotification), restApi.get(route('Notifications', { groupID })));

export const getSocialgroupResources = (
  groupID: number,
  take: number,
  skip: number,
  keyword = '',
) =>
  readAs(
    page(groupResource),
    restApi.get(route('Resources', { groupID, take, skip, keyword }), version2),
  );
export const addResource = (GroupID: number, ResourceId: number) =>
  restApi.post(route('AddResource'), { GroupID, ResourceId });
/** A link is called by its address. */
export const addResourceLink = (GroupID: number, ResourceUrl: string) =>
  restApi.post(route('AddResource'), { GroupID, ResourceUrl, ResourceName: ResourceUrl });
export const deleteResource = (groupID: number, objectID: number) =>
  restApi.delete(route('DeleteResource', { groupID, objectID }));

const userCardReply = record({ userCard: within(userCard) });

export async function getUserCardInfo(userId: number): Promise<UserCard> {
  const route = `usercard/${encodeURIComponent(userId)}`;
  const reply = await readAs(userCardReply, restApi.get(route, version2));
  const card = reply.data.userCard;
  if (!card) throw reply;
  return { ...card, PhotoURL: await getEncryptedPhotoURL(card) };
}

/** Done only when the body is true. */
export const followUser = (id: number) =>
  restApi.post<unknown>(routeAddQueryParamater('usercard/follow', { id }), {}, version2);
export const unfollowUser = (id: number) =>
  restApi.post<unknown>(routeAddQueryParamater('usercard/unfollow', { id }), {}, version2);

const likers = record({ users: page(authorRecord) });

export async function getWhoLikedTheComment(
  objectID: number,
  opType: boolean,
  skip: number,
  take: number,
) {
  const route = routeAddQueryParamater('users', { objectID, opType, take, skip });
  return (await readAs(likers, restApi.get(route, version2))).data.users;
}

const mentions = record({ searchResult: list(mention) });

/** Users, groups and activities. */
export async function getMentionSearchResult(keyword = '') {
  const call = restApi.get(route('GetMentions', { keyword }), version2);
  return (await readAs(mentions, call)).data.searchResult;
}

const authorities = record({ 'video-list': flag });

/** Whether the user may add course videos: the reply tells it under the authority's own name. */
export async function canUserUploadCourseVideo(): Promise<boolean> {
  const call = restApi.post('system/GetUserAuthority', JSON.stringify('video-list'));
  return (await readAs(authorities, call)).data['video-list'] === true;
}
