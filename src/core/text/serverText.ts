import { decodeHTML } from 'entities';

/** A server's own error page, or another document that only programs read. */
const document = /^\s*<\?xml|<(?:!doctype|html|head|title|body|h1)\b|<[^<>]*\sxmlns[:=]/i;

// Each stops where the next one begins, so that a long text with none closed is read once.
const unseen = /<(script|style)\b(?:(?!<\/?\1\b)[^])*|<!--(?:(?!<!--|-->)[^])*(?:-->)?/gi;
const lineEnd = /<br\b[^<>]*>|<\/(?:div|h[2-6]|li|p|tr)\s*>/gi;
/** Only known tags: "<ali@acme.test>" is text. */
const tag =
  /<\/?(?:a|b|big|blockquote|br|center|code|div|em|font|h[2-6]|hr|i|img|label|li|ol|p|pre|s|script|section|small|span|strong|style|sub|sup|table|tbody|td|th|thead|tr|u|ul)(?:\s[^<>]*)?\/?>/gi;

/** A refusal in the server's own words, without their markup; nothing when it sent none. */
export function serverText(reply: unknown): string | undefined {
  if (typeof reply !== 'string' || document.test(reply)) return undefined;
  const words = reply.replace(unseen, '').replace(lineEnd, '\n').replace(tag, '');
  return decodeHTML(words).trim() || undefined;
}
