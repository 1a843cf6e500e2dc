import { deleteFile } from '@/platform/files';
import { setDownloadedState } from './activity';
import { delDownloadedItem } from './downloads';
import { store } from './index';

jest.mock('@/platform/files', () => ({ deleteFile: jest.fn(() => Promise.reject(new Error())) }));

test('a download goes with its file, also when the file is gone already', () => {
  const item = { percentage: 1, fileName: 'a.pdf', fileContentType: 5 };
  store.dispatch(setDownloadedState({ ...item, id: 1, state: 'FINISHED', fileUri: 'docs/a.pdf' }));
  store.dispatch(setDownloadedState({ ...item, id: 2, state: 'DOWNLOADING' }));
  for (const id of [1, 2, 3]) store.dispatch(delDownloadedItem(id));
  expect(store.getState().activity.downloadedList.activities).toEqual({});
  expect(jest.mocked(deleteFile).mock.calls).toEqual([['docs/a.pdf']]);
});
