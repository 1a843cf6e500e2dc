/** Entrances of the launcher as Android's side of the library keeps them. */
const mockEntrances = {
  open: new Set<string | null>([null]),
  /** The entrance that the running app came in by stays the same until the next start. */
  usedBy: null as string | null,
};
jest.mock('expo-alternate-app-icons', () => ({
  supportsAlternateIcons: true,
  getAppIconName: () => mockEntrances.usedBy,
  setAlternateAppIcon: async (icon: string | null) => {
    if (icon === mockEntrances.usedBy) return;
    mockEntrances.open.add(icon);
    mockEntrances.open.delete(mockEntrances.usedBy);
  },
}));

// The tests run as a browser; this is the phones' form.
const { changeIcon, hasOtherIcons }: typeof import('./launcherIcon') =
  jest.requireActual('./launcherIcon.ts');

const restart = () => ([mockEntrances.usedBy = null] = mockEntrances.open);

test('the launcher shows one icon, whatever is chosen in a run', async () => {
  for (const [name, shown] of [
    ['ivqa', 'Ivqa'],
    ['specialdayfirst', 'Specialdayfirst'],
    ['ic_launcher', null],
  ] as const) {
    expect(hasOtherIcons()).toBe(true);
    await changeIcon(name);
    expect([...mockEntrances.open]).toEqual([shown]);
    // A second change would have to wait for the next start.
    expect(hasOtherIcons()).toBe(false);
    restart();
  }
});
