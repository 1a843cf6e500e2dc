import { useState } from 'react';
import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, DialogHeader, hide, type DataOf } from '@/core/modal';
import { store } from '@/core/store';
import { MultilineField } from '@/core/ui/form/MultilineField';

/** Asks what is wrong. It stays, with the text, until the caller shows what came of it. */
export default function ComplaintModal({ data: { func, id } }: { data: DataOf<'complaint'> }) {
  const { complain, complainWhy, send, cancel } = useLanguage();
  const [text, setText] = useState('');
  const [isSending, setSending] = useState(false);
  const complainOnce = async () => {
    setSending(true);
    await func(id, text);
    setSending(false);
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
          <DialogButton look="plain" label={cancel} onPress={() => store.dispatch(hide())} />
        </>
      }
    >
      <DialogHeader>{complain}</DialogHeader>
      <MultilineField autoFocus value={text} onChangeText={setText} placeholder={complainWhy} />
    </DialogCard>
  );
}
