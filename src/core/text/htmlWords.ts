import { decodeHTML } from 'entities';
import { removeHtmlTags } from './tags';

const blocks = /(?:<\/?(?:div|h[1-6]|li|[ou]l|p|table|tr)(?:\s[^<>]*)?>\s*)+/gi;

/** What an HTML text says, line by line, where there is no room for its looks. */
export const htmlWords = (html?: string | null): string =>
  decodeHTML(removeHtmlTags(html?.replace(blocks, '<br />'))).trim();

/** A server's own error page, or another document that only programs read. */
const document = /^\s*<\?xml|<(?:!doctype|html|head|title|body|h1)\b|<[^<>]*\sxmlns[:=]/i;

/** A refusal in the server's own words, without their markup; nothing when it sent none. */
export const serverText = (reply: unknown): string | undefined =>
  typeof reply === 'string' && !document.test(reply) ? htmlWords(reply) || undefined : undefined;
