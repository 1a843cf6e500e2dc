import type { AttachmentRecord } from '@/net/records';
import type { EmbedCode } from '@/net/comments';

declare module '@/core/modal/kinds' {
  interface ModalData {
    attachmentPicker: {
      /** Those that the text has by now, also one that was added as a file. */
      numberOfAddedImages: number;
      canAttachingImage: boolean;
      postContainsAFile: boolean;
      /** The text can have no file. */
      hideFile: boolean;
      /** Takes a video. */
      func0: (video: EmbedCode) => void;
      /** Takes each picture when it is uploaded. */
      func1: (picture: { fileUrl: string; id: string }) => void;
      /** Takes the uploaded file. */
      func2: (file: AttachmentRecord) => void;
    };
    addVideoLink: { func0: (video: EmbedCode) => void };
  }
}
