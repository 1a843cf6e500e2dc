import { decodeXML } from 'entities';
import { Platform } from 'react-native';
import type { PageFont } from '@/platform/pageFont';
import { getRandomBytes } from '@/platform/random';
import { cleanHtml } from '../../text/cleanHtml';
import { fixExamQuestionImg } from '../../text/markup';
import { Colors } from '../../theme/colors';
import { pageScript } from './pageScript';

export interface PageOptions {
  /** The text is shown as it is: entities stay characters and never become markup. */
  isPlain: boolean;
  isDark: boolean;
  isRTL: boolean;
  isSelectable: boolean;
  scrolls: boolean;
  /** Host of the customer's portal, whose own players may be embedded. */
  portalHost: string;
  font: PageFont;
  /** The room before each of several texts. */
  indent?: number;
}

/** Names the one script that may run. A text from outside can't know it. */
const nonce = [...getRandomBytes(16)].map((byte) => byte.toString(16).padStart(2, '0')).join('');

const policy = [
  "default-src 'none'",
  `script-src 'nonce-${nonce}'`,
  "style-src 'unsafe-inline'",
  'font-src data:',
  'img-src * data:',
  'media-src *',
  'frame-src https: http:',
].join(';');

const family = Platform.OS === 'android' ? 'Noto Sans' : 'SFProDisplay-Regular';

const hasBold = (html: string) => /<(b|strong|h[1-6]|th)\b|font-weight/i.test(html);

const styles = ({ isDark, isRTL, isSelectable, scrolls, indent }: PageOptions) => `
* { font-family: "${family}", sans-serif; ${isSelectable ? '' : '-webkit-touch-callout: none; -webkit-user-select: none !important; user-select: none !important;'} }
html { -webkit-text-size-adjust: 100%; text-size-adjust: 100%; ${scrolls ? '' : 'overflow: hidden;'} }
body { display: flow-root; color: ${isDark ? Colors.secondaryTextColor : Colors.primaryTextColor}; text-align: ${isRTL ? 'right' : 'left'}; overflow-wrap: break-word; }
a { color: ${Colors.linkColor}; }
img, video, audio, iframe { max-width: 100%; }
iframe { border: 0; }
img.wide { width: 100% !important; height: auto !important; margin: 30px 0 0 !important; }
pre { white-space: pre-wrap; }
table { max-width: 100%; ${isRTL ? 'margin-right: 0; margin-left: auto;' : ''} }
.scroller { overflow-x: auto; }
${indent === undefined ? '' : `body { margin: 0; } [data-rows] > body > section { display: flow-root; margin-top: 10px; padding: 8px; padding-inline-start: ${indent + 8}px; } [data-rows] > body > section > :last-child { margin-bottom: 0; }`}
/* A text in another language than the app's is still read its own way. */
body, blockquote, div, h1, h2, h3, h4, h5, h6, li, p, td, th { unicode-bidi: plaintext; }`;

// Editors of the portal write black text this way, which a dark page would swallow.
const withWhiteText = (html: string) =>
  html.replace(/(?<!-)color:rgb\(0, 0, 0\);/g, `color:${Colors.secondaryTextColor};`);

function clean(htmlText: string, { isPlain, isDark, portalHost }: PageOptions): string {
  const decoded = fixExamQuestionImg(isPlain ? htmlText : decodeXML(htmlText));
  return cleanHtml(isDark ? withWhiteText(decoded) : decoded, portalHost);
}

/** The page that draws an HTML text from outside, or several, one below the other. */
export function buildPage(htmlText: string | readonly string[], options: PageOptions): string {
  const text =
    typeof htmlText === 'string'
      ? clean(htmlText, options)
      : htmlText.map((row) => `<section>${clean(row, options)}</section>`).join('');
  return `<!DOCTYPE html><html dir="${options.isRTL ? 'rtl' : 'ltr'}"${options.isSelectable ? '' : ' data-guarded'}${typeof htmlText === 'string' ? '' : ' data-rows'}><head><meta charset="UTF-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1.0, user-scalable=no">
<style>${options.font.regular}${hasBold(text) ? options.font.bold : ''}${styles(options)}</style></head><body>${text}<script nonce="${nonce}">${pageScript}</script></body></html>`;
}
