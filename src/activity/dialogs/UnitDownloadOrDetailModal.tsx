/*
 * Builds a unit's menu from two possible entries, download and detail. An entry that doesn't apply
 * goes into the list as a falsy value, which MenuDialog leaves out.
 */
import { useLanguage } from '@/core/language';
import { MenuDialog, runThenHide, type DataOf } from '@/core/modal';
import { areDownloadsOpen } from '@/core/rules/switches';
import type { DownloadedItem } from '@/core/store/activity';

declare module '@/core/modal/kinds' {
  interface ModalData {
    unitDownloadOrDetail: {
      download_func: () => void;
      seeDetail_func: () => void;
      /**
       * Only its presence counts: a stored item disables the download entry, and none of its
       * fields are read.
       */
      already_dowloaded?: DownloadedItem;
      /** The unit may be downloaded, where the company lets its people do so. */
      DownloadOpen: boolean;
      GoToDetail: boolean;
    };
  }
}

/** The three-dots menu of a unit. */
export default function UnitDownloadOrDetailModal({
  data,
}: {
  data: DataOf<'unitDownloadOrDetail'>;
}) {
  // Downloading needs both the opener's DownloadOpen and the general switch, which is asked anew
  // at each render. A unit that is already stored keeps its entry, but disabled.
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
