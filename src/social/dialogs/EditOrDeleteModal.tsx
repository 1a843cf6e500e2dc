import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, runThenHide, type DataOf } from '@/core/modal';
import './kinds';

export default function EditOrDeleteModal({ data }: { data: DataOf<'editOrDelete'> }) {
  const { adjust, delete: remove, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton
            look="outlined"
            label={adjust}
            onPress={() => runThenHide(data.changeFunc)}
          />
          <DialogButton
            look="outlined"
            label={remove}
            onPress={() => runThenHide(() => data.deleteFunc(''))}
          />
          <DialogButton look="plain" label={cancel} onPress={() => runThenHide()} />
        </>
      }
    />
  );
}
