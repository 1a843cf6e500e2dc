async function asDataUrl(address: string): Promise<string> {
  const blob = await (await fetch(address)).blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

const face = (url: string, range = '') =>
  `@font-face { font-family: "SFProDisplay-Regular"; src: url("${url}"); ${range} }`;

/** The rules hold the font itself: a page without the app's rights can't fetch its files. */
export async function loadPageFont(): Promise<string> {
  try {
    const [latin, more] = await Promise.all([
      asDataUrl(require('@fontsource/inter/files/inter-latin-400-normal.woff2')),
      asDataUrl(require('@fontsource/inter/files/inter-latin-ext-400-normal.woff2')),
    ]);
    const extended = 'unicode-range: U+0100-02BA, U+1E00-1E9F, U+1EF2-1EFF, U+20A0-20C0';
    return face(latin) + face(more, extended);
  } catch {
    return '';
  }
}
