import { pickFiles, type FileSource, type PickedFile } from '@/platform/pickFile';
import { modals, show } from '../../modal';
import { store } from '../../store';

/**
 * Lets the user choose what to upload; none when they cancel or refuse the permission, which a
 * dialog explains. A browser may give more than `atMost`.
 */
export async function chooseFiles(source: FileSource, atMost = 1): Promise<PickedFile[]> {
  const picked = await pickFiles(source, atMost).catch(() => []);
  if (typeof picked !== 'string') return picked;
  store.dispatch(show(modals.permissionDenied, { type: picked }));
  return [];
}
