import {
  decryptDataWithNativeEncryption as decipher,
  encryptDataWithNativeEncryption as encipher,
  encryptOrDecryptAICCData,
} from './encryption';

test.each([
  ['no text', ''],
  ['every kind of letter', '\ufeffşifre 中文 😀\r\n\0'],
  ['a long text', 'uzun ✓ '.repeat(50_000)],
])('%s comes back, each time from another text', async (_, text) => {
  const [first, second] = await Promise.all([encipher(text), encipher(text)]);
  expect(first).not.toBe(second);
  expect(await decipher(first)).toBe(text);
  expect(await decipher(second)).toBe(text);
});

test('a changed text is refused', async () => {
  const sealed = await encipher('score=10');
  const changed = (sealed.startsWith('A') ? 'B' : 'A') + sealed.slice(1);
  await expect(decipher(changed)).rejects.toThrow();
});

test('course data is enciphered on its way out and read on its way in', async () => {
  const sent = await encryptOrDecryptAICCData('putParam', '[core]\r\nscore=1');
  expect(sent).not.toContain('core');
  expect(await encryptOrDecryptAICCData('getParam', sent)).toBe('[core]\r\nscore=1');
  expect(await encryptOrDecryptAICCData('getParam', '')).toBe('');
  expect(await encryptOrDecryptAICCData('exitAU', 'as it is')).toBe('as it is');
});
