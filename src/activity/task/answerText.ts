const tag =
  /<!--(?:(?!<!--)[\s\S])*?-->|<\/?[a-z][a-z0-9]*(?:\s+[\w:-]+\s*=\s*(?:"[^"<]*"|'[^'<]*'|[^\s"'<>=]+))*\s*\/?>/gi;

/** An answer as it was typed. What only looks like a tag, as in "a<b and c>d", is text. */
export const answerText = (saved = ''): string =>
  saved
    .replace(/\r\n?/g, '\n')
    .replace(/<br\s*\/?>/gi, '\n')
    .replace(tag, '');

const address = /(https?:\/\/\S+)/i;

/** The text in pieces; every second one is a web address. */
export const addressesApart = (text: string): string[] => text.split(address);
