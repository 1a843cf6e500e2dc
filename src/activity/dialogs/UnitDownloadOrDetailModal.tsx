import { useLanguage } from '@/core/language';
import { areDownloadsOpen } from '@/core/session/switches';
import { DialogButton, DialogCard, runThenHide, type DataOf } from '@/core/modal';
import './kinds';

/** The three-dots menu of a unit. */
export default function UnitDownloadOrDetailModal({
  data,
}: {
  data: DataOf<'unitDownloadOrDetail'>;
}) {
  const { download, seeDetail, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          {data.DownloadOpen && areDownloadsOpen() && (
            <DialogButton
              label={download}
              disabled={Boolean(data.already_dowloaded)}
              onPress={() => runThenHide(data.download_func)}
            />
          )}
          {data.GoToDetail && (
            <DialogButton label={seeDetail} onPress={() => runThenHide(data.seeDetail_func)} />
          )}
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    />
  );
}
