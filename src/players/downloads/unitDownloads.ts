import { activityUnitTypes } from '@/core/enumerations';
import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { setDownloadedState, type DownloadedItem } from '@/core/store/activity';
import { delDownloadedItem } from '@/core/store/downloads';
import { download } from '@/net/downloads';
import { failureText } from '@/net/failure';
import type { UnitRecord } from '@/net/records';
import { removeFile, sizeOfFile } from '@/platform/downloads';
import { handlePermission } from '@/platform/permissions';
import { fetchPartsFor } from './offlineParts';

interface UnitDownloadRequest {
  /** The `unitID`. */
  id: number;
  /** The unit's display kind: video or PDF. */
  fileContentType: number;
  fileUrl: string;
  /** What it is stored as. */
  attachmentName: string;
  image: string;
  title: string;
  subtitle: string;
  type: number;
  typeName: string;
  fileType?: string;
}

/** Phones may empty the folder of the videos when they run out of room. */
export const pathOfUnitFile = ({
  fileContentType,
  fileName,
}: Pick<DownloadedItem, 'fileContentType' | 'fileName'>): string =>
  `${fileContentType === activityUnitTypes.video ? 'cache' : 'documents'}/${fileName}`;

const megabytes = (bytes: number): string => (bytes / 1024 ** 2).toFixed(1);

/** From 0 to 1; a small or unknown total tells nothing. */
export function partOf(received: string, total?: string): number {
  const part = Number(received) / Number(total);
  return Number.isFinite(part) ? Math.min(1, Number(part.toFixed(1))) : 0;
}

const recordOf = (id: number) => store.getState().activity.downloadedList.activities[id];

/** Milliseconds between two looks at a running download. */
const pace = 200;

/** Ends when the record goes, whoever takes it away: a cancel, a sign-out, the end of a course. */
async function transfer(record: DownloadedItem, fileUrl: string, path: string): Promise<void> {
  const id = Number(record.id);
  const ending = new AbortController();
  const stopWatching = store.subscribe(() => recordOf(id) ?? ending.abort());
  let toldAt = 0;
  const onProgress = (bytes: number, allBytes?: number) => {
    if (ending.signal.aborted || Date.now() - toldAt < pace) return;
    toldAt = Date.now();
    const received = megabytes(bytes);
    const total = allBytes === undefined ? undefined : megabytes(allBytes);
    const percentage = partOf(received, total);
    store.dispatch(setDownloadedState({ ...record, percentage, received, total, size: total }));
  };
  try {
    await fetchPartsFor(record.unit);
    await download(fileUrl, path, { signal: ending.signal, onProgress });
    const size = await sizeOfFile(path).then(megabytes, () => undefined);
    stopWatching();
    if (ending.signal.aborted) return void removeFile(path).catch(() => undefined);
    const { received: _, total: __, ...rest } = record;
    store.dispatch(
      setDownloadedState({ ...rest, state: 'FINISHED', percentage: 1, fileUri: path, size }),
    );
  } catch (reason) {
    stopWatching();
    const isCanceled = ending.signal.aborted;
    if (!isCanceled) store.dispatch(delDownloadedItem(id));
    tellFailure(id, isCanceled ? undefined : failureText(reason));
  }
}

/** Only whoever watches the download learns of its end. */
function tellFailure(id: number, text?: string): void {
  const { modalType, data } = store.getState().modal;
  if (modalType !== modals.downloadProgress || (data as { id?: number } | null)?.id !== id) return;
  store.dispatch(text === undefined ? hide() : show(modals.error, { text }));
}

/** Begins to load a unit's file for offline use; its record and the dialog tell how it goes on. */
export async function downloadUnitFile(
  { fileUrl, attachmentName, fileType = 'mp4', ...request }: UnitDownloadRequest,
  unit: UnitRecord,
  path: string,
): Promise<void> {
  if (!(await handlePermission('storage')))
    return void store.dispatch(show(modals.permissionDenied, { type: 'storage' }));
  store.dispatch(show(modals.downloadProgress, { id: request.id }));
  if (recordOf(request.id)) return;
  const record: DownloadedItem = {
    ...request,
    fileName: attachmentName,
    fileType,
    unit,
    state: 'DOWNLOADING',
    percentage: 0,
    received: '0',
  };
  store.dispatch(setDownloadedState(record));
  void transfer(record, fileUrl, path);
}
