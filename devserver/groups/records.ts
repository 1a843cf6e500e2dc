/*
 * Turns the groups' posts, comments and files into the records that the app receives. `postRecord`
 * is the way in for a post: it gathers the people once and hands them down to `commentRecord`,
 * which calls itself for answers. Both ask `standingOf` what the calling user may do and how the
 * likes stand, so one and the same post gives different records to different users.
 */
import type { AttachmentRecord, AuthorRecord, WallComment, WallPost } from '../../src/net/records';
import type { Colleague } from '../company/colleagues';
import { photoAddress } from '../keys';
import { likesOf } from '../learning/likes';
import type { Call } from '../rest/routes';
import type { Comment, Group, GroupFile, Post } from './model';
import { everybodyIn, rightsIn } from './standing';

export const authorRecord = (person: Colleague): AuthorRecord => ({
  id: person.userID,
  name: person.userName,
  surname: person.userSurname,
  PhotoURL: photoAddress(person.userID),
  userproperties: [{ value: person.title }],
});

/**
 * Addresses that begin with http: or https: stay as they are; others get the call's address in
 * front. Only `fileUrl` is completed, while `previewUrl` goes out as it is stored.
 */
export const fileRecord = ({ address }: Call, file: GroupFile): AttachmentRecord => ({
  ...file,
  fileUrl: /^https?:/.test(file.fileUrl) ? file.fileUrl : address + file.fileUrl,
});

/** What the user may do with a text, and who likes it. */
function standingOf(call: Call, group: Group, { author, objectID, likes }: Comment) {
  // Whoever can't act has no rights at all here, not even over a text of their own, as with plain
  // members of group 506. A manager may delete what others wrote but not edit it.
  const { canAct, isManager } = rightsIn(group, call.person);
  const isOwn = author === call.person.userID;
  return {
    canEdit: canAct && isOwn,
    canDelete: canAct && (isOwn || isManager),
    canComplain: canAct,
    canLike: canAct,
    ...likesOf(call, objectID, likes),
  };
}

function commentRecord(call: Call, group: Group, comment: Comment, people: Colleague[]) {
  const standing = standingOf(call, group, comment);
  // The author must be among `people`; otherwise `authorRecord` fails on undefined.
  const author = people.find(({ userID }) => userID === comment.author)!;
  // A comment without answers has `comments` undefined instead of an empty list, unlike `Comments`
  // of a post.
  const record: WallComment = {
    id: comment.id,
    objectID: comment.objectID,
    user: authorRecord(author),
    userproperties: [{ value: author.title }],
    commentBody: comment.text,
    hasHTMLContent: comment.isHtml,
    videoEmbed: comment.embedCode ?? '',
    postedOn: comment.writtenOn,
    attachments: comment.files.map((file) => fileRecord(call, file)),
    userCanEdit: standing.canEdit,
    userCanDelete: standing.canDelete,
    userCanComplain: standing.canComplain,
    userCanLike: standing.canLike,
    userHasLiked: standing.userHasLiked,
    userHasDisliked: false,
    numberOfLikes: standing.numberOfLikes,
    numberOfDislikes: 0,
    comments: comment.comments.length
      ? comment.comments.map((answer) => commentRecord(call, group, answer, people))
      : undefined,
  };
  return record;
}

export function postRecord(call: Call, group: Group, post: Post): WallPost {
  const people = everybodyIn(call.world, call.company);
  const standing = standingOf(call, group, post);
  // The position of `...post.about` matters: it replaces the -1 defaults above it, but can't touch
  // the rights, likes and comments below it. A post that has only a `WallPostQalvID` therefore
  // keeps -1 as its object type.
  return {
    Id: post.id,
    ObjectID: post.objectID,
    Owner: authorRecord(people.find(({ userID }) => userID === post.author)!),
    PostedOn: post.writtenOn,
    Description: post.text,
    HasHTMLContent: post.isHtml,
    WallPostRelObjectType: -1,
    WallPostRelObjectID: -1,
    WallPostRelReferenceID: -1,
    WallPostFileID: post.files[0]?.id ?? -1,
    WallPostAttachment: post.pictures.map(({ id, fileType, previewUrl }) => ({
      ID: id,
      FileType: fileType,
      PreviewUrl: previewUrl!,
    })),
    Attachments: post.files.map((file) => fileRecord(call, file)),
    WallPostEmbedCode: post.embedCode ?? '',
    WallPostQalvID: '-1',
    ...post.about,
    IsPinned: post.isPinned,
    CanPin: rightsIn(group, call.person).isManager,
    UserCanLike: standing.canLike,
    UserCanComment: standing.canLike,
    UserCanEdit: standing.canEdit,
    UserCanDelete: standing.canDelete,
    UserCanComplain: standing.canComplain,
    UserHasLiked: standing.userHasLiked,
    UserHasDisliked: false,
    NumberOfLikes: standing.numberOfLikes,
    NumberOfDislikes: 0,
    Comments: post.comments.map((comment) => commentRecord(call, group, comment, people)),
  };
}
