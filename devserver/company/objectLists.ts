import { contentFormatType as formats } from '../../src/core/enumerations/content';
import type { SuggestionListType } from '../../src/core/enumerations/lists';
import { choicesFrom } from './choices';
import type { Company } from './companies';
import type { Activity } from './courses/model';
import { sayFor } from './courses/say';

/** Names some content; a unit goes by its course. */
export type Reference = readonly [type: SuggestionListType, id: number];

export interface ObjectList {
  id: number;
  title: string;
  pinned: boolean;
  content: Reference[];
}

const teams: [turkish: string, english: string][] = [
  ['Vardiya Amirleri İçin', 'For Shift Leaders'],
  ['Yeni Başlayanlar İçin', 'For Newcomers'],
  ['Bakım Ekibinin Rafı', 'The Maintenance Shelf'],
  ['Ofis Çalışanları İçin', 'For the Office'],
  ['Lojistik Ekibinin Seçtikleri', 'Picked by Logistics'],
  ['Yeni Yöneticilere', 'For New Managers'],
  ['Kalite Ekibinden Öneriler', 'Quality Recommends'],
  ['Stajyerler İçin', 'For Trainees'],
  ['Müşteriyle Çalışanlara', 'For Those Who Meet Customers'],
  ['Uzaktan Çalışanlar İçin', 'Working from Home'],
  ['Mühendisler İçin', 'For Engineers'],
  ['Hafta Sonuna Hazır', 'Ready for the Weekend'],
  ['Kahve Molasında', 'Over a Coffee'],
  ['Bu Ay Popüler', 'Popular This Month'],
  ['Geçen Yılın En İyileri', 'The Best of Last Year'],
  ['Akademiyi Keşfet', 'Discover the Academy'],
];

type Draft = [title: string, content: Reference[]];

/** The lists that a company arranged for its home screen, in their order. */
export function objectListsOf(company: Company, activities: readonly Activity[]): ObjectList[] {
  const say = sayFor(company);
  const choices = choicesFrom(company, activities);
  // Something of every kind.
  const spotlight: Reference[] = [
    ['ACTIVITY', 1007],
    ['LEARNING_PATH', 402],
    ['COLLECTION', 302],
    ...choices.contentIn(1014),
    ['SOCIAL_GROUP', 501],
    ['OBJECT_LIST', 204],
    ['LINK', 601],
    ['PORTAL_CONTENT', 602],
    ['ACTIVITY', 1010],
    ['SOCIAL_GROUP', 502],
  ];
  const pinned: Draft[] = [
    [say('Öne Çıkanlar', 'In the Spotlight'), spotlight],
    [say('Zorunlu Eğitimler', 'Compulsory Training'), choices.compulsory()],
    [
      say('Yöneticinin Seçtikleri', 'Your Manager’s Choice'),
      [1014, 1016, 1009, 1012, 1003].map((id) => ['ACTIVITY', id]),
    ],
  ];
  const unpinned: Draft[] = [
    [say('En Çok Beğenilenler', 'Most Liked'), choices.mostLiked()],
    [say('İş Sağlığı ve Güvenliği', 'Health and Safety'), choices.aboutTopicOf(1002)],
    [say('İzleyerek Öğren', 'Learn by Watching'), choices.ofFormat(formats.video)],
    [say('10 Dakikadan Kısa', 'Under Ten Minutes'), choices.within(10).slice(0, 25)],
    [say('Dijital Beceriler', 'Digital Skills'), choices.aboutTopicOf(1007)],
    [say('Dinleyerek Öğren', 'Learn by Listening'), choices.ofFormat(formats.podcast)],
    [say('Kişisel Gelişim', 'Personal Growth'), choices.aboutTopicOf(1009)],
    [say('Üretim ve Operasyon', 'Operations'), choices.aboutTopicOf(1016)],
    [
      say('Okuyarak Öğren', 'Learn by Reading'),
      choices.ofFormat(formats.interactive, formats.pdf, formats.pptx),
    ],
    ...teams.map((title, place): Draft => [say(...title), choices.mixture(place).slice(0, 24)]),
  ];
  const numbered = (drafts: Draft[], first: number, isPinned: boolean) =>
    drafts.map(([title, content], place) => ({
      ...{ id: first + place, title, pinned: isPinned, content },
    }));
  return [...numbered(pinned, 101, true), ...numbered(unpinned, 201, false)];
}
