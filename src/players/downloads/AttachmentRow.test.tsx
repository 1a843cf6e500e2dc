import { act, fireEvent, screen } from '@testing-library/react';
import { getFileType } from '@/core/enumerations';
import { language } from '@/core/language';
import { download } from '@/net/downloads';
import { hasFile } from '@/platform/downloads';
import { prepareViewer } from '@/platform/fileViewer';
import { isConnected } from '@/platform/network';
import { openAddress } from '@/platform/opener';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { AttachmentRow } from './AttachmentRow';

jest.mock('@/net/downloads');
jest.mock('@/platform/downloads');
jest.mock('@/platform/fileViewer');
jest.mock('@/platform/network');
jest.mock('@/platform/opener');

const viewer = { open: jest.fn(async () => true), close: jest.fn() };
const file = { id: 4, attachmentName: 'plan.pdf', fileType: 'application/pdf', size: 1_234_567 };
const link = { id: 5, attachmentName: 'Portal', fileType: 'url', size: 10 };

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(prepareViewer).mockReturnValue(viewer);
  jest.mocked(hasFile).mockResolvedValue(false);
  jest.mocked(isConnected).mockResolvedValue(true);
  jest.mocked(openAddress).mockResolvedValue(true);
});

const open = () => press(`${language.download}: plan.pdf`);

test('a file is loaded once and then opened from the device', async () => {
  drawPart(<AttachmentRow item={{ ...file, fileUrl: 'https://files.test/4' }} />);
  screen.getByText('1.23 MB');
  await open();
  await open();
  expect(jest.mocked(download).mock.calls).toEqual([
    ['https://files.test/4', 'documents/plan-4.pdf'],
  ]);
  expect(viewer.open.mock.calls).toEqual([['documents/plan-4.pdf'], ['documents/plan-4.pdf']]);
});

test('a file that cannot be had is told of, and can be tried again', async () => {
  drawPart(<AttachmentRow item={file} />);
  jest.mocked(download).mockRejectedValueOnce({ response: { status: 404 } });
  await open();
  screen.getByText(language.unexpectedError);
  expect([viewer.open.mock.calls, viewer.close.mock.calls]).toEqual([[], [[]]]);
  await open();
  expect(viewer.open).toHaveBeenCalledTimes(1);
});

test('without a network nothing opens', async () => {
  jest.mocked(isConnected).mockResolvedValue(false);
  drawPart(<AttachmentRow item={file} />);
  await open();
  screen.getByText(language.internetError);
  expect(download).not.toHaveBeenCalled();
});

test('a link opens outside from anywhere on its row, and only where it may lead', async () => {
  drawPart(
    <>
      <AttachmentRow item={{ ...link, fileUrl: 'https://portal.test/' }} />
      <AttachmentRow item={{ ...link, attachmentName: 'Bad', fileUrl: 'javascript:alert(1)' }} />
    </>,
  );
  for (const row of screen.getAllByRole('link')) await act(async () => void fireEvent.click(row));
  await press(`${language.open}: Portal`);
  expect(jest.mocked(openAddress).mock.calls).toEqual([
    ['https://portal.test/'],
    ['https://portal.test/'],
  ]);
  expect(screen.queryByText(/MB/)).toBeNull();
});

test('a right function takes the place of the download', async () => {
  const remove = jest.fn();
  drawPart(<AttachmentRow item={file} type="delete" rightFunction={remove} />);
  await press(`${language.delete}: plan.pdf`);
  expect(remove).toHaveBeenCalledTimes(1);
  expect(prepareViewer).not.toHaveBeenCalled();
});

test('a file without a name is called by its kind', async () => {
  drawPart(<AttachmentRow item={{ ...file, attachmentName: '' }} />);
  await press(`${language.download}: ${getFileType(file.fileType).name}`);
  expect(viewer.open.mock.calls).toEqual([['documents/-4.pdf']]);
});
