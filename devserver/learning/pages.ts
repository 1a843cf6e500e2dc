/*
 * Answers the addresses that course records and links point to: cover pictures, certificates,
 * portal pages and teasers. Each route looks up its subject first and gives a 404 when there is
 * none, then fills an HTML or SVG template or sends a file. The templates refer to pictures
 * relative to the company's part of the address, so moving a route to another depth breaks them.
 */
import { findCompany } from '../addresses';
import { linkPicture, linksOf, type Link } from '../company/links';
import { coverFile } from '../company/pictures';
import { photoOwner } from '../keys';
import { file, html, svg, text } from '../replies';
import type { Area } from '../router';
import { findActivity } from './enrolments';

/**
 * Numeric references work in both HTML and SVG, which has no named ones such as those for accented
 * letters. One pass over the text keeps the new "&" from being replaced again: "A&B" becomes
 * "A&#38;B". Apostrophes stay, so attributes filled with the result need double quotes.
 */
export const escape = (text: string) =>
  text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

/**
 * The texts are anchored in the middle at x 560, half the width of 1120, so names of different
 * lengths stay centred without measuring.
 */
const certificate = (company: string, name: string, title: string) =>
  svg(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1120 790" font-family="Georgia, serif" text-anchor="middle">
<path fill="#FBF8F1" d="M0 0h1120v790H0z"/><path fill="none" stroke="#2F4B66" stroke-width="3" d="M36 36h1048v718H36z"/>
<path fill="none" stroke="#D8A94A" d="M48 48h1024v694H48z"/><circle cx="560" cy="640" r="46" fill="#D8A94A"/>
<path fill="none" stroke="#FFF" stroke-width="8" d="m538 641 16 16 30-34"/><g fill="#2F4B66">
<text x="560" y="150" font-size="26" letter-spacing="6">${escape(company)}</text><text x="560" y="330" font-size="64">${escape(name)}</text>
<path fill="#D8A94A" d="M410 372h300v2H410z"/><text x="560" y="450" font-size="34" font-style="italic">${escape(title)}</text></g></svg>`);

/** The cover comes closer, slowly. */
const teaser = (title: string, picture: string) =>
  html(`<!doctype html><meta name="viewport" content="width=device-width"><style>
body{margin:0;height:100vh;overflow:hidden;background:#000;color:#fff;font:600 7vw/1.2 system-ui}
img{width:100%;height:100%;object-fit:cover;opacity:.7;animation:near 20s ease-out both}
h1{position:absolute;inset:auto 6vw 6vh;margin:0;font-size:inherit}@keyframes near{to{transform:scale(1.25)}}
</style><img alt="" src="${picture}"><h1>${escape(title)}</h1>`);

/**
 * The page lies at `portal/` and a name below the company, so one step up reaches the folder that
 * the picture path starts from.
 */
const portalPage = ({ title, text, name }: Link) =>
  html(`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escape(title)}</title><style>
body{margin:0 auto;max-width:560px;padding:24px;font:17px/1.5 system-ui;color:#26323f;background:#f6f4ef}
img{width:100%;border-radius:20px}h1{font-size:28px;line-height:1.2;margin:20px 0 8px}p{margin:0}
</style><img alt="" src="../${linkPicture(name)}"><h1>${escape(title)}</h1><p>${escape(text)}</p>`);

/** What records lead to: pictures, certificates, teasers and pages of the portal. */
export const coursePages: Area = (router) => {
  router.get('/:company/images/courses/:name.webp', ({ params }) => {
    // `coverFile` decides which names exist; without a file from it the reply is a 404.
    const picture = coverFile(params.name);
    return picture ? file(picture) : text('No such picture.', 404);
  });

  router.get('/:company/certificates/:id', ({ params, query }, world) => {
    const company = findCompany(world, params.company);
    // The activity is checked before the owner, so an unknown one gives a 404 even when `u` is
    // wrong too.
    const activity = company && findActivity(world, company, params.id);
    if (!activity) return text('No such certificate.', 404);
    // The owner comes from `u` by way of `photoOwner`, not from a plain user ID. Whatever throws
    // while the person is being found ends as a 400 instead of leaving the handler.
    try {
      const owner = world.findPerson(photoOwner(query.get('u') ?? ''));
      const name = `${owner.userName} ${owner.userSurname}`;
      return certificate(company.name, name, activity.record.title);
    } catch {
      return text('The address is wrong.', 400);
    }
  });

  router.get('/:company/portal/:name', ({ params }, world) => {
    const company = findCompany(world, params.company);
    // `name` must match a link's name exactly, including case.
    const page = company && linksOf(company).find(({ name }) => name === params.name);
    return page ? portalPage(page) : text('No such page.', 404);
  });

  router.get('/:company/teasers/:id', ({ params }, world) => {
    const company = findCompany(world, params.company);
    const activity = company && findActivity(world, company, params.id);
    // Like the portal page, the teaser sits one level below the company, hence the single step up.
    return activity
      ? teaser(activity.record.title, `../${activity.record.largeImageFileName}`)
      : text('No such teaser.', 404);
  });
};
