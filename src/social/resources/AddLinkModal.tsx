import { useState } from 'react';
import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, DialogHeader, runThenHide, type DataOf } from '@/core/modal';
import { Field } from '@/core/ui/form/Field';

/** Whoever opened it checks the address, and closes the dialog. */
export default function AddLinkModal({ data }: { data: DataOf<'addLink'> }) {
  const { addLink, add, cancel } = useLanguage();
  const [link, setLink] = useState('');
  const submit = () => data.addLink(link);
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton look="outlined" label={add} onPress={submit} />
          <DialogButton look="plain" label={cancel} onPress={() => runThenHide()} />
        </>
      }
    >
      <DialogHeader>{addLink}</DialogHeader>
      <Field
        autoFocus
        value={link}
        onChangeText={setLink}
        placeholder="https://..."
        aria-label={addLink}
        keyboardType="url"
        onSubmitEditing={submit}
      />
    </DialogCard>
  );
}
