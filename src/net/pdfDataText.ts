import type { PdfPutParams } from './records';

type Section = Partial<Record<string, string>>;

/** The pages of a list of objectives, up to the first gap. */
export function pagesIn(objectives: Section = {}): string[] {
  const pages: string[] = [];
  for (;;) {
    const page = objectives[`J_ID.${pages.length}`];
    if (page === undefined) return pages;
    pages.push(page);
  }
}

export const objectivesOf = (pages: readonly string[]): Section =>
  Object.fromEntries(
    pages.flatMap((page, index) => [
      [`J_ID.${index}`, page],
      [`J_Status.${index}`, 'c'],
      [`J_Score.${index}`, '0'],
    ]),
  );

/** The servers read exactly this text. */
export const pdfDataText = ({ core, core_lesson, objectives_status }: PdfPutParams): string =>
  [
    '[core]',
    `lesson_status=${core.lesson_status}`,
    `lesson_location=${core.lesson_location}`,
    `score=${core.score}`,
    `time=${core.time}`,
    '[core_lesson]',
    '',
    `date=${core_lesson.date}`,
    '[objectives_status]',
    ...Object.entries(objectivesOf(pagesIn(objectives_status))).map(
      ([name, value]) => `${name}=${value}`,
    ),
  ]
    .map((line) => `${line}\n`)
    .join('');

/** The stored progress by its sections. */
export type PdfData = Partial<Record<string, Section>>;

export function readPdfData(text: string): PdfData {
  let section: Section = {};
  const data: PdfData = { error_header: section };
  for (const line of text.split(/[\r\n]+/)) {
    const equals = line.indexOf('=');
    if (line.startsWith('[')) data[line.slice(1, -1)] = section = {};
    else if (equals >= 0) section[line.slice(0, equals)] = line.slice(equals + 1);
  }
  return data;
}
