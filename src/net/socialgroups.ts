import { getEncryptedPhotoURL } from '@/core/text';
import { version2 } from './calls';
import { routeAddQueryParamater } from './query';
import { recordsOf } from './recordsOf';
import type {
  AuthorRecord,
  GroupNotification,
  GroupList,
  GroupMembers,
  GroupResource,
  GroupSettings,
  ServerRecord,
  SocialgroupDetail,
  UserCard,
  WallPost,
  WallPostDraft,
} from './records';
import { restApi } from './rest';

const route = (action: string, query: Record<string, unknown> = {}) =>
  routeAddQueryParamater(`socialgroups/${action}`, query);

export const getSocialgroups = () =>
  restApi.get<GroupList>(routeAddQueryParamater('socialgroups', { skip: 0, take: 5000 }));
export const getSocialgroupsAll = () =>
  restApi.get<GroupList>(route('all', { take: 5000, skip: 0 }));
export const joinSocialgroup = (groupID: number) => restApi.put(route('join', { groupID }));
export const leaveSocialgroup = (groupID: number) => restApi.put(route('Leave', { groupID }));

/** The body is empty when the group can't be shown. */
export const getSocialgroupDetail = (groupID: number) =>
  restApi.get<SocialgroupDetail | null>(route('group', { groupID }));

/** An empty page is the last. */
export const getSocialgroupWallPosts = (groupID: number, skip: number, take: number) =>
  restApi.get<WallPost[]>(route('WallPosts', { groupID, skip, take }));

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
  const reply = await restApi.get<GroupMembers>(route('Members', { groupID, take, skip, keyword }));
  for (const member of recordsOf(reply.data?.ActiveMembers?.Members))
    member.PhotoURL = await getEncryptedPhotoURL(member);
  return reply;
}

export const getNonmembersList = (groupID: number, take: number, skip: number, keyword = '') =>
  restApi.get<GroupMembers>(
    route('Members', { groupID, take, skip, keyword, getNonMembers: true }),
  );

const waitingForApproval = 4;
export async function getWaitingApprovalMembersList(groupID: number) {
  const query = { groupID, 'status[0]': waitingForApproval };
  const reply = await restApi.get<GroupMembers>(route('Members', query));
  for (const member of recordsOf(reply.data?.WaitingApprovalMembers))
    if (member.PhotoURL) member.PhotoURL = await getEncryptedPhotoURL(member);
  return reply;
}
export const approveWaitingApproval = (groupID: number, userID: number) =>
  restApi.put(route('ChangeStatus', { groupID, userID }));
export const rejectWaitingApproval = (groupID: number, userID: number) =>
  restApi.put(route('ChangeStatus', { groupID, userID, approve: false }));
export const inviteToGroup = (groupID: number, userIds: readonly number[]) =>
  restApi.post(route('Invite', { groupID }), [...userIds]);

export const getSocialgroupNotifications = (groupID: number) =>
  restApi.get<GroupNotification[] | null>(route('Notifications', { groupID }));

export const getSocialgroupResources = (
  groupID: number,
  take: number,
  skip: number,
  keyword = '',
) => restApi.get<GroupResource[]>(route('Resources', { groupID, take, skip, keyword }), version2);
export const addResource = (GroupID: number, ResourceId: number) =>
  restApi.post(route('AddResource'), { GroupID, ResourceId });
/** A link is called by its address. */
export const addResourceLink = (GroupID: number, ResourceUrl: string) =>
  restApi.post(route('AddResource'), { GroupID, ResourceUrl, ResourceName: ResourceUrl });
export const deleteResource = (groupID: number, objectID: number) =>
  restApi.delete(route('DeleteResource', { groupID, objectID }));

export async function getUserCardInfo(userId: number) {
  const reply = await restApi.get<{ userCard: UserCard }>(
    `usercard/${encodeURIComponent(userId)}`,
    version2,
  );
  const card = reply.data?.userCard;
  if (!card) throw reply;
  card.PhotoURL = await getEncryptedPhotoURL(card);
  return reply;
}

/** Done only when the body is true. */
export const followUser = (id: number) =>
  restApi.post<unknown>(routeAddQueryParamater('usercard/follow', { id }), {}, version2);
export const unfollowUser = (id: number) =>
  restApi.post<unknown>(routeAddQueryParamater('usercard/unfollow', { id }), {}, version2);

export const getWhoLikedTheComment = (
  objectID: number,
  opType: boolean,
  skip: number,
  take: number,
) =>
  restApi.get<{ users?: AuthorRecord[] | null }>(
    routeAddQueryParamater('users', { objectID, opType, take, skip }),
    version2,
  );

/** Users, groups and activities. */
export const getMentionSearchResult = (keyword = '') =>
  restApi.get<{ searchResult?: ServerRecord[] | null }>(
    route('GetMentions', { keyword }),
    version2,
  );

const videoAuthority = 'video-list';
/** 1 under the authority's own name when the user may add course videos. */
export const canUserUploadCourseVideo = () =>
  restApi.post<Partial<Record<typeof videoAuthority, number>>>(
    'system/GetUserAuthority',
    JSON.stringify(videoAuthority),
  );
