/*
 * Checks which route and body `send` hands to the REST layer for wall posts, answers and task
 * comments, both new and edited. Each row pairs writer parameters and a draft with the expected
 * request; the mocked `post` and `put` record into one array, so a wrong verb, an extra request or
 * a changed field fails the comparison. The parameter fixtures spread one another, so a change to
 * `post` also reaches `comment` and `activity`.
 */
import { restApi } from '@/net/rest';
import type { WriterParams } from './params';
import { send, type Written } from './send';

/**
 * One picture carries `id` as a string and the other `ID` as a number; both must arrive as
 * numbers, in order: [5, 6].
 */
const full: Written = {
  text: 'Hi @Eli',
  items: [{ label: '@Eli', position: 3, id: '34', uuid: 'u', type: 1, referenceID: 12 }],
  images: [
    { id: '5', fileUrl: 'blob:1' },
    { ID: 6, PreviewUrl: 'previews?of=6' },
  ],
  video: '<iframe>',
  file: { id: 7, attachmentName: 'a.pdf', fileType: 'application/pdf' },
};
const bare: Written = { text: '', items: [], images: [] };
const text = '<p>Hi @[1#12#Eli#u#34]</p>';

const wall = { headerTitle: '', onRefresh: () => undefined, forGroup: true, groupId: 3 };
const data = { images: [], postId: 8, objectId: 9 };
const post: WriterParams = { ...wall, postHierarchy: 1, isNew: true, data };
/**
 * A hierarchy of 3 makes this a comment although `forGroup` is still true.
 */
const comment: WriterParams = { ...post, postHierarchy: 3, data: { ...data, repliesTo: 4 } };
/**
 * Here the hierarchy stays 1, and `forGroup: false` alone leads to the comment route.
 */
const activity: WriterParams = { ...post, forGroup: false, data: { ...data, userUnitId: 2 } };

const fullPost = {
  ...{ Description: text, WallPostImageIDs: [5, 6], WallPostRelObjectID: 7 },
  ...{ WallPostEmbedCode: '<iframe>', MentionedObjects: ['34'] },
};
const barePost = {
  ...{ Description: '<p></p>', WallPostImageIDs: [], WallPostRelObjectID: -1 },
  ...{ WallPostEmbedCode: '', MentionedObjects: [] },
};
const fullComment = {
  ...{ commentBody: text, objectID: 9, VideoEmbed: '<iframe>', Images: [5, 6], File: 7 },
  MentionedObjects: ['34'],
};
/**
 * Leaves out `VideoEmbed`, `File` and `repliesTo`, which each row adds: an absent video is '' in a
 * group but null on a task.
 */
const bareComment = { commentBody: '<p></p>', objectID: 9, Images: [], MentionedObjects: [] };

test.each<[string, WriterParams, Written, string, object]>([
  ['a post', post, full, 'post socialgroups/AddPost?groupID=3', fullPost],
  ['a bare post', post, bare, 'post socialgroups/AddPost?groupID=3', barePost],
  [
    'an edited post',
    { ...post, isNew: false },
    bare,
    'put socialgroups/UpdatePost?groupID=3',
    { ...barePost, WallPostQalvID: '', AddFileAsResource: null, Id: 8 },
  ],
  ['an answer', comment, full, 'post /comments/AddComment', { ...fullComment, repliesTo: 4 }],
  [
    'an edited answer',
    { ...comment, isNew: false },
    bare,
    'put /comments/UpdateComment/8',
    { ...bareComment, repliesTo: 4, VideoEmbed: '', File: null },
  ],
  [
    'a comment on a task',
    activity,
    bare,
    'post /comments/AddComment',
    { ...bareComment, repliesTo: null, VideoEmbed: null, File: null, userUnitID: 2 },
  ],
])('%s is sent in its own form', async (_, params, written, request, body) => {
  // A fresh array for each row; the spies get a new implementation below so that they write to
  // this one.
  const sent: unknown[] = [];
  for (const method of ['post', 'put'] as const)
    jest.spyOn(restApi, method).mockImplementation(async (route, content) => {
      sent.push(`${method} ${route}`, content);
      return { data: true } as never;
    });
  await send(params, written);
  expect(sent).toEqual([request, body]);
});
