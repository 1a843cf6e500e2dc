/*
 * Takes a written complaint and hands it, with the id the dialog was opened for, to the function
 * in its data. The typed text and the flag for a running delivery live here; the send button is
 * off while the text is blank or an answer is awaited.
 */
import { useState } from 'react';
import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, DialogHeader, useHeldDialog, type DataOf } from '@/core/modal';
import { MultilineField } from '@/core/ui/form/MultilineField';

declare module '@/core/modal/kinds' {
  interface ModalData {
    complaint: {
      id: number;
      /** Answers whether it was delivered. */
      func: (id: number, text: string) => Promise<boolean>;
    };
  }
}

/** Asks what is wrong. It stays, with the text, until that has arrived. */
export default function ComplaintModal({ data: { func, id } }: { data: DataOf<'complaint'> }) {
  const { complain, complainWhy, send, cancel } = useLanguage();
  const [text, setText] = useState('');
  const [isSending, setSending] = useState(false);
  const close = useHeldDialog(text.trim() !== '');
  const complainOnce = async () => {
    setSending(true);
    // The text goes out as typed, since trimming only decides whether there is anything to send.
    // On false the dialog stays open and the button works again for another try.
    const isDelivered = await func(id, text);
    setSending(false);
    if (isDelivered) close();
  };
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton
            label={send}
            disabled={isSending || !text.trim()}
            onPress={() => void complainOnce()}
          />
          <DialogButton look="plain" label={cancel} onPress={close} />
        </>
      }
    >
      <DialogHeader>{complain}</DialogHeader>
      <MultilineField autoFocus value={text} onChangeText={setText} placeholder={complainWhy} />
    </DialogCard>
  );
}
