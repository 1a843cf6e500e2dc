import { edition } from './keys';
import { html, json, text } from './replies';
import type { Area } from './router';
import type { World } from './world';

/** What the app's maker has published. */
export interface Published {
  /** The newest version of the app, in the store and on the download page. */
  version: string;
  remoteConfig: Record<string, string>;
}

export const firstRelease = (): Published => ({
  version: '1.0.0',
  remoteConfig: { force_to_update: 'false' },
});

/** Somebody who can't sign in has written. */
export interface HelpMail {
  /** Who got it: the customer's platform, or the maker. */
  companyCode?: string;
  NameSurname: string;
  Text: string;
  Mail: string;
  CompanyName?: string;
}

const article = (title: string, lines: string[]) =>
  html(`<!doctype html><meta name="viewport" content="width=device-width">
<title>${title}</title><body style="font: 17px/1.5 system-ui; margin: 24px auto; max-width: 40em; padding: 0 16px">
<h1>${title}</h1>${lines.map((line) => `<p>${line}</p>`).join('')}`);

const isApp = (bundleId: unknown) => bundleId === edition.bundleId;

/** The maker's own pages, its downloads and what it tells every app. */
export const maker: Area = (router) => {
  router.get('/help', ({ query }) =>
    query.get('lang') === 'tr'
      ? article('Sıkça Sorulan Sorular', ['Kurum kodunuzu eğitim biriminizden öğrenebilirsiniz.'])
      : article('Frequently Asked Questions', [
          'Your training department knows your company code.',
        ]),
  );
  router.get('/privacy', () =>
    article('Privacy notice', [
      'What you write to us is used to answer you, and for nothing else.',
    ]),
  );
  router.get('/remoteConfig', (_, world) => json(world.published.remoteConfig));
  router.get('/store/lookup', ({ query }, world) => {
    const results = isApp(query.get('bundleId')) ? [{ version: world.published.version }] : [];
    return json({ resultCount: results.length, results });
  });
  router.get('/downloads/version.txt', (_, world) => text(`${world.published.version}\n`));
  router.get('/downloads', ({ headers }, world) =>
    article('Downloads', [`Version ${world.published.version} at ${headers.host}`]),
  );
  router.get('/__dev/helpMails', (_, world: World) => json(world.helpMails));
};
