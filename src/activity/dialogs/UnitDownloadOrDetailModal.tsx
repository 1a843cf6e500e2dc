import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, runThenHide, type DataOf } from '@/core/modal';
import './kinds';

/** The three-dots menu of a unit. */
export default function UnitDownloadOrDetailModal({ data }: { data: DataOf<42> }) {
  const { seeDetail, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          {data.GoToDetail && (
            <DialogButton label={seeDetail} onPress={() => runThenHide(data.seeDetail_func)} />
          )}
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    />
  );
}
