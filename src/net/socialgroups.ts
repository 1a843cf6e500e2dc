import { getEncryptedPhotoURL } from '@/core/text';
import type { PickedFile } from '@/platform/pickFile';
import { readReply, version2 } from './calls';
import { uploadFile } from './files';
import { isOwnText, type WrittenText } from './ownTexts';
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
import {
  bringTo,
  makeOnce,
  makeOnceForEach,
  noteRead,
  onceAtATime,
  orGone,
  writeOnce,
} from './repeats';
import { restApi } from './rest';
import { flag, list, page, read, readAs, record, within } from './schema';
import { idOf } from './sentPeople';

const route = (action: string, query: Record<string, unknown> = {}) =>
  routeAddQueryParamater(`socialgroups/${action}`, query);

export const getSocialgroups = () =>
  readAs(groupList, restApi.get(routeAddQueryParamater('socialgroups', { skip: 0, take: 5000 })));
export const getSocialgroupsAll = () =>
  readAs(groupList, restApi.get(route('all', { take: 5000, skip: 0 })));

/** How the user stands to a group: in it, or waiting for an administrator's word. */
const joined: readonly unknown[] = [1, 4];
const notJoined = -1;
/** Also for whoever a group isn't shown to. */
const statusIn = async (groupID: number) =>
  (await getSocialgroupDetail(groupID)).data?.UserStatus ?? notJoined;

export const joinSocialgroup = (groupID: number) =>
  bringTo(
    () => restApi.put(route('join', { groupID })),
    async () => joined.includes(await statusIn(groupID)),
  );
export const leaveSocialgroup = (groupID: number) =>
  bringTo(
    () => restApi.put(route('Leave', { groupID })),
    async () => (await statusIn(groupID)) === notJoined,
  );

/** The body is empty when the group can't be shown. */
export const getSocialgroupDetail = (groupID: number) =>
  readReply(restApi.get<unknown>(route('group', { groupID })), (body) =>
    read(socialgroupDetail, body),
  );

/** An empty page is the last. */
export async function getSocialgroupWallPosts(groupID: number, skip: number, take: number) {
  const call = restApi.get(route('WallPosts', { groupID, skip, take }));
  const reply = await readAs(page(wallPost), call);
  const posts = reply.data.entries;
  const comments = posts.flatMap(({ Comments }) => Comments);
  const answers = comments.flatMap((comment) => comment.comments ?? []);
  noteRead(
    'post',
    posts.map(({ Id }) => Id),
  );
  noteRead(
    'comment',
    [...comments, ...answers].map(({ id }) => id),
  );
  return reply;
}

const pinRoute = (action: string, groupID: number, wallPostID: number) =>
  routeAddQueryParamater(`SocialGroups/${action}`, { groupID, wallPostID });
export const putSocialgroupWallPostPin = (groupID: number, wallPostID: number) =>
  bringTo(
    () => restApi.put(pinRoute('PinWallPost', groupID, wallPostID), {}, version2),
    () => isPinned(groupID, wallPostID),
  );
export const deleteSocialgroupWallPostUnpin = (groupID: number, wallPostID: number) =>
  bringTo(
    () => restApi.delete(pinRoute('PinOutWallPost', groupID, wallPostID), version2),
    async () => !(await isPinned(groupID, wallPostID)),
  );

const longestPage = 50;
/** Pinned posts come first. */
async function isPinned(groupID: number, wallPostID: number): Promise<boolean> {
  const { data } = await getSocialgroupWallPosts(groupID, 0, longestPage);
  return data.entries.some(({ Id, IsPinned }) => Id === wallPostID && IsPinned);
}

const mostPages = 10;

/** The ids of what the user has written so on the post, or as an answer to the comment, with the id. */
export async function findOnWall(
  groupID: number,
  objectID: number,
  text: WrittenText,
  since: number,
): Promise<number[]> {
  const isMeant = isOwnText(text, since);
  for (let page = 0; page < mostPages; page++) {
    const { data } = await getSocialgroupWallPosts(groupID, page * longestPage, longestPage);
    const about = data.entries
      .flatMap((post) => [{ objectID: post.ObjectID, comments: post.Comments }, ...post.Comments])
      .find((one) => one.objectID === objectID);
    if (about)
      return (about.comments ?? [])
        .filter((found) =>
          isMeant({
            author: found.user?.id,
            date: found.postedOn,
            body: found.commentBody,
            video: found.videoEmbed,
            files: found.attachments.map(({ id }) => id),
          }),
        )
        .map(({ id }) => id);
    if (!data.received) break;
  }
  return [];
}

async function findPosts(groupID: number, post: WallPostDraft, since: number) {
  const isMeant = isOwnText(
    {
      body: post.Description,
      video: post.WallPostEmbedCode,
      files: [...post.WallPostImageIDs, post.WallPostRelObjectID],
    },
    since,
  );
  const { data } = await getSocialgroupWallPosts(groupID, 0, longestPage);
  const found = data.entries.filter((found) =>
    isMeant({
      author: found.Owner?.id,
      date: found.PostedOn,
      body: found.Description,
      video: found.WallPostEmbedCode,
      files: [...found.WallPostAttachment.map(({ ID }) => ID), found.WallPostFileID],
    }),
  );
  return found.map(({ Id }) => Id);
}

/** A 409 carries a text for the user. */
export const addPost = (groupID: number, post: WallPostDraft) =>
  writeOnce(
    'post',
    ['AddPost', groupID, post],
    () => restApi.post(route('AddPost', { groupID }), post),
    (since) => findPosts(groupID, post, since),
  );
export const updatePost = (
  groupID: number,
  post: WallPostDraft & { Id: number; WallPostQalvID: ''; AddFileAsResource: null },
) => restApi.put(route('UpdatePost', { groupID }), post);
export const deletePost = (objectID: number) =>
  orGone(restApi.delete(route('DeletePost', { objectID })));

/** Groups may share a name, but not an uploaded picture. */
async function findGroup({ Name, CoverImageID }: GroupSettings) {
  const { data } = await getSocialgroups();
  for (const { Id } of data.GroupList.filter(({ Title }) => Title?.trim() === Name.trim())) {
    const detail = (await getSocialgroupDetail(Id)).data;
    if (detail?.CoverImageID === CoverImageID) return detail;
  }
  return undefined;
}

export const createNewGroup = (settings: GroupSettings) =>
  makeOnce<unknown>(
    ['AddGroup', settings],
    () => restApi.post(route('Add'), settings),
    () => findGroup(settings),
  );
export const updateGroup = (settings: GroupSettings & { ObjectId: number }) =>
  restApi.put(route('Update'), settings);
export const deleteGroup = (groupID: number) =>
  orGone(restApi.delete(route('Delete', { groupID })));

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
/** Nobody has to decide about somebody who waits no longer; the lists tell what has become of them. */
const decide = (groupID: number, userID: number, query: { approve?: false } = {}) =>
  bringTo(
    () => restApi.put(route('ChangeStatus', { groupID, userID, ...query })),
    async () => (await getWaitingApprovalMembersList(groupID)).every(({ id }) => id !== userID),
  );
export const approveWaitingApproval = (groupID: number, userID: number) => decide(groupID, userID);
export const rejectWaitingApproval = (groupID: number, userID: number) =>
  decide(groupID, userID, { approve: false });
export const inviteToGroup = (groupID: number, userIds: readonly number[]) =>
  makeOnceForEach(
    ['Invite', groupID],
    userIds,
    (targets) => restApi.post(route('Invite', { groupID }), [...targets]),
    async () => {
      const { Members, Meta } = await getNonmembersList(groupID, 5000, 0);
      const others = Members.map(idOf);
      // Whoever is invited is missing among those who can be, if these are all.
      const areAll = others.length >= (Meta?.total ?? Infinity);
      return (id) => areAll && !others.includes(id);
    },
  );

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

/** The group has it, whoever added it. */
async function findResource(groupID: number, name: string, size?: number) {
  const { data } = await getSocialgroupResources(groupID, longestPage, 0, name);
  return data.entries.find(
    ({ ResourceName, ResourceFileSize }) =>
      ResourceName === name && (size === undefined || ResourceFileSize === size),
  );
}

/** Whoever chooses the same file again sends it again: it gets another id. */
export const addResourceFile = (groupID: number, file: PickedFile) =>
  onceAtATime(['upload', groupID, file.name, file.size], async () => {
    // Until it is uploaded the group can't have this file: one of that name is an older one.
    const id = Number(await uploadFile(file));
    return makeOnce<unknown>(
      ['AddResource', groupID, file.name, file.size],
      () => addResource(groupID, id),
      () => findResource(groupID, file.name, file.size),
    );
  });
/** A link is called by its address. */
export const addResourceLink = (GroupID: number, ResourceUrl: string) =>
  makeOnce<unknown>(
    ['AddResource', GroupID, ResourceUrl],
    () => restApi.post(route('AddResource'), { GroupID, ResourceUrl, ResourceName: ResourceUrl }),
    () => findResource(GroupID, ResourceUrl),
  );
export const deleteResource = (groupID: number, objectID: number) =>
  orGone(restApi.delete(route('DeleteResource', { groupID, objectID })));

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
