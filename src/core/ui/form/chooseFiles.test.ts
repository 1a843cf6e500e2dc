import { pickFiles } from '@/platform/pickFile';
import { modals } from '@/core/store/modal';
import { chooseFiles } from './chooseFiles';
import { store } from '../../store';

jest.mock('@/platform/pickFile');

test('a refused permission is explained; a picker that fails gives no file', async () => {
  jest.mocked(pickFiles).mockRejectedValueOnce(new Error('busy'));
  expect(await chooseFiles('camera')).toEqual([]);
  expect(store.getState().modal.show).toBe(false);
  jest.mocked(pickFiles).mockResolvedValueOnce('camera' as never);
  expect(await chooseFiles('camera')).toEqual([]);
  expect(store.getState().modal).toMatchObject({
    modalType: modals.permissionDenied,
    data: { type: 'camera' },
  });
});
