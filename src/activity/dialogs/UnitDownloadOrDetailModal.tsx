import { useLanguage } from '@/core/language';
import { MenuDialog, runThenHide, type DataOf } from '@/core/modal';
import { areDownloadsOpen } from '@/core/rules/switches';

/** The three-dots menu of a unit. */
export default function UnitDownloadOrDetailModal({
  data,
}: {
  data: DataOf<'unitDownloadOrDetail'>;
}) {
  const { download, seeDetail } = useLanguage();
  return (
    <MenuDialog
      entries={[
        data.DownloadOpen &&
          areDownloadsOpen() && {
            label: download,
            disabled: Boolean(data.already_dowloaded),
            onPress: () => runThenHide(data.download_func),
          },
        data.GoToDetail && { label: seeDetail, onPress: () => runThenHide(data.seeDetail_func) },
      ]}
    />
  );
}
