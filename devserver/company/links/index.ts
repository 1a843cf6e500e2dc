/*
 * Makes the portal links of a company from one list of drafts in two languages. A draft's name
 * ties everything together: it stands in the link, in the page address, in the picture's address
 * and in the name of the picture file beside this module.
 */
import { join } from 'node:path';
import type { Company } from '../companies';
import { sayFor } from '../courses/say';

/** A page of the company's own portal, by the name of its picture. */
export interface Link {
  id: number;
  name: string;
  title: string;
  text: string;
}

/**
 * Turkish comes first in both pairs, as in say, into which they are spread; the type cannot tell
 * the languages apart.
 */
type Draft = [name: string, title: [string, string], text: [string, string]];

const drafts: Draft[] = [
  [
    'meals',
    ['Bugün Yemekte Ne Var?', 'What’s for Lunch?'],
    [
      'Mercimek çorbası, fırın tavuk, bulgur pilavı, mevsim salata.',
      'Lentil soup, roast chicken, rice and a green salad.',
    ],
  ],
  [
    'shuttle',
    ['Servis Saatleri', 'Shuttle Times'],
    [
      'Sabah servisleri 06.20’de, akşam servisleri 17.45’te kalkar.',
      'Buses leave at 6:20 in the morning and at 17:45 in the evening.',
    ],
  ],
  [
    'leave',
    ['İzin Talebi', 'Ask for Leave'],
    ['Bu yıl 11 gün iznin var.', 'You have 11 days left this year.'],
  ],
  [
    'payslip',
    ['Maaş Bordrom', 'My Payslip'],
    ['Bordrolar her ayın 28’inde burada.', 'Payslips are here on the 28th of each month.'],
  ],
  [
    'health',
    ['Özel Sağlık Sigortası', 'Health Insurance'],
    ['Anlaşmalı kurumlar ve poliçen.', 'Your policy and the clinics near you.'],
  ],
  [
    'helpdesk',
    ['Bilgi İşlem Destek', 'IT Helpdesk'],
    ['Dahili 4545, her gün 07.00–23.00.', 'Call 4545, every day from 7:00 to 23:00.'],
  ],
  [
    'ideabox',
    ['Öneri Kutusu', 'The Idea Box'],
    ['Geçen ay 37 öneri hayata geçti.', '37 ideas came true last month.'],
  ],
  [
    'library',
    ['Dijital Kütüphane', 'Digital Library'],
    ['2.400 kitap ve dergi, ücretsiz.', '2,400 books and magazines, all free.'],
  ],
];

export function linksOf(company: Company): Link[] {
  const say = sayFor(company);
  // The id follows the position, so payslip, the fourth, gets 604. Add new drafts at the end to
  // keep the other ids.
  return drafts.map(([name, title, text], index) => ({
    ...{ id: 601 + index, name, title: say(...title), text: say(...text) },
  }));
}

/** Below the company's web address. */
export const pageAddress = (name: string) => `portal/${name}`;
export const linkPicture = (name: string) => `images/links/${name}.webp`;
/**
 * Only a name from the drafts gives a path; any other, or none, gives undefined. Whether the file
 * exists is not checked.
 */
export const linkFile = (name?: string) =>
  drafts.some(([known]) => known === name) ? join(__dirname, `${name}.webp`) : undefined;
