import { removeFile } from '@/platform/downloads';
import { isWillRefreshed, setDownloadedState } from './activity';
import { delDownloadedItem } from './downloads';
import { store } from './index';
import { keepStoredState } from './stored';

jest.mock('@/platform/downloads', () => ({
  removeFile: jest.fn(() => Promise.reject(new Error())),
}));

const unit = { id: 1, unitID: 1, unitType: 0, activity: 1 } as const;

test('a download goes with its file, also when the file is gone already', () => {
  const item = { percentage: 1, fileName: 'a.pdf', fileContentType: 5, unit };
  store.dispatch(
    setDownloadedState({ ...item, id: 1, state: 'FINISHED', fileUri: 'documents/a.pdf' }),
  );
  store.dispatch(setDownloadedState({ ...item, id: 2, state: 'DOWNLOADING' }));
  for (const id of [1, 2, 3]) store.dispatch(delDownloadedItem(id));
  expect(store.getState().activity.downloadedList.activities).toEqual({});
  expect(jest.mocked(removeFile).mock.calls).toEqual([['documents/a.pdf']]);
});

test('what is stored is the very same while a download goes on', () => {
  const stored = keepStoredState(store.getState);
  const item = { id: 4, fileName: 'a.pdf', fileContentType: 5, unit };
  const before = stored().activity;
  store.dispatch(setDownloadedState({ ...item, state: 'DOWNLOADING', percentage: 0.4 }));
  expect(store.getState().activity.downloadedList.activities[4]?.percentage).toBe(0.4);
  expect(stored().activity).toBe(before);
  store.dispatch(setDownloadedState({ ...item, state: 'FINISHED', percentage: 1 }));
  expect(Object.keys(stored().activity.downloadedList.activities)).toEqual(['4']);
  store.dispatch(isWillRefreshed(true));
  expect(stored().activity.isWillRefreshed).toBe(true);
});
