/*
 * Calls editComment for a comment with and without a list of answers, and compares the params that
 * reach the spied NavigationService.navigate.
 */
import { NavigationService } from '@/core/navigation';
import type { SocialgroupDetail, WallComment } from '@/net/records';
import { editComment } from './writer';

const file = { id: 4, attachmentName: 'a.txt', fileType: 'text/plain' };
const picture = { id: 5, attachmentName: 'b.png', fileType: 'image/png' };
const comment = {
  ...{ id: 9, objectID: 9, commentBody: '<p>Hi</p>', user: { id: 7 } },
  attachments: [picture, file],
} as WallComment;

// An empty list of answers still expects level 2; only a missing list expects 3.
test.each([
  [undefined, 3],
  [[], 2],
])('a comment with the answers %j is edited with its files', (comments, postHierarchy) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
  const parent = { parentId: 1, objectId: 2 };
  const group = { Id: 3 } as SocialgroupDetail;
  editComment(group, () => undefined, { ...comment, comments }, parent);
  // The picture and the text file share one `attachments` list but are expected apart, as `images`
  // and `file`.
  expect(navigate.mock.lastCall?.[1]).toMatchObject({
    postOrCommentWriteParams: {
      ...{ groupId: 3, isNew: false, postHierarchy },
      data: { ...parent, postId: 9, images: [picture], file, video: null },
    },
  });
});
