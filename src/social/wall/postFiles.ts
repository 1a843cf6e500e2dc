import type { PostPicture } from '@/core/text';
import type { AttachmentRecord, WallPost } from '@/net/records';
import { isPicture } from '@/posts';

type Files = Pick<WallPost, 'WallPostAttachment' | 'Attachments' | 'WallPostFileID'>;

/** What is attached to a post: its pictures, and a file that is none. */
export function filesOf(post: Files): { images: PostPicture[]; file?: AttachmentRecord } {
  const images: PostPicture[] = post.WallPostAttachment.filter(
    ({ FileType }) => !FileType || FileType.includes('image/'),
  );
  const file = post.Attachments.find(({ id }) => id === post.WallPostFileID);
  if (!file) return { images };
  // A picture can have been attached as the post's file.
  return isPicture(file) ? { images: [...images, file] } : { images, file };
}

/** The same for the writer, who must send back all that the post is to keep. */
export function draftFilesOf(post: Files): ReturnType<typeof filesOf> {
  const { images, file } = filesOf({ ...post, WallPostAttachment: [] });
  return { images: [...post.WallPostAttachment, ...images], file };
}
