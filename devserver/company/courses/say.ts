import type { Company } from '../companies';

/** Gives the text in the company's language. */
export type Say = (turkish: string, english: string) => string;

export const sayFor = ({ cultures }: Company): Say =>
  cultures[0]?.CultureCode === 'tr-TR' ? (turkish) => turkish : (_, english) => english;
