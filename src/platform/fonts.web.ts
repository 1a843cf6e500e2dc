/** Inter stands in for the named faces; the browser fetches only the scripts that it draws. */
const ranges = {
  latin:
    'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+0304,U+0308,U+0329,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF,U+FFFD',
  'latin-ext':
    'U+0100-02BA,U+02BD-02C5,U+02C7-02CC,U+02CE-02D7,U+02DD-02FF,U+0304,U+0308,U+0329,U+1D00-1DBF,U+1E00-1E9F,U+1EF2-1EFF,U+2020,U+20A0-20AB,U+20AD-20C0,U+2113,U+2C60-2C7F,U+A720-A7FF',
  cyrillic: 'U+0301,U+0400-045F,U+0490-0491,U+04B0-04B1,U+2116',
  greek: 'U+0370-0377,U+037A-037F,U+0384-038A,U+038C,U+038E-03A1,U+03A3-03FF',
  // Many systems have no Georgian capitals, and Inter has no Georgian.
  georgian: 'U+10A0-10FF,U+1C90-1CBF',
};

const faces: [name: string, weight: string, files: Record<keyof typeof ranges, string>][] = [
  [
    'Regular',
    '400',
    {
      latin: require('@fontsource/inter/files/inter-latin-400-normal.woff2'),
      'latin-ext': require('@fontsource/inter/files/inter-latin-ext-400-normal.woff2'),
      cyrillic: require('@fontsource/inter/files/inter-cyrillic-400-normal.woff2'),
      greek: require('@fontsource/inter/files/inter-greek-400-normal.woff2'),
      georgian: require('@fontsource/noto-sans-georgian/files/noto-sans-georgian-georgian-400-normal.woff2'),
    },
  ],
  [
    'Semibold',
    '600',
    {
      latin: require('@fontsource/inter/files/inter-latin-600-normal.woff2'),
      'latin-ext': require('@fontsource/inter/files/inter-latin-ext-600-normal.woff2'),
      cyrillic: require('@fontsource/inter/files/inter-cyrillic-600-normal.woff2'),
      greek: require('@fontsource/inter/files/inter-greek-600-normal.woff2'),
      georgian: require('@fontsource/noto-sans-georgian/files/noto-sans-georgian-georgian-600-normal.woff2'),
    },
  ],
  [
    'Bold',
    '700',
    {
      latin: require('@fontsource/inter/files/inter-latin-700-normal.woff2'),
      'latin-ext': require('@fontsource/inter/files/inter-latin-ext-700-normal.woff2'),
      cyrillic: require('@fontsource/inter/files/inter-cyrillic-700-normal.woff2'),
      greek: require('@fontsource/inter/files/inter-greek-700-normal.woff2'),
      georgian: require('@fontsource/noto-sans-georgian/files/noto-sans-georgian-georgian-700-normal.woff2'),
    },
  ],
  [
    'Heavy',
    '800',
    {
      latin: require('@fontsource/inter/files/inter-latin-800-normal.woff2'),
      'latin-ext': require('@fontsource/inter/files/inter-latin-ext-800-normal.woff2'),
      cyrillic: require('@fontsource/inter/files/inter-cyrillic-800-normal.woff2'),
      greek: require('@fontsource/inter/files/inter-greek-800-normal.woff2'),
      georgian: require('@fontsource/noto-sans-georgian/files/noto-sans-georgian-georgian-800-normal.woff2'),
    },
  ],
  [
    'Black',
    '900',
    {
      latin: require('@fontsource/inter/files/inter-latin-900-normal.woff2'),
      'latin-ext': require('@fontsource/inter/files/inter-latin-ext-900-normal.woff2'),
      cyrillic: require('@fontsource/inter/files/inter-cyrillic-900-normal.woff2'),
      greek: require('@fontsource/inter/files/inter-greek-900-normal.woff2'),
      georgian: require('@fontsource/noto-sans-georgian/files/noto-sans-georgian-georgian-900-normal.woff2'),
    },
  ],
];

/** A browser fetches a face when it first draws it. */
export async function loadFonts(): Promise<void> {
  for (const [name, weight, files] of faces)
    for (const script of Object.keys(ranges) as (keyof typeof ranges)[])
      document.fonts.add(
        new FontFace(`SFProDisplay-${name}`, `url("${files[script]}")`, {
          unicodeRange: ranges[script],
          weight,
          display: 'swap',
        }),
      );
}
