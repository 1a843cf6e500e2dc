const mockLevel = jest.fn();
jest.mock('expo-local-authentication', () => ({
  SecurityLevel: { NONE: 0 },
  getEnrolledLevelAsync: () => mockLevel(),
}));

// The tests run as a browser; this is the phones' form.
const { hasScreenLock }: typeof import('./deviceSafety') = jest.requireActual('./deviceSafety.ts');

test.each([
  ['no lock', async () => 0, false],
  ['a code', async () => 1, true],
  ['a face', async () => 3, true],
  ['no answer', () => Promise.reject(new Error()), true],
])('%s', async (_, level, expected) => {
  mockLevel.mockImplementation(level);
  expect(await hasScreenLock()).toBe(expected);
});
