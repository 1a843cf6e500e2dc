import { language, languageTypes, setLanguage } from '@/core/language';
import { hide } from '@/core/modal';
import { store } from '@/core/store';
import { changeCellularData } from '@/core/store/settings';
import * as activities from '@/net/activities';
import * as hostedVideo from '@/net/hostedVideo';
import type { UnitRecord } from '@/net/records';
import * as network from '@/platform/network';
import { startUnitDownload, videoFileName } from './startUnitDownload';
import { downloadUnitFile } from './unitDownloads';

jest.mock('@/net/activities');
jest.mock('@/net/hostedVideo');
jest.mock('@/platform/network');
jest.mock('./unitDownloads', () => ({
  ...jest.requireActual<object>('./unitDownloads'),
  downloadUnitFile: jest.fn(),
}));

const unit = {
  ...{ unitID: 7, activity: 3, unitType: 0, course: { id: 5, title: 'Lifting', contentFormat: 2 } },
  playUrl: { playUrl: 'V7', windowParams: 'aiccSystemId=1,interactionId=2' },
} as UnitRecord;

const enrolled = (activity: object | null) =>
  jest
    .mocked(activities.checkRegisteredToActivity)
    .mockResolvedValue({ data: { activityList: { activity } } } as never);
const video = (info: Partial<hostedVideo.HostedVideoInfo>) =>
  jest.mocked(hostedVideo.getVideoInfo).mockResolvedValue({ Subtitles: [], ...info });

beforeEach(() => {
  jest.clearAllMocks();
  setLanguage(languageTypes.english);
  store.dispatch(hide());
  if (!store.getState().settings.cellularData) store.dispatch(changeCellularData());
  enrolled({});
  jest.mocked(network.isConnected).mockResolvedValue(true);
  jest.mocked(network.isOnCellular).mockResolvedValue(true);
  jest.mocked(hostedVideo.videoService).mockResolvedValue({ base: 'https://v.test/', client: 'c' });
  jest.mocked(hostedVideo.getVideoToken).mockResolvedValue({ Token: 't' });
  video({ VideoUri: 'https://v.test/7', VideoName: '../lesson.mp4?' });
});

test('a video is stored under a name of its own, wherever its own name points', async () => {
  await startUnitDownload(unit);
  const request = { id: 7, fileUrl: 'https://v.test/7', attachmentName: 'lesson-7.mp4' };
  expect(downloadUnitFile).toHaveBeenCalledWith(
    expect.objectContaining({ ...request, fileContentType: 0, title: 'Lifting' }),
    unit,
    'cache/lesson-7.mp4',
    expect.any(Function),
  );
});

test.each<[string, () => unknown, () => string, UnitRecord?]>([
  ['who has left the activity', () => enrolled(null), () => language.userNotRegisteredToCourse],
  [
    'without a network',
    () => jest.mocked(network.isConnected).mockResolvedValue(false),
    () => language.internetError,
  ],
  [
    'over cellular data that is not to be used',
    () => store.dispatch(changeCellularData()),
    () => language.openCellularOption,
  ],
  [
    'a video that only a page plays',
    () => video({ FrameUri: 'https://v.test/page' }),
    () => language.videoCannotBePlayed,
  ],
  [
    'a unit whose progress has no place',
    () => undefined,
    () => language.videoCannotBePlayed,
    { ...unit, playUrl: { playUrl: 'V7' } },
  ],
  [
    'a service that fails',
    () => jest.mocked(hostedVideo.getVideoToken).mockRejectedValue({ response: {} }),
    () => language.unexpectedError,
  ],
])('nothing is downloaded: %s', async (_, arrange, text, asked = unit) => {
  arrange();
  await startUnitDownload(asked);
  expect(store.getState().modal.data).toMatchObject({ text: text() });
  expect(downloadUnitFile).not.toHaveBeenCalled();
});

test.each([
  ['lesson.mp4?', 'lesson.mp4'],
  ['lesson?', 'lesson.mp4'],
  ['lesson', 'lesson.mp4'],
  ['lesson.mp4', 'lesson.mp4'],
])('%s becomes %s', (name, stored) => expect(videoFileName(name)).toBe(stored));
