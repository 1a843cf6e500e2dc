/*
 * Turns the markup of a topic into plain text where that works completely, and otherwise hands
 * back the untouched original, not a half-cleaned one.
 */
import { isHtml } from '@/core/text';

/**
 * Some keys are escaped twice, as "&amp;nbsp;", and are matched literally.
 */
const letters: Record<string, string> = {
  '&lt;strong&gt;': '',
  '&lt;/strong&gt;': '',
  '&amp;nbsp;': ' ',
  '&amp;ldquo;': '`',
  '&amp;rdquo;': '`',
  '&#231;': 'ç',
  '&ccedil;': 'ç',
  '&#199;': 'Ç',
  '&Ccedil;': 'Ç',
  '&#252;': 'ü',
  '&uuml;': 'ü',
  '&#220;': 'Ü',
  '&Uuml;': 'Ü',
  '&#246;': 'ö',
  '&ouml;': 'ö',
  '&#214;': 'Ö',
  '&Ouml;': 'Ö',
  '&#305;': 'ı',
  '&#304;': 'İ',
  '&#287;': 'ğ',
  '&#286;': 'Ğ',
  '&#351;': 'ş',
  '&#350;': 'Ş',
};

const handleHtmlCharacters = (text: string) =>
  Object.entries(letters).reduce((result, [from, to]) => result.replaceAll(from, to), text);

/** The plain text of a topic; one that keeps other markup stays as it came. */
export function cleanTopic(topicText: string): string {
  const text = handleHtmlCharacters(topicText);
  if (!isHtml(text)) return text;
  if (!/<\/span>|<strong>|<div>|<br \/>/.test(text)) return topicText;
  // Styles go first: only then does a styled span read "<span>", which the second pattern can
  // match.
  const bare = text
    .replace(/ style=(?:"[^"]*"|'[^']*')/g, '')
    .replace(/<\/?(?:span|strong|div)>|<br \/>/g, '');
  return isHtml(bare) ? topicText : bare;
}
