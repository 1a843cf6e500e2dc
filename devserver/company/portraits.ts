const skins = { light: '#F3CFB3', warm: '#E0AC86', deep: '#8A5A3C' };
const hairs = {
  black: '#2B2426',
  brown: '#5A3A28',
  chestnut: '#8B4A2B',
  blond: '#D8B26A',
  grey: '#9A9CA1',
};

export interface Look {
  skin: keyof typeof skins;
  hair: keyof typeof hairs;
  style: 'short' | 'long' | 'wavy' | 'bob' | 'bun' | 'scarf';
  clothes: string;
  beard?: boolean;
  glasses?: boolean;
}

/** What of the hair is seen behind the head, and what over the forehead. */
const styles: Record<Look['style'], { behind: string; before: string }> = {
  short: {
    behind: 'M78 104C72 58 96 40 122 40s48 18 40 64z',
    before:
      'M82 100c-4-34 12-52 40-52 26 0 42 18 36 52-4-14-8-20-14-24-18 6-38 4-50-2-6 6-10 14-12 26z',
  },
  long: {
    behind: 'M74 186c-10-30-2-50-2-82 0-40 20-62 48-62s48 22 48 62c0 32 8 52-2 82z',
    before: 'M80 108c0-38 16-56 40-56s40 18 40 56c-8-24-22-34-34-40-8 16-26 26-46 40z',
  },
  wavy: {
    behind:
      'M76 166c-16-6-14-22-8-32-8-12-4-24 2-32 0-38 22-60 50-60s50 22 50 60c6 8 10 20 2 32 6 10 8 26-8 32z',
    before: 'M80 106c0-36 16-54 40-54s40 18 40 54c-4-18-14-28-26-34-16 2-42 6-54 34z',
  },
  bob: {
    behind: 'M70 144c-4-14 0-26 0-42 0-38 20-60 50-60s50 22 50 60c0 16 4 28 0 42z',
    before: 'M80 104c0-34 16-52 40-52s40 18 40 52c-6-10-8-16-10-20H90c-2 4-4 10-10 20z',
  },
  bun: {
    behind: 'M120 16a20 20 0 1 1 0 40 20 20 0 1 1 0-40zM78 106c-4-42 14-64 42-64s46 22 42 64z',
    before: 'M80 104c0-36 16-54 40-54s40 18 40 54c-8-22-20-32-40-32s-32 10-40 32z',
  },
  scarf: {
    behind: 'M68 110c0-46 22-72 52-72s52 26 52 72c0 30 4 50 14 84H54c10-34 14-54 14-84z',
    before:
      'M68 112c0-46 22-74 52-74s52 28 52 74c0 40-22 66-52 66s-52-26-52-66zm16-2c0 26 16 44 36 44s36-18 36-44c0-28-14-44-36-44s-36 16-36 44z',
  },
};

const tint = (colour: string, opacity: number) => `fill="${colour}" fill-opacity="${opacity}"`;

/** A drawn portrait in place of a photo. */
export function portrait({ skin, hair, style, clothes, beard, glasses }: Look): string {
  const face = skins[skin];
  const top = style === 'scarf' ? clothes : hairs[hair];
  const { behind, before } = styles[style];
  const line = 'fill="none" stroke="#3A2A26" stroke-linecap="round"';
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240" width="480" height="480">',
    `<path fill="#F4F1EC" d="M0 0h240v240H0z"/><path ${tint(clothes, 0.28)} d="M0 0h240v240H0z"/>`,
    `<path fill="${top}" d="${behind}"/>`,
    `<path fill="${face}" d="M104 136h32v34c0 12-32 12-32 0z"/>`,
    `<path ${tint('#5A2E1E', 0.18)} d="M104 146c8 8 24 8 32 0v10c-10 8-22 8-32 0z"/>`,
    `<path fill="${clothes}" d="M36 240c2-46 30-66 68-72 6 12 26 12 32 0 38 6 66 26 68 72z"/>`,
    `<path fill="${face}" d="M82 100c0-30 14-46 38-46s38 16 38 46c0 32-16 54-38 54s-38-22-38-54z"/>`,
    beard
      ? `<path fill="${top}" d="M82 104c4 10 10 18 18 20 12-6 28-6 40 0 8-2 14-10 18-20 0 36-16 54-38 54s-38-18-38-54z"/>`
      : '',
    `<path fill="${top}" d="${before}"/>`,
    '<g fill="#3A2A26"><circle cx="105" cy="106" r="3.6"/><circle cx="135" cy="106" r="3.6"/></g>',
    `<path ${line} stroke-width="2.6" stroke-opacity=".7" d="M98 96q7-5 13-1M142 96q-7-5-13-1"/>`,
    `<path ${tint('#5A2E1E', 0.25)} d="M117 120q3 3 6 0v3q-3 2-6 0z"/>`,
    `<path ${line.replace('#3A2A26', beard ? '#FFF' : '#8E3F38')} stroke-width="3" d="M110 132q10 8 20 0"/>`,
    glasses
      ? `<path ${line} stroke-width="2.4" d="M93 106a12 12 0 1 0 24 0 12 12 0 1 0-24 0m30 0a12 12 0 1 0 24 0 12 12 0 1 0-24 0m-6 0h6"/>`
      : '',
    '</svg>',
  ].join('');
}
