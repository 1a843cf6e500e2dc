import sanitizeHtml, { type Attributes, type Tag } from 'sanitize-html';
import { outsideSchemes } from './outsideSchemes';
import { encodeLooseMarks } from './tags';

/** Whoever draws the text goes into each element from the one around it, and has to come back. */
const deepest = 32;

const playerHosts = ['www.youtube.com', 'youtube.com', 'youtu.be'];

/** The address of an embedded player, if it is one that texts may hold. */
function playerAddress(src = '', portalHost: string): string | undefined {
  const [, scheme = 'https:', host = ''] = /^(https?:)?\/\/([^/?#]+)/i.exec(src.trim()) ?? [];
  const isKnown = [...playerHosts, portalHost].includes(host.toLowerCase());
  return host && isKnown ? scheme + src.trim().replace(/^https?:/i, '') : undefined;
}

/** A height taken from the window never settles in a frame that grows with its content. */
const withoutWindowHeights = (style: string) =>
  style.replace(/(?<![^;])[^;]*\d[sdl]?v(?:h|b|min|max)\b[^;]*;?/gi, '');

const blankOf = (onclick = '') => /^gapFillingBlankClicked\(\s*(\d+)\s*\)/.exec(onclick)?.[1];

function plainAttributes(tagName: string, attribs: Attributes): Tag {
  const { style, onclick, ...rest } = attribs;
  const blank = blankOf(onclick);
  return {
    tagName,
    attribs: {
      ...rest,
      ...(style && { style: withoutWindowHeights(style) }),
      // The one handler that counts: a question's blank.
      ...(blank && { 'data-blank': blank }),
    },
  };
}

/**
 * Leaves of an HTML text what can only be looked at: no script, handler, form or style sheet, and
 * only links that the app would open. What is no tag stays as text. Embedded players keep their
 * address in `data-src`, for whoever draws the text to give them a frame.
 */
export function cleanHtml(html: string, portalHost = ''): string {
  return sanitizeHtml(encodeLooseMarks(html), {
    nestingLimit: deepest,
    allowedTags: [
      ...sanitizeHtml.defaults.allowedTags,
      'audio',
      'big',
      'center',
      'del',
      'font',
      'iframe',
      'img',
      'ins',
      'source',
      'strike',
      'tt',
      'video',
    ],
    nonTextTags: ['noscript', 'option', 'script', 'select', 'style', 'svg', 'textarea', 'title'],
    allowedAttributes: {
      '*': ['align', 'bgcolor', 'data-blank', 'dir', 'height', 'lang', 'style', 'title'],
      a: ['href'],
      audio: ['controls', 'src'],
      col: ['span', 'width'],
      font: ['color', 'face', 'size'],
      iframe: ['data-src', 'width'],
      img: ['alt', 'border', 'hspace', 'src', 'vspace', 'width'],
      li: ['value'],
      ol: ['reversed', 'start', 'type'],
      source: ['src', 'type'],
      table: ['border', 'cellpadding', 'cellspacing', 'width'],
      td: ['colspan', 'nowrap', 'rowspan', 'valign', 'width'],
      th: ['colspan', 'nowrap', 'rowspan', 'valign', 'width'],
      tr: ['valign'],
      ul: ['type'],
      video: ['controls', 'playsinline', 'poster', 'src', 'width'],
    },
    allowedSchemes: outsideSchemes,
    allowedSchemesByTag: { img: ['http', 'https', 'data'] },
    allowedSchemesAppliedToAttributes: ['href', 'poster', 'src'],
    // Its parser is large, and styles are kept as they are.
    parseStyleAttributes: false,
    transformTags: {
      '*': plainAttributes,
      iframe: (tagName, { src, width = '', height = '' }) => ({
        tagName,
        attribs: { 'data-src': playerAddress(src, portalHost) ?? '', width, height },
      }),
    },
    exclusiveFilter: ({ tag, attribs }) => tag === 'iframe' && !attribs['data-src'],
  });
}
