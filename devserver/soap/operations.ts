import type { Company } from '../company/companies';
import { edition } from '../keys';
import type { World } from '../world';

/** Whose service is called. */
export interface Caller {
  world: World;
  company: Company;
  /** The company's web address. */
  address: string;
}
export type Values = Record<string, string>;

/** By name; each answers with the text of its result, and an error becomes a fault. */
export type Operations = Record<string, (values: Values, caller: Caller) => string>;

export function checkKey({ WebServiceKey }: Values) {
  if (WebServiceKey !== edition.webServiceKey) throw new Error('The web service key is wrong.');
}
