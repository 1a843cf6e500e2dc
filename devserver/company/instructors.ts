/*
 * Holds the teachers of the classes and finds one by name, so that a session can carry the
 * teacher's userID.
 */
import type { Colleague } from './colleagues';

/**
 * Common looks; what a teacher sets after the spread replaces them.
 */
const at = { skin: 'warm', hair: 'brown', style: 'short', clothes: '#2F4B66' } as const;

/** Those who teach the classes. They have no accounts here. */
export const instructors: Colleague[] = [
  {
    ...{ userID: 901, userName: 'Hakan', userSurname: 'Tunç', title: 'İlk Yardım Eğitmeni' },
    look: { ...at, beard: true },
  },
  {
    ...{ userID: 902, userName: 'Ayşe', userSurname: 'Korkmaz', title: 'İnsan Kaynakları Uzmanı' },
    look: { ...at, style: 'bob', clothes: '#8C6BA8' },
  },
  {
    ...{ userID: 903, userName: 'Zeynep', userSurname: 'Kaya', title: 'Üretim Şefi' },
    look: { ...at, hair: 'black', style: 'long', clothes: '#D9795D' },
  },
  {
    ...{ userID: 904, userName: 'Deniz', userSurname: 'Aral', title: 'İletişim Koçu' },
    look: { ...at, hair: 'chestnut', style: 'wavy', glasses: true, clothes: '#5B8A72' },
  },
];

/**
 * Both names must match exactly, capitals and Turkish letters included. A misspelt teacher throws
 * while the course is being built, instead of leaving a session without an id.
 */
export function instructorNamed(name: string, surname: string): Colleague {
  const found = instructors.find((one) => one.userName === name && one.userSurname === surname);
  if (!found) throw new Error(`Nobody called ${name} ${surname} teaches.`);
  return found;
}
