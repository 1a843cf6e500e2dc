import type { PostPicture } from '@/core/text';
import type { AttachmentRecord, WallPost } from '@/net/records';

type Files = Pick<WallPost, 'WallPostAttachment' | 'Attachments' | 'WallPostFileID'>;

/** What is attached to a post: its pictures, and a file that is none. */
export function filesOf(post: Files): { images: PostPicture[]; file?: AttachmentRecord } {
  const images: PostPicture[] = post.WallPostAttachment.filter(({ FileType }) =>
    FileType.includes('image/'),
  );
  const file = post.Attachments.find(({ id }) => id === post.WallPostFileID);
  if (!file) return { images };
  // A picture can have been attached as the post's file.
  const isPicture = file.fileType.includes('image/');
  return isPicture ? { images: [...images, file] } : { images, file };
}
