import type { AttachmentType } from '@/core/enumerations';
import { code, flag, needed, number, or, record, text, type RecordOf } from '../schema';

export const attachmentRecord = record({
  id: needed(number),
  attachmentName: or(text, ''),
  /** A MIME type, or "url" for a link. */
  fileType: or(text, ''),
  /** Bytes; -1 when unknown. */
  size: number,
  /** Where to load it from, or the link itself. */
  fileUrl: text,
  /** Servers spell it either way. */
  PreviewUrl: text,
  previewUrl: text,
  isImage: flag,
  courseName: text,
  submitDate: text,
  /** Only what belongs to a group says so. */
  CanDeleteResource: flag,
  /** Added by the app. */
  attachmentType: code<AttachmentType>(),
});
export type AttachmentRecord = RecordOf<typeof attachmentRecord>;
