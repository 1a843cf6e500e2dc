import { attachmentType } from '@/core/enumerations';
import type { AttachmentRecord, ThreadComment, WallComment } from '@/net/records';

const isPicture = ({ fileType }: AttachmentRecord) => fileType.includes('image/');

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
