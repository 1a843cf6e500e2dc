import { contentFormatType as formats } from '../../src/core/enumerations/content';
import type { CourseRecord } from '../../src/net/records';
import type { Company } from './companies';
import { unitsIn, type Activity, type Unit } from './courses/model';
import { sayFor } from './courses/say';
import type { Cover } from './pictures';

/** A unit that shows a course, with the activity that it stands in. */
export interface Content {
  activity: Activity;
  unit: Unit;
  course: CourseRecord;
}

export const contentsOf = (activities: readonly Activity[]): Content[] =>
  activities.flatMap((activity) =>
    unitsIn(activity.content).flatMap((unit) =>
      unit.record.course ? [{ activity, unit, course: unit.record.course }] : [],
    ),
  );

interface Offer {
  id: number;
  title: string;
  cover: Cover;
}

export interface Collection extends Offer {
  holds: (content: Content) => boolean;
}

const isShort = ({ course }: Content) => (course.estimatedMin ?? 99) <= 5;

export function collectionsOf(company: Company): Collection[] {
  const say = sayFor(company);
  const holding = (id: number, cover: Cover, title: string, holds: Collection['holds']) => ({
    ...{ id, cover, title, holds },
  });
  return [
    holding(301, 'fire', say('Güvenli Başla', 'Start Safely'), ({ activity }) =>
      [1002, 1003, 1013].includes(activity.record.id),
    ),
    holding(
      302,
      'customers',
      say('Kısa Filmler', 'Short Films'),
      (content) => content.course.contentFormat === formats.video && isShort(content),
    ),
    holding(
      303,
      'wellbeing',
      say('Yolda Dinle', 'Listen on the Way'),
      ({ course }) => course.contentFormat === formats.podcast,
    ),
    holding(
      304,
      'quality',
      say('Cebindeki Rehberler', 'Pocket Guides'),
      ({ course }) => course.contentFormat === formats.pdf,
    ),
    // More than two pages, the last one short.
    holding(
      305,
      'maintenance',
      say('Sahada ve Ofiste', 'On Site and at the Desk'),
      ({ activity }) =>
        [1002, 1003, 1004, 1005, 1006, 1007, 1012, 1013, 1015, 1016].includes(activity.record.id),
    ),
  ];
}

/** A course with dates of its own, or none yet. */
export interface PathCourse extends Offer {
  /** By the id of the activity. */
  runs: number[];
}

export interface LearningPath extends Offer {
  /** The path as something that can be liked. */
  objectID: number;
  description: string;
  isNew: boolean;
  /** A step is mostly an activity, by its id. */
  steps: (number | PathCourse)[];
}

export function learningPathsOf(company: Company): LearningPath[] {
  const say = sayFor(company);
  const paths: Omit<LearningPath, 'objectID'>[] = [
    {
      id: 401,
      cover: 'welcome',
      title: say('İlk 90 Günüm', 'My First 90 Days'),
      description: say(
        '<p>Tanış, öğren, ekibinin parçası ol: ilk üç ayının yol haritası.</p>',
        '<p>Meet, learn, belong: a map for your first three months.</p>',
      ),
      isNew: false,
      steps: [1001, 1004, 1002, 1013, 1016],
    },
    {
      id: 402,
      cover: 'safety',
      title: say('Saha Güvenliği Uzmanlığı', 'Safety on Site'),
      description: say(
        '<p>Temelden ileri düzeye; sonunda <b>saha gözlemcisi</b> olabilirsin.</p>',
        '<p>From the basics to the details; at its end you can be a <b>safety observer</b>.</p>',
      ),
      isNew: true,
      steps: [
        ...[1002, 1003, 1013, 1006],
        {
          id: 451,
          cover: 'maintenance',
          title: say('Yüksekte Çalışma', 'Working at Heights'),
          runs: [1021, 1022, 1023],
        },
        {
          id: 452,
          cover: 'safety',
          title: say('Saha Gözlemciliği', 'Becoming a Safety Observer'),
          runs: [],
        },
      ],
    },
    {
      id: 403,
      cover: 'conversation',
      title: say('Takım Liderliğine Hazırlık', 'Getting Ready to Lead'),
      description: say(
        '<p>Dinlemek, konuşmak, kendine iyi bakmak.</p>',
        '<p>Listening, speaking up and looking after yourself.</p>',
      ),
      isNew: true,
      steps: [1009, 1014, 1010],
    },
    {
      id: 404,
      cover: 'quality',
      title: say('Yalın Üretim Yolculuğu', 'The Lean Journey'),
      description: say('<p>Daha az israf, daha çok değer.</p>', '<p>Less waste, more value.</p>'),
      isNew: false,
      steps: [1016, 1012],
    },
    {
      id: 405,
      cover: 'energy',
      title: say('Akademi Diploması', 'The Academy Diploma'),
      description: say(
        '<p>Akademinin temel programının tamamı, kendi hızında.</p>',
        '<p>The whole core programme of the academy, at your own pace.</p>',
      ),
      isNew: false,
      steps: [1001, 1002, 1003, 1004, 1007, 1008, 1009, 1012, 1013, 1014, 1015, 1016],
    },
  ];
  return paths.map((path) => ({ ...path, objectID: 8_000_000 + path.id }));
}
