import type { PostPicture } from '@/core/text';
import type { AttachmentRecord, WallPost } from '@/net/records';
import { recordsOf } from '@/net/recordsOf';

type Files = Pick<WallPost, 'WallPostAttachment' | 'Attachments' | 'WallPostFileID'>;

/** What is attached to a post: its pictures, and a file that is none. */
export function filesOf(post: Files): { images: PostPicture[]; file?: AttachmentRecord } {
  const images: PostPicture[] = recordsOf(post.WallPostAttachment).filter(({ FileType }) =>
    String(FileType).includes('image/'),
  );
  const file = recordsOf(post.Attachments).find(({ id }) => id === post.WallPostFileID);
  if (!file) return { images };
  // A picture can have been attached as the post's file.
  const isPicture = String(file.fileType).includes('image/');
  return isPicture ? { images: [...images, file] } : { images, file };
}
