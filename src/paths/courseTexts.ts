import { language, type LanguageKey } from '@/core/language';
import { noDate, noEnd } from '@/core/rules';
import { withCommas, withDashes } from '@/core/text';
import type { LearningPathCourse as Course, UnitCounts } from '@/net/records';
import { isMissed } from './courses';

/** Stands behind the title of a course. */
export function stateOf(course: Course): { text: string; color: string } | undefined {
  if (course.IsRegistered === false) return { text: language.youMustRegister, color: '#6599E0' };
  const own = course.Activities.find(({ IsRegistered }) => IsRegistered);
  return own && isMissed(own) ? { text: language.expiredUppercase, color: '#e02020' } : undefined;
}

/** In the order in which they are told. */
const unitKinds: [count: keyof UnitCounts, name: LanguageKey][] = [
  ['InteractiveUnitCount', 'eLearning'],
  ['ExamUnitCount', 'exam'],
  ['TaskUnitCount', 'task'],
  ['HtmlContentUnitCount', 'htmlUnit'],
  ['ClassUnitCount', 'inClass'],
  ['FileUnitCount', 'folder'],
  ['VideoUnitCount', 'video'],
  ['PodcastUnitCount', 'podcast'],
  ['ApplicationUnitCount', 'applicationUnit'],
  ['VirtualClassUnitCount', 'virtualClass'],
  ['VemoraUnitCount', 'eLearning'],
  ['PDFUnitCount', 'pdf'],
];

export const unitsText = ({ UnitCounts }: Course): string =>
  withCommas(
    unitKinds
      .filter(([count]) => UnitCounts?.[count])
      .map(([count, name]) => `${UnitCounts![count]} ${language[name]}`),
  );

/** The parts of a date-time as the server writes it: it has no zone to convert it from. */
function partsOf(dateTime: string) {
  const [date = '', time = ''] = dateTime.split('T');
  return { date: date.split('-').reverse().join('.'), time: time.slice(0, 5) };
}

/** When a course takes place: its first run. */
export function datesText(course: Course): string {
  const { StartDate, EndDate } = course.Activities[0] ?? {};
  if (!StartDate || !EndDate || EndDate === noDate) return '';
  if (EndDate === noEnd) return language.limitlessActivity;
  const [start, end] = [partsOf(StartDate), partsOf(EndDate)];
  return start.date === end.date
    ? withDashes([`${start.date} ${start.time}`, end.time])
    : withDashes([start.date, end.date]);
}
