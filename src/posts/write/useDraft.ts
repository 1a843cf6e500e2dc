/*
 * Holds a draft while it is edited: the text in a ref, the attachments in state. `write` receives
 * each text, `attach` opens the picker with callbacks that fill the state, and `current` joins
 * both into what `send` takes. `isChanged` compares the draft with what it started from.
 */
import { useCallback, useRef, useState } from 'react';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { isPicture } from '../comments/mediaOf';
import type { MentionedText } from './mentionItem';
import type { DraftPicture, WriterParams } from './params';
import type { Written } from './send';
import { mostPictures } from './uploads';

/** What is put together on the screen: its text, and what is attached. */
export function useDraft({ data, fileCanBeAttached }: WriterParams) {
  // The text isn't drawn from here: a key mustn't wait for the rest of the screen.
  const written = useRef<MentionedText>({ text: '', items: [] });
  // The first text passed to `write`, kept as the baseline for `isTextChanged`.
  const begun = useRef<MentionedText>(undefined);
  const [isTextChanged, setTextChanged] = useState(false);
  const [images, setImages] = useState(data.images);
  const [file, setFile] = useState(data.file);
  const [video, setVideo] = useState({ code: data.video, preview: data.video });

  const attach = () => {
    // An attached file that is a picture uses one of the places: 9 images and such a file make 10,
    // and no more can be added.
    const numberOfAddedImages = images.length + (file && isPicture(file) ? 1 : 0);
    store.dispatch(
      show(modals.attachmentPicker, {
        numberOfAddedImages,
        canAttachingImage: numberOfAddedImages < mostPictures,
        postContainsAFile: Boolean(file),
        hideFile: !fileCanBeAttached,
        func0: ({ embedCode, mobileVideoPreviewCode }) =>
          setVideo({ code: embedCode, preview: mobileVideoPreviewCode || embedCode }),
        // Several pictures can arrive from one opening of the picker; appending to the `images` of
        // that render would lose the earlier ones.
        func1: (picture) => setImages((others) => [...others, picture]),
        func2: setFile,
      }),
    );
  };

  return {
    write: useCallback((next: MentionedText) => {
      begun.current ??= next;
      written.current = next;
      // Returning to the original text clears the flag again.
      setTextChanged(next.text !== begun.current.text);
    }, []),
    isChanged:
      isTextChanged || images !== data.images || file !== data.file || video.code !== data.video,
    current: (): Written => ({ ...written.current, images, file, video: video.code }),
    attach,
    attachments: {
      images,
      file,
      preview: video.preview,
      // Pictures are matched by identity. The filtered array is a new one, so adding and then
      // removing a picture still counts as a change.
      onRemoveImage: (image: DraftPicture) =>
        setImages((others) => others.filter((other) => other !== image)),
      onRemoveVideo: () => setVideo({ code: null, preview: null }),
      onRemoveFile: () => setFile(null),
    },
  };
}
