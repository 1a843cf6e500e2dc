import { Platform } from 'react-native';

const mockPermission = jest.fn(async () => true);
const mockPick = jest.fn();
jest.mock('./permissions', () => ({ handlePermission: () => mockPermission() }));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: () => mockPick(),
}));
jest.mock('expo-document-picker', () => ({
  getDocumentAsync: async () => ({ canceled: true, assets: null }),
}));
jest.mock('expo-file-system', () => ({
  Directory: class {
    exists = false;
  },
  File: class {
    size = 3;
  },
  Paths: {},
}));

// The tests run as a browser; this is the phones' form.
const { pickFiles }: typeof import('./pickFile') = jest.requireActual('./pickFile.ts');

beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'ios'));

test('pictures have the name that they are sent under', async () => {
  const asset = { uri: 'file:///1', fileSize: 5, mimeType: 'image/jpeg' };
  mockPick.mockResolvedValue({
    assets: [
      { ...asset, fileName: 'IMG_1.HEIC' },
      { ...asset, fileName: null },
    ],
  });
  expect(await pickFiles('photos', 2)).toEqual([
    { uri: 'file:///1', size: 5, type: 'image/jpeg', name: 'IMG_1' },
    { uri: 'file:///1', size: 5, type: 'image/jpeg', name: expect.stringMatching(/^\d{1,9}$/) },
  ]);
});

test('what Android made of a picture is told, not what it was made from', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const picture = (fileName: string, mimeType: string, uri: string) => ({
    ...{ fileName, mimeType, uri },
    fileSize: 9_000_000,
  });
  mockPick.mockResolvedValue({
    assets: [
      picture('1000.heic', 'image/heic', 'file:///1.jpeg'),
      picture('Ekran.png', 'image/png', 'file:///2.png'),
    ],
  });
  expect(await pickFiles('photos', 2)).toEqual([
    { uri: 'file:///1.jpeg', size: 3, type: 'image/jpeg', name: '1000.jpg' },
    { uri: 'file:///2.png', size: 3, type: 'image/png', name: 'Ekran.png' },
  ]);
});

test('a cancelled choice gives none, a refused permission its name', async () => {
  mockPick.mockResolvedValue({ canceled: true, assets: null });
  expect(await pickFiles('photos')).toEqual([]);
  expect(await pickFiles('documents')).toEqual([]);
  mockPermission.mockResolvedValue(false);
  expect(await pickFiles('camera')).toBe('camera');
  expect(await pickFiles('documents')).toBe('storage');
});
