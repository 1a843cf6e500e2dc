import { decodeHTML } from 'entities';
import { removeHtmlTags } from './markup';

const blockEnd = /<\/(?:div|h[1-6]|li|p|tr)\s*>/gi;

/** What an HTML text says, line by line, where there is no room for its looks. */
export const htmlWords = (html?: string | null): string =>
  decodeHTML(removeHtmlTags(html?.replace(blockEnd, '<br />'))).trim();
