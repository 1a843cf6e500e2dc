import { number, record, text, type RecordOf } from '../schema';

/** Somebody to choose: each list writes these fields in its own way. */
export const chosenPerson = {
  id: number,
  ID: number,
  Id: number,
  name: text,
  Name: text,
  surname: text,
  Surname: text,
};
export const sentPerson = record(chosenPerson);
export type SentPerson = RecordOf<typeof sentPerson>;
