/*
 * Holds the tree of categories and decides which activities fit a category, a kind of unit and a
 * span of dates. The tree is built anew for each call in the language of the company. A filter
 * reads the query once and gives back a test that can be run over many activities.
 */
import { unitType } from '../../src/core/enumerations/content';
import { unitsIn, type Activity } from '../company/courses/model';
import { sayFor } from '../company/courses/say';
import type { Call } from '../rest/routes';

/** A part of the tree that courses are sorted into. */
export interface Category {
  id: number;
  title: string;
  below: Category[];
  /** Of the activities that stand right in it, by their topic or by id. */
  topic?: string;
  activities?: number[];
}

export function categoryLevelsOf({ company }: Call) {
  const say = sayFor(company);
  return [
    { id: 1, text: say('Alan', 'Field') },
    { id: 2, text: say('Konu', 'Topic') },
    { id: 3, text: say('Alt Konu', 'Subtopic') },
  ];
}

export function categoriesOf({ company }: Call): Category[] {
  const say = sayFor(company);
  // The title is also the topic that activities are matched by, so it must be the same text, in
  // the same language, as the category title in their records.
  const topic = (id: number, title: string, below: Category[] = []) => ({
    ...{ id, title, topic: title, below },
  });
  // These two are narrower than a topic and name their activities by id.
  const safety = [
    { id: 111, title: say('İlk Yardım', 'First Aid'), activities: [1003], below: [] },
    { id: 112, title: say('Yenileme', 'Refreshers'), activities: [1002], below: [] },
  ];
  return [
    {
      id: 1,
      title: say('İş ve Güvenlik', 'Work and Safety'),
      below: [
        topic(11, say('İş Sağlığı ve Güvenliği', 'Health and Safety'), safety),
        topic(12, say('Üretim ve Operasyon', 'Operations')),
        topic(13, say('Oryantasyon', 'Onboarding')),
      ],
    },
    {
      id: 2,
      title: say('Beceriler', 'Skills'),
      below: [
        topic(21, say('Kişisel Gelişim', 'Personal Growth')),
        topic(22, say('Dijital Beceriler', 'Digital Skills')),
        topic(23, say('Yabancı Dil', 'Languages')),
      ],
    },
  ];
}

/**
 * Looks through its own level first, then down each branch. The empty list makes flatMap drop
 * branches without a match, so an unknown id ends as undefined.
 */
export const categoryWithId = (categories: Category[], id: number): Category | undefined =>
  categories.find((category) => category.id === id) ??
  categories.flatMap(({ below }) => categoryWithId(below, id) ?? [])[0];

/**
 * What stands in a lower category stands in those above it too: activity 1002, named in 112, is
 * also in 11 and 1.
 */
export const isIn = (category: Category, { record }: Pick<Activity, 'record'>): boolean =>
  Boolean(category.activities?.includes(record.id)) ||
  Boolean(record.activityCategories?.some(({ title }) => title === category.topic)) ||
  category.below.some((lower) => isIn(lower, { record }));

export function unitKindsOf({ company }: Call) {
  const say = sayFor(company);
  return [
    { id: unitType.exam, text: say('Sınav', 'Exam') },
    { id: unitType.inClass, text: say('Sınıf Eğitimi', 'Classroom') },
    { id: unitType.task, text: say('Görev', 'Task') },
    { id: unitType.virtualClass, text: say('Sanal Sınıf', 'Virtual Class') },
  ];
}

/** Whether an activity fits the kind of content, the category and the dates that are asked for. */
export function filterFor(call: Call): (activity: Activity) => boolean {
  const { query } = call.request;
  // -2, also used when no type is given, lets all kinds through.
  const type = Number(query.get('type') ?? -2);
  const asked = query.get('category');
  // An id that isn't in the tree leaves this undefined, and then nothing fits, as opposed to no
  // category being asked for.
  const category = asked ? categoryWithId(categoriesOf(call), Number(asked)) : undefined;
  const from = query.get('startDate') ?? '';
  const until = query.get('endDate') ?? '9999';
  return (activity) => {
    // ISO dates are compared as text. The start is cut to its day because "2030-05-10T09:00:00"
    // would sort after "2030-05-10" and miss the last day asked for. A missing start or end leaves
    // that side open.
    const { startDate, endDate } = activity.record;
    return (
      (type === -2 || unitsIn(activity.content).some(({ record }) => record.unitType === type)) &&
      (!asked || (category !== undefined && isIn(category, activity))) &&
      (endDate ?? '9999') >= from &&
      (startDate ?? '').slice(0, 10) <= until
    );
  };
}
