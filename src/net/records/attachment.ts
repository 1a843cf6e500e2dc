import type { AttachmentType } from '@/core/enumerations';

export interface AttachmentRecord {
  id: number;
  attachmentName: string;
  /** A MIME type, or "url" for a link. */
  fileType: string;
  /** Bytes; -1 when unknown. */
  size?: number;
  /** Where to load it from, or the link itself. */
  fileUrl?: string | null;
  /** Servers spell it either way. */
  PreviewUrl?: string | null;
  previewUrl?: string | null;
  isImage?: boolean;
  courseName?: string | null;
  submitDate?: string | null;
  /** Only what belongs to a group says so. */
  CanDeleteResource?: boolean;
  /** Added by the app. */
  attachmentType?: AttachmentType;
}
