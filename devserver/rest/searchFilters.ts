import { sayFor } from '../company/courses/say';
import { offerKinds, offersFor, offerTimes } from '../learning/catalogue';
import { json } from '../replies';
import type { Area } from '../router';
import { userRoutes, type Call } from './routes';
import { categoriesBelow } from './search';

const levels = 3;

/** All but the categories, with how much each entry leaves of the whole offer. */
function groupsFor(call: Call) {
  const { company, world } = call;
  const say = sayFor(company);
  const all = offersFor(call).map(({ marks }) => marks());
  const counted = (group: string, titles: [id: number | string, title: string][]) =>
    titles.map(([id, title]) => ({
      ...{ id, title },
      count: all.filter((marks) => marks[group]?.includes(id)).length,
    }));
  const times = [
    say('15 dakikaya kadar', 'Up to 15 minutes'),
    say('15–60 dakika', '15 to 60 minutes'),
    say('1–4 saat', '1 to 4 hours'),
    say('4 saatten uzun', 'More than 4 hours'),
  ];
  const producers = (world.activities.get(company.code) ?? []).flatMap(({ record }) =>
    (record.companies ?? []).map(({ companyCode, companyName }) => [companyCode, companyName]),
  ) as [string, string][];
  return {
    Kinds: counted('Kinds', [
      [offerKinds.activity, say('Eğitim', 'Training')],
      [offerKinds.collection, say('Koleksiyon', 'Collection')],
      [offerKinds.content, say('İçerik', 'Content')],
    ]),
    Registers: counted('Registers', [
      [1, say('Kayıtlı', 'Enrolled')],
      [2, say('Kayıtlı değil', 'Not enrolled')],
    ]),
    Time: counted(
      'Time',
      offerTimes.map((_, place) => [place + 1, times[place]!]),
    ),
    Companies: counted('Companies', [...new Map(producers)]),
  };
}

/** What the search can be narrowed by. */
export const searchFilters: Area = (router) => {
  const { get } = userRoutes(router);
  get('catalogFilters', (call) =>
    json({ Categories: categoriesBelow(call), ...groupsFor(call), CategoryLevelCount: levels }),
  );
  // The search for courses gets the categories apart, and other field names.
  get('CatalogCourseFilters', (call) => {
    const groups = Object.entries(groupsFor(call)).map(([key, entries]) => [
      key,
      entries.map(({ id, title, count }) => ({ Id: id, Title: title, Count: count })),
    ]);
    return json({ ...Object.fromEntries(groups), CategoryLevelCount: levels });
  });
};
