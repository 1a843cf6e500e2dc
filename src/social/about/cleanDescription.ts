import { decodeXML } from 'entities';

/** Lines are set apart with markup; those between the items of a list only order its source. */
export const cleanDescription = (stored: string): string =>
  decodeXML(
    stored
      .replace(/\r/g, '')
      .replace(/\n\t?(?=<li>)/g, '')
      .replace(/(?<=<\/li>)\n\t?/g, '')
      .replace(/\n+/g, '<br />'),
  );
