/*
 * Sends one chosen file and keeps its progress as state for the screen to draw. The abort signal
 * of the running upload guards what follows each wait: once it is aborted, by `cancel` or by
 * unmounting, a late answer sets no state, calls no `onSent` and shows no error.
 */
import { useEffect, useRef, useState } from 'react';
import { chooseFiles } from '@/core/ui/form/chooseFiles';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { failureText } from '@/net/failure';
import { refusalOf, uploadFile } from '@/net/files';
import type { AttachmentRecord } from '@/net/records';
import { getAttachmentInfo } from '@/net/tasks';

/** A file on its way to the server. */
export interface Upload {
  name: string;
  /** From 0 to 1. */
  part: number;
}

/** Lets the user choose a file and sends it at once; one at a time. */
export function useUpload(onSent: (file: AttachmentRecord) => void) {
  const [upload, setUpload] = useState<Upload>();
  const running = useRef<AbortController>(null);
  const cancel = () => {
    running.current?.abort();
    running.current = null;
    setUpload(undefined);
  };
  useEffect(() => () => running.current?.abort(), []);

  async function choose(): Promise<void> {
    const [file] = await chooseFiles('documents');
    // Checked after the chooser has closed, because an upload may have begun while it stood open;
    // the new file is then dropped.
    if (!file || running.current) return;
    const { name } = file;
    const { signal } = (running.current = new AbortController());
    const showPart = (part: number) => !signal.aborted && setUpload({ name, part });
    showPart(0);
    try {
      const id = await uploadFile(file, { signal, onProgress: showPart });
      const { attachment } = await getAttachmentInfo(Number(id));
      if (!signal.aborted) onSent(attachment);
    } catch (reason) {
      const text = refusalOf(reason) ?? failureText(reason);
      if (!signal.aborted) store.dispatch(show(modals.error, { text }));
    }
    // Success and failure both free the ref here. After an abort this is skipped, or it would stop
    // an upload begun since.
    if (!signal.aborted) cancel();
  }
  return { upload, choose, cancel };
}
