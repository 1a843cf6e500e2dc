import { removeHtmlTags } from '@/core/text';

/** An answer as it was typed. */
export const typedAnswer = (saved = ''): string => removeHtmlTags(saved.replace(/\r\n?/g, '\n'));

const address = /(https?:\/\/\S+)/i;

/** The text in pieces; every second one is a web address. */
export const addressesApart = (text: string): string[] => text.split(address);
