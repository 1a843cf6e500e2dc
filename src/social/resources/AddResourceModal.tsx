import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, modals, runThenHide, show, type DataOf } from '@/core/modal';
import { store } from '@/core/store';
import './kinds';

/** Asks whether a file or a link is to be added. */
export default function AddResourceModal({ data }: { data: DataOf<'addResource'> }) {
  const { addFile, addLink, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          {!data.hideFile && (
            // It stays for whoever cancels their choice of a file.
            <DialogButton look="outlined" label={addFile} onPress={data.addFile} />
          )}
          <DialogButton
            look="outlined"
            label={addLink}
            onPress={() => void store.dispatch(show(modals.addLink, { addLink: data.addLink }))}
          />
          <DialogButton look="plain" label={cancel} onPress={() => runThenHide()} />
        </>
      }
    />
  );
}
