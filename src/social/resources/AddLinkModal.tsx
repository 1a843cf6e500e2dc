/*
 * Asks for the address of a link. The add button and the keyboard's submit key both run submit,
 * which awaits the addLink given in the dialog's data and closes on true; on false the text
 * remains for another try.
 */
import { useState } from 'react';
import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, DialogHeader, useHeldDialog, type DataOf } from '@/core/modal';
import { Field } from '@/core/ui/form/Field';

/** Answers whether it is added. */
type AddLink = (address: string) => Promise<boolean>;

declare module '@/core/modal/kinds' {
  interface ModalData {
    addLink: { addLink: AddLink };
  }
}

/** Stays, with the address, until that is added. */
export default function AddLinkModal({ data }: { data: DataOf<'addLink'> }) {
  const { addLink, add, cancel } = useLanguage();
  const [link, setLink] = useState('');
  // The flag turns true once something other than spaces is typed. The close returned here serves
  // both cancelling and a successful submit.
  const close = useHeldDialog(link.trim() !== '');
  const submit = async () => {
    // The text goes out as typed; trimming and checking are left to the callback.
    if (await data.addLink(link)) close();
  };
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton look="outlined" label={add} onPress={() => void submit()} />
          <DialogButton look="plain" label={cancel} onPress={close} />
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
        onSubmitEditing={() => void submit()}
      />
    </DialogCard>
  );
}
