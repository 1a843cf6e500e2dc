import { attachmentType } from '@/core/enumerations';
import type { AttachmentRecord, ThreadComment, WallComment } from '@/net/records';

/** Servers may leave out the type of a picture; only pictures have a preview. */
export const isPicture = (file: AttachmentRecord): boolean =>
  file.fileType
    ? file.fileType.includes('image/')
    : Boolean(file.isImage || file.PreviewUrl || file.previewUrl);

/** What is attached to a comment, by its kind. */
export function mediaOf({ attachments, videoEmbed }: ThreadComment) {
  const files = attachments.filter((one): one is AttachmentRecord => 'id' in one);
  return {
    pictures: files.filter((one) => one.attachmentType === attachmentType.image),
    file: files.find((one) => one.attachmentType === attachmentType.file),
    videoEmbed,
  };
}

/** The same of a comment on a wall, whose attachments don't tell what they are for. */
export function wallMediaOf({ attachments: files, videoEmbed }: WallComment) {
  return {
    pictures: files.filter(isPicture),
    file: files.findLast((one) => !isPicture(one)),
    videoEmbed,
  };
}

/** A picture that was attached as a file is shown among the others. */
export function withPictureFile({ pictures, file, videoEmbed }: ReturnType<typeof mediaOf>) {
  return file && isPicture(file)
    ? { pictures: [file, ...pictures], videoEmbed }
    : { pictures, file, videoEmbed };
}
