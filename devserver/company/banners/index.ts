/*
 * Builds the six announcements for the home screen of a company and finds the picture that belongs
 * to a banner name. Both halves rest on one list of names: bannersOf turns a name into a relative
 * address below images/banners, and bannerFile turns it back into a file beside this module. Each
 * title and text is passed to say in Turkish and English, with say made once for the company.
 */
import { join } from 'node:path';
import type { ShowcaseAnnouncement } from '../../../src/net/records';
import type { Sent } from '../../../src/net/schema';
import type { Company } from '../companies';
import { sayFor } from '../courses/say';

/**
 * A new banner needs its name here and a .webp picture of that name in this folder; the literal
 * types stop bannersOf from using a name that isn't listed.
 */
const names = ['safety', 'paths', 'ideas', 'wellbeing', 'languages', 'picnic'] as const;

/** What the company puts on top of the home screen; links are below its web address. */
export function bannersOf(company: Company): Sent<ShowcaseAnnouncement[]> {
  const say = sayFor(company);
  const banner = (
    name: (typeof names)[number],
    redirectUrl: string | null,
    foreword: string,
    body: string,
  ) => ({ bannerUrl: `images/banners/${name}.webp`, redirectUrl, foreword, body });
  return [
    banner(
      'safety',
      'main/activity/1002',
      say('İş Güvenliği Haftası', 'Safety Week'),
      say('Yenileme eğitimini tamamla', 'Complete your refresher'),
    ),
    banner(
      'paths',
      'main/learning-path-detail/403',
      say('Sıradaki adımın ne?', 'What is your next step?'),
      say('Liderlik yolu açıldı', 'The path to leading is open'),
    ),
    banner(
      'ideas',
      'portal/ideabox',
      say('Fikrin değer katsın', 'Your idea counts'),
      say('Yarışma ayın 30’unda bitiyor', 'The contest closes on the 30th'),
    ),
    banner(
      'wellbeing',
      'main/activity/1009',
      say('Bir nefes al', 'Take a breath'),
      say('Beş dakikalık molalar', 'Five-minute breaks'),
    ),
    banner(
      'languages',
      'main/activity/1008',
      say('Her gün bir kısa ders', 'One short lesson a day'),
      say('300 derste İş İngilizcesi', 'Business English in 300'),
    ),
    // Only to be read.
    banner(
      'picnic',
      null,
      say('Ailece piknikteyiz', 'Family picnic'),
      say('Cumartesi 11.00, göl kenarı', 'Saturday at 11:00, by the lake'),
    ),
  ];
}

/**
 * Takes the name without its ending: 'safety' gives safety.webp, while 'safety.webp', '../safety'
 * or no name gives undefined, since only an exact match reaches join. Whether the file exists
 * isn't checked.
 */
export const bannerFile = (name?: string) =>
  names.some((known) => known === name) ? join(__dirname, `${name}.webp`) : undefined;
