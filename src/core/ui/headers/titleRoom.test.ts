import { sizeOfTitle } from './titleRoom';

test('a title shrinks as far as it must', () => {
  const sizes = ['Settings', 'Settings for groups', 'Groepsinstellingen', 'Instellingen groep'].map(
    (title) => sizeOfTitle(title, 26, 130),
  );
  const [short, wrapped, long, sameLength] = sizes as [number, number, number, number];
  expect(short).toBeGreaterThan(wrapped);
  // A word can't be broken; two of the same length take a second line and stay larger.
  expect(long).toBeLessThan(sameLength);
  expect(sizeOfTitle('Settings', 26, 300)).toBe(26);
});
