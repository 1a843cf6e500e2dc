import type { Look } from './portraits';

/** Somebody of a company who doesn't use the app here: others meet them in its lists. */
export interface Colleague {
  userID: number;
  userName: string;
  userSurname: string;
  title: string;
  look: Look;
}

const first =
  'Ayşe Mehmet Fatma Mustafa Emine Ahmet Hatice Ali Zehra Hüseyin Merve Emre Büşra Can Ece Onur';
const last = 'Yılmaz Koç Aydın Arslan Doğan Kılıç Aslan Çelik Kurt Özkan Şimşek Polat Korkmaz';
const titles = ['Fırın Operatörü', 'Kalite Teknisyeni', 'Lojistik Uzmanı', 'Bakım Teknisyeni'];
const skins = ['light', 'warm', 'deep'] as const;
const hairs = ['black', 'brown', 'chestnut', 'blond', 'grey'] as const;
const clothes = ['#D9795D', '#2F4B66', '#5B8A72', '#8C6BA8', '#E0A33E'];

/** The entry after entry; names and looks come back in other company. */
const at = <T>(list: readonly T[], index: number): T => list[index % list.length]!;

/** The `userID`s go on from here. */
export const firstColleague = 50_000;

export const colleagues = (count: number): Colleague[] =>
  Array.from({ length: count }, (_, index) => ({
    userID: firstColleague + index,
    userName: at(first.split(' '), index),
    userSurname: at(last.split(' '), index),
    title: at(titles, index),
    look: {
      skin: at(skins, index),
      hair: at(hairs, index),
      // The first names take turns.
      style: index % 2 ? 'short' : at(['long', 'wavy', 'bob', 'bun'] as const, index / 2),
      clothes: at(clothes, index + 2),
      glasses: index % 5 === 3,
    },
  }));

/** Two of one name, and names that are hard to write into a text. */
export const specialNames = (): Colleague[] =>
  [
    ['Elif', 'Kaya'],
    ['Elif', 'Kaya'],
    ['Deniz', 'Ar-Ge #2 [C#]'],
    ['ليلى', 'منصور'],
  ].map(([userName = '', userSurname = ''], index) => ({
    ...colleagues(index + 1)[index]!,
    ...{ userID: 59_000 + index, userName, userSurname },
  }));
