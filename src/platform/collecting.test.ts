const mockTold = jest.fn();
const mockModules = new Set<string>();

jest.mock('react-native-web/dist/index', () => ({
  TurboModuleRegistry: { get: (name: string) => (mockModules.has(name) ? {} : null) },
}));
const mockService = (name: string) => () => {
  if (!mockModules.has(name)) throw new Error('No Firebase App has been created');
  return name;
};
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: mockService('NativeRNFBTurboAnalytics'),
  logEvent: (...told: unknown[]) => mockTold(...told),
}));
let mockHandler = (_error: unknown) => {};
Object.assign(globalThis, {
  ErrorUtils: {
    getGlobalHandler: () => mockHandler,
    setGlobalHandler: (handler: typeof mockHandler) => (mockHandler = handler),
  },
});
const mockReported: string[] = [];
jest.mock('@react-native-firebase/crashlytics', () => ({
  getCrashlytics: () => {
    const service = mockService('NativeRNFBTurboCrashlytics')();
    mockHandler = (error) => mockReported.push(String(error));
    return service;
  },
  setAttribute: async (...told: unknown[]) => mockTold(...told),
}));

// The tests run as a browser; these are the phones' forms.
const { logViewItem }: typeof import('./analytics') = jest.requireActual('./analytics.ts');
const { setCrashAttribute }: typeof import('./crashes') = jest.requireActual('./crashes.ts');

test('views and the company of crashes are told where the edition has the libraries', async () => {
  const tell = async () => {
    logViewItem({ item_name: 'Search' });
    setCrashAttribute('companyCode', 'northwind');
    await new Promise((resolve) => setTimeout(resolve));
  };
  await tell();
  expect(mockTold).not.toHaveBeenCalled();

  mockModules.add('NativeRNFBTurboAnalytics').add('NativeRNFBTurboCrashlytics');
  await tell();
  expect(mockTold.mock.calls).toEqual([
    ['NativeRNFBTurboAnalytics', 'view_item', { item_name: 'Search' }],
    ['NativeRNFBTurboCrashlytics', 'companyCode', 'northwind'],
  ]);

  for (const error of [new Error('No answer from /a?token=s3cret&id=1'), 'password=s3cret'])
    mockHandler(error);
  expect(mockReported).toEqual([
    'Error: No answer from /a?token=[removed]&id=1',
    'password=[removed]',
  ]);
});
