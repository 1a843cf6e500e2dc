/** The sign-in page of a train's or a hotel's network comes in place of a reply, as a success. */
export const isPage = (text: string): boolean => /^\s*<(!doctype html|html)\b/i.test(text);

/**
 * What no page can be; a unit's PDF is called by its number. Old Office files can be one: servers
 * write tables as HTML and call them ".xls".
 */
const neverPages = /\/\d+$|\.(docx|gif|jpe?g|m4[av]|mov|mp[34]|pdf|png|pptx?|xlsx|zip)$/i;

/** As much of a file as tells a page. */
export const beginningLength = 512;

/** Refuses a page that came in place of the file that is to lie under the path. */
export function refusePage(path: string, beginning: Uint8Array): void {
  if (neverPages.test(path) && isPage(new TextDecoder().decode(beginning)))
    throw new Error('A page came in place of the file');
}
