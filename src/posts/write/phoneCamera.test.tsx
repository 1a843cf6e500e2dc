/*
 * Follows a camera photo from the attachment menu to the sent comment, using the phones' own code
 * for picking and permissions over mocked Expo modules. A file is first announced by a request,
 * then sent with sendFile, and the id in that answer goes into the comment. The tests steer this
 * by what the permission, the camera and the announcement answer.
 */
import { screen, waitFor } from '@testing-library/react';
import { Platform } from 'react-native';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { sendComment } from '@/net/comments';
import { sendFile } from '@/platform/upload';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { noteRequests } from '@/testing/restRequests';
import { feature } from '../feature';

/**
 * Jest moves jest.mock above these lines and lets its factories use outer variables only if their
 * names begin with "mock". The factories call them inside functions, so they are read after they
 * were set.
 */
const mockCamera = jest.fn();
const mockAskForCamera = jest.fn();
// The tests run as a browser; these are the phones' forms.
jest.mock('@/platform/pickFile', () => jest.requireActual('../../platform/pickFile.ts'));
jest.mock('@/platform/permissions', () => jest.requireActual('../../platform/permissions.ts'));
jest.mock('expo-camera', () => ({
  Camera: {
    // Not granted yet, so the code has to ask, and mockAskForCamera decides.
    getCameraPermissionsAsync: async () => ({ granted: false }),
    requestCameraPermissionsAsync: () => mockAskForCamera(),
  },
}));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchCameraAsync: (options: object) => mockCamera(options),
}));
jest.mock('expo-file-system', () => ({
  Directory: class {
    exists = false;
  },
  File: class {
    /**
     * The size of the file as it lies on the device. The announcement must use this 700, not the
     * 4,000,000 that Android's photo tells.
     */
    size = 700;
  },
  Paths: {},
}));
jest.mock('@/platform/upload');
jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
jest.mock('@/core/session/awards');
jest.mock('@/net/comments', () => ({
  ...jest.requireActual('@/net/comments'),
  sendComment: jest.fn(),
}));

let objection: string | undefined;
/**
 * Works out the answer from `objection`, so a test sets that before it takes the photo. Without
 * one, JSON leaves the message out.
 */
const arrived = noteRequests(() => JSON.stringify({ isSuccess: !objection, message: objection }));
/**
 * Picks out the requests that announce a file; an empty list means that no upload was begun.
 */
const announced = () => arrived.filter((line) => line.includes('/files?'));

const uri = 'file:///cache/ImagePicker/b2.jpg';
/** An iPhone's has no name. Android tells the name and size that it had before it was made smaller. */
const photos = {
  ios: { uri, mimeType: 'image/jpeg', fileName: null, fileSize: 700 },
  android: { uri, mimeType: 'image/jpeg', fileName: 'a1.jpg', fileSize: 4_000_000 },
};

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  jest.resetAllMocks();
  objection = undefined;
  mockAskForCamera.mockResolvedValue({ granted: true });
  mockCamera.mockResolvedValue({ canceled: false, assets: [photos.android] });
  jest
    .mocked(sendFile)
    .mockResolvedValue({ status: 200, body: '{"isSuccess":true,"message":"21"}' });
  jest.mocked(sendComment).mockResolvedValue(true);
});
// Gives Platform.OS its real value back, which takePhoto replaces.
afterEach(() => jest.restoreAllMocks());

/**
 * Sets the system before the screen opens, then goes through the menu up to the camera. What the
 * camera and the permission answer must be set before the call.
 */
async function takePhoto(system: keyof typeof photos) {
  jest.replaceProperty(Platform, 'OS', system);
  openScreen('PostOrCommentWrite', {
    postOrCommentWriteParams: {
      ...{ headerTitle: 'Write', forGroup: false, isNew: true, onRefresh: jest.fn() },
      data: { images: [], objectId: 9 },
    },
  });
  await press(language.add);
  await press(language.addPhotoFromCamera);
}

// Android's photo keeps its name. An iPhone's has none, so a made-up one of one to nine digits is
// expected.
test.each([
  ['android', /^a1\.jpg$/],
  ['ios', /^\d{1,9}$/],
] as const)('%s: a photo from the camera goes with the comment', async (system, name) => {
  mockCamera.mockResolvedValue({ canceled: false, assets: [photos[system]] });
  await takePhoto(system);
  await screen.findByRole('button', { name: `${language.delete}: 1 / 1` });
  expect(mockCamera.mock.calls).toMatchObject([[{ mediaTypes: ['images'], quality: 0.5 }]]);
  const [, sent] = jest.mocked(sendFile).mock.lastCall!;
  expect(sent).toMatchObject({ uri, name: expect.stringMatching(name), type: 'image/jpeg' });
  // The name announced must be the one the file is then sent with.
  expect(announced()).toEqual([expect.stringContaining(`fileName=${sent.name}&fileLength=700`)]);
  expect(store.getState().modal.modalType).toBeNull();

  // The upload answered with "21" as text; the comment must carry the number 21.
  await press(language.share.toUpperCase());
  await waitFor(() =>
    expect(jest.mocked(sendComment).mock.calls).toMatchObject([[{ comment: { Images: [21] } }]]),
  );
});

test.each([
  ['is closed', async () => ({ canceled: true, assets: null })],
  ['fails', () => Promise.reject(new Error('No app takes photos.'))],
])('a camera that %s can be opened again from the menu', async (_, answer) => {
  // For the first opening only; the second gets the photo set before each test.
  mockCamera.mockImplementationOnce(answer);
  await takePhoto('android');
  expect([mockCamera.mock.calls.length, announced()]).toEqual([1, []]);
  // Pressed without opening the menu again: it must still be there after the camera gave nothing.
  await press(language.addPhotoFromCamera);
  await screen.findByRole('button', { name: `${language.delete}: 1 / 1` });
});

test('a refused permission is explained, and no camera opens', async () => {
  mockAskForCamera.mockResolvedValue({ granted: false });
  await takePhoto('android');
  await screen.findByText(language.cameraPermissionDeniedText);
  expect(mockCamera).not.toHaveBeenCalled();
});

test('a photo that the server refuses is told in its words, and not sent', async () => {
  objection = 'No photos of the plant.';
  await takePhoto('android');
  await screen.findByText(objection);
  // The refusal already comes with the announcement, so the file itself must never leave the
  // device.
  expect(sendFile).not.toHaveBeenCalled();
});
