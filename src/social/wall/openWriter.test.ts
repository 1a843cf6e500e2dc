/*
 * Checks what the writer screen is given when a comment or a post is edited.
 * NavigationService.navigate is replaced by a spy, so no screen opens, and the params are read
 * from its latest call.
 */
import { NavigationService } from '@/core/navigation';
import type { SocialgroupDetail, WallComment, WallPost } from '@/net/records';
import { editComment, writePost } from './openWriter';

const file = { id: 4, attachmentName: 'a.txt', fileType: 'text/plain' };
const picture = { id: 5, attachmentName: 'b.png', fileType: 'image/png' };
const comment = {
  ...{ id: 9, objectID: 9, commentBody: '<p>Hi</p>', hasHTMLContent: true, user: { id: 7 } },
  attachments: [picture, file],
} as WallComment;

// Whether the list of answers exists decides the level, not its length: an empty list still marks
// a comment (2), a missing one an answer (3).
test.each([
  [undefined, 3],
  [[], 2],
])('a comment with the answers %j is edited with its files', (comments, postHierarchy) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
  const parent = { parentId: 1, objectId: 2 };
  const group = { Id: 3 } as SocialgroupDetail;
  editComment(group, () => undefined, { ...comment, comments }, parent);
  // `video` has to be null here; undefined would not match. Keys that aren't listed are ignored.
  expect(navigate.mock.lastCall?.[1]).toMatchObject({
    postOrCommentWriteParams: {
      ...{ groupId: 3, isNew: false, postHierarchy },
      data: { ...parent, postId: 9, images: [picture], file, video: null },
    },
  });
});

test.each([
  [true, '1 &lt; 2'],
  [false, '1 < 2'],
])('a text whose HTML flag is %s goes to the writer as %j', (isHtml, commentBody) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
  const group = { Id: 3 } as SocialgroupDetail;
  const stored = '1 &lt; 2';
  const files = { WallPostAttachment: [], Attachments: [] };
  const post = { Id: 1, Description: stored, HasHTMLContent: isHtml, ...files } as unknown;
  const edited = { postOrCommentWriteParams: { data: { commentBody } } };
  writePost(group, () => undefined, post as WallPost);
  expect(navigate.mock.lastCall?.[1]).toMatchObject(edited);
  // The same stored text and flag, now on a comment: both kinds must reach the writer with the
  // same body. `lastCall` then belongs to editComment, no longer to writePost.
  const own = { ...comment, commentBody: stored, hasHTMLContent: isHtml };
  editComment(group, () => undefined, own, {});
  expect(navigate.mock.lastCall?.[1]).toMatchObject(edited);
});
