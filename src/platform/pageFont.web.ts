import type { PageFont } from './pageFont';

async function asDataUrl(address: string): Promise<string> {
  const blob = await (await fetch(address)).blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

const face = (weight: number, url: string, range = '') =>
  `@font-face { font-family: "SFProDisplay-Regular"; font-weight: ${weight}; src: url("${url}"); ${range} }`;

async function loadFace(weight: number, latinFile: string, moreFile: string): Promise<string> {
  const [latin, more] = await Promise.all([asDataUrl(latinFile), asDataUrl(moreFile)]);
  const extended = 'unicode-range: U+0100-02BA, U+1E00-1E9F, U+1EF2-1EFF, U+20A0-20C0';
  return face(weight, latin) + face(weight, more, extended);
}

/** The rules hold the font itself: a page without the app's rights can't fetch its files. */
export async function loadPageFont(): Promise<PageFont> {
  try {
    const [regular, bold] = await Promise.all([
      loadFace(
        400,
        require('@fontsource/inter/files/inter-latin-400-normal.woff2'),
        require('@fontsource/inter/files/inter-latin-ext-400-normal.woff2'),
      ),
      loadFace(
        700,
        require('@fontsource/inter/files/inter-latin-700-normal.woff2'),
        require('@fontsource/inter/files/inter-latin-ext-700-normal.woff2'),
      ),
    ]);
    return { regular, bold };
  } catch {
    return { regular: '', bold: '' };
  }
}
