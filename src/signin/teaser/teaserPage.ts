/**
 * Builds the teaser's page as one string, with the title and the address put through escape first.
 * The ampersand must be replaced before the rest, or the '&lt;' made from '<' would turn into
 * '&amp;lt;'. Single quotes are left as they are, so an escaped value may stand only in text or
 * between double quotes.
 */
const escape = (text: string) =>
  text
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .replaceAll('"', '&quot;');

/** A page with one video, which starts by itself and can't be downloaded. */
export const teaserPage = (title: string, video: string) => `<!doctype html>
<html><head><title>${escape(title)}</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 0 } video { width: 100%; height: auto }</style></head>
<body style="margin: 0; padding: 0">
<video id="customVideo" controls autoplay playsinline controlslist="nodownload"
  style="width: 100%; height: auto"><source src="${escape(video)}" type="video/mp4"></video>
</body></html>`;
