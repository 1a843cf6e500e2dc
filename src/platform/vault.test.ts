const mockStored = new Map<string, string>();
const mockGetItem = jest.fn(async (name: string) => mockStored.get(name) ?? null);
jest.mock('expo-secure-store', () => ({
  getItemAsync: (name: string) => mockGetItem(name),
  setItemAsync: async (name: string, value: string) => void mockStored.set(name, value),
}));

const mockFiles = new Map<string, Uint8Array>();
jest.mock('expo-file-system', () => {
  class File {
    name: string;
    constructor(_folder: unknown, name: string) {
      this.name = name;
    }
    write = (bytes: Uint8Array) => void mockFiles.set(this.name, bytes);
    bytes = async () => mockFiles.get(this.name);
    async move(to: File) {
      mockFiles.set(to.name, mockFiles.get(this.name)!);
      mockFiles.delete(this.name);
    }
  }
  class Directory {
    exists = true;
    list = () => [...mockFiles.keys()].map((name) => new File(this, name));
  }
  return { File, Directory, Paths: { document: '' } };
});

/** Adds the key to each byte: what another key has sealed doesn't come back. */
jest.mock('expo-crypto', () => {
  class AESEncryptionKey {
    value: number;
    constructor(value: number) {
      this.value = value;
    }
    static generate = async () => new AESEncryptionKey(1 + mockStored.size);
    static import = async (text: string) => new AESEncryptionKey(Number(text));
    encoded = async () => String(this.value);
  }
  const shift = (bytes: Uint8Array, by: number) => bytes.map((byte) => byte + by);
  return {
    AESEncryptionKey,
    AESSealedData: { fromCombined: (bytes: Uint8Array) => bytes },
    aesEncryptAsync: async (bytes: Uint8Array, key: AESEncryptionKey) => ({
      combined: async () => shift(bytes, key.value),
    }),
    aesDecryptAsync: async (bytes: Uint8Array, key: AESEncryptionKey) => shift(bytes, -key.value),
  };
});

// The tests run as a browser; this is the phones' form.
const { readVault, writeVault }: typeof import('./vault') = jest.requireActual('./vault.ts');

test('a key that could not be read once is read again', async () => {
  mockGetItem.mockRejectedValueOnce(new Error('busy'));
  await expect(writeVault({ a: 'first' })).rejects.toThrow('busy');
  await writeVault({ a: 'second' });

  let again!: typeof import('./vault');
  jest.isolateModules(() => (again = jest.requireActual('./vault.ts')));
  mockGetItem.mockRejectedValueOnce(new Error('busy'));
  expect(await again.readVault()).toEqual({ a: 'second' });
  expect(await readVault()).toEqual({ a: 'second' });
});

test('what could not be read at the start is there at the next one', async () => {
  await writeVault({ a: 'kept' });
  const start = () => {
    let vault!: typeof import('./vault');
    jest.isolateModules(() => (vault = jest.requireActual('./vault.ts')));
    return vault;
  };
  const unlucky = start();
  for (let tries = 0; tries < 4; tries++) mockGetItem.mockRejectedValueOnce(new Error('busy'));
  await expect(unlucky.readVault()).rejects.toThrow('busy');
  await expect(unlucky.writeVault({ a: 'new' })).rejects.toThrow();
  expect(await start().readVault()).toEqual({ a: 'kept' });
});

test('a text whose app died between the two steps of a write is the new one', async () => {
  await writeVault({ a: 'new', b: 'old' });
  const [a, b] = ['a', 'b'].map((name) => mockFiles.get(name)!);
  mockFiles.set('a.new', a!).delete('a');
  mockFiles.set('b.new', b!.slice(0, 1));
  expect(await readVault()).toEqual({ a: 'new', b: 'old' });
  await writeVault({ a: 'newer' });
  expect(await readVault()).toEqual({ a: 'newer', b: 'old' });
});
