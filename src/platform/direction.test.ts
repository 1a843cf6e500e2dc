/** Keeps its two settings and judges by them as React Native's side on iPhones does. */
const iPhone = (speaks: 'Arabic' | 'Turkish') => {
  const stored = { allowed: true, forced: false };
  const phone = {
    speaks,
    start(): typeof import('./direction') {
      let direction!: typeof import('./direction');
      const I18nManager = {
        isRTL: stored.forced || (stored.allowed && phone.speaks === 'Arabic'),
        allowRTL: (allow: boolean) => void (stored.allowed = allow),
        forceRTL: (force: boolean) => void (stored.forced = force),
      };
      jest.isolateModules(() => {
        jest.doMock('react-native-web/dist/exports/I18nManager', () => I18nManager);
        // The tests run as a browser; this is the phones' form.
        direction = jest.requireActual('./direction.ts');
      });
      return direction;
    },
  };
  return phone;
};

test('the layout stays as the app has turned it, whatever the phone speaks', () => {
  const phone = iPhone('Arabic');
  const first = phone.start();
  expect(first.isRTL).toBe(true);
  first.setLayoutDirection(false);
  expect(phone.start().isRTL).toBe(false);
  expect(phone.start().isRTL).toBe(false);
});

test('a phone that changes its language turns nothing', () => {
  const phone = iPhone('Turkish');
  expect(phone.start().isRTL).toBe(false);
  phone.speaks = 'Arabic';
  const later = phone.start();
  expect(later.isRTL).toBe(false);
  later.setLayoutDirection(true);
  phone.speaks = 'Turkish';
  phone.start();
  expect(phone.start().isRTL).toBe(true);
});
