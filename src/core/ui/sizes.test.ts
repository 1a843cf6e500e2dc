function sizesOn(OS: string, designWidth: number, pixelRatio: number) {
  let sizes!: typeof import('./sizes');
  jest.isolateModules(() => {
    jest.doMock('react-native-web/dist/exports/Platform', () => ({ OS }));
    jest.doMock('@/platform/screen', () => ({ designWidth, pixelRatio }));
    sizes = jest.requireActual('./sizes');
  });
  return sizes;
}

test.each([
  ['a common Android phone', 'android', 360, 3, [11, 12, 12], [14, 80]],
  ['a small iPhone', 'ios', 375, 2, [11, 12, 12], [16, 84]],
  ['a large iPhone', 'ios', 414, 3, [11, 12, 13], [18, 93]],
  ['an Android tablet', 'android', 800, 2, [22, 24, 26], [35, 180]],
] as const)('small texts can be read on %s', (_, system, width, ratio, small, others) => {
  const { actuatedNormalize, smallText } = sizesOn(system, width, ratio);
  expect([11, 12, 13].map(smallText)).toEqual(small);
  expect([17, 85].map(actuatedNormalize)).toEqual(others);
});
