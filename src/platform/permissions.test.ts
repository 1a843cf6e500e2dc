const mockAsk = jest.fn();
jest.mock('expo-camera', () => ({
  Camera: {
    getCameraPermissionsAsync: async () => ({ granted: false }),
    requestCameraPermissionsAsync: () => mockAsk(),
  },
}));
jest.mock('expo-image-picker', () => ({
  getMediaLibraryPermissionsAsync: async () => ({ granted: true, accessPrivileges: 'limited' }),
  requestMediaLibraryPermissionsAsync: () => mockAsk(),
}));
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => ({ granted: true, android: { accuracy: 'fine' } }),
}));

// The tests run as a browser; this is the phones' form.
const { checkPermission, handlePermission }: typeof import('./permissions') =
  jest.requireActual('./permissions.ts');

beforeEach(() => mockAsk.mockReset());

test('a permission to some of the photos only is none, and checking never asks', async () => {
  expect(await checkPermission('storage')).toBe(false);
  expect(mockAsk).not.toHaveBeenCalled();
  mockAsk.mockResolvedValue({ granted: true, accessPrivileges: 'all' });
  expect(await handlePermission('storage')).toBe(true);
});

test('asks only for what is missing; a failed request and an unknown kind are refusals', async () => {
  mockAsk.mockResolvedValueOnce({ granted: true }).mockRejectedValueOnce(new Error());
  expect(await handlePermission('location')).toBe(true);
  expect(mockAsk).not.toHaveBeenCalled();
  expect(await handlePermission('camera')).toBe(true);
  expect(await handlePermission('camera')).toBe(false);
  expect(await handlePermission('contacts' as never)).toBe(false);
});
