/*
 * Turns a unit or course into the title, kind, name and duration that a card shows, and into the
 * shorter form for download records. The unit's type picks the branch; for courses the content
 * format then picks the kind through the `kinds` table. Names are read from `language` at each
 * call, so a result made before a change of language keeps its old text.
 */
import dayjs from 'dayjs';
import { language } from '../language';
import { activityUnitTypes, contentFormatType, unitType, type ActivityUnitTypes } from './content';

interface Session {
  startsOn: string;
  endsOn: string;
}

interface Course {
  title?: string;
  contentFormat?: number;
  /** Minutes. */
  estimatedMin?: number;
}

/**
 * Which of `course`, `exam` and `task` is read depends on `unitType`; all fields are optional, and
 * a missing one leaves its property undefined.
 */
interface Unit {
  unitType?: number;
  isHtmlContent?: boolean;
  course?: Course | null;
  exam?: { title?: string; duration?: number } | null;
  task?: { title?: string; type?: { name?: string } | null } | null;
  sessions?: readonly Session[] | null;
}

/** What a card shows of a course. */
export interface CourseProperties {
  type?: ActivityUnitTypes;
  title?: string;
  /** The name of its kind. */
  name?: string;
  /** Minutes. */
  duration?: number;
}

export interface UnitProperties extends CourseProperties {
  /** The name of a task's own type. */
  unitTypeName?: string;
}

/**
 * Keys of `language`, not texts: the table below is built once, while the text must follow the
 * current language.
 */
type KindName =
  | 'video'
  | 'eLearning'
  | 'folder'
  | 'podcast'
  | 'pdf'
  | 'applicationUnit'
  | 'inClass'
  | 'virtualClass';

/**
 * Several formats share a type but not always a name: a podcast has the type of a video under its
 * own name, while pptx equals interactive in both.
 */
const kinds: Readonly<Record<number, [KindName, ActivityUnitTypes]>> = {
  [contentFormatType.video]: ['video', activityUnitTypes.video],
  [contentFormatType.interactive]: ['eLearning', activityUnitTypes.eLearning],
  [contentFormatType.file]: ['folder', activityUnitTypes.file],
  [contentFormatType.podcast]: ['podcast', activityUnitTypes.video],
  [contentFormatType.pdf]: ['pdf', activityUnitTypes.pdf],
  [contentFormatType.pptx]: ['eLearning', activityUnitTypes.eLearning],
  [contentFormatType.app]: ['applicationUnit', activityUnitTypes.app],
  [contentFormatType.inClass]: ['inClass', activityUnitTypes.inClass],
  [contentFormatType.virtualClass]: ['virtualClass', activityUnitTypes.virtualClass],
};

function kindOf(course?: Course | null): Pick<CourseProperties, 'name' | 'type'> {
  // -1 is no format, so a missing course finds nothing. `??` matters here, since 0 is the valid
  // format `interactive`.
  const kind = kinds[course?.contentFormat ?? -1];
  return kind ? { name: language[kind[0]], type: kind[1] } : {};
}

export const getContentFormatName = (course?: Course | null): string => kindOf(course).name ?? '';

export const getCollectionCourseProperties = (
  course?: Course | null,
): CourseProperties | undefined =>
  course ? { ...kindOf(course), title: course.title, duration: course.estimatedMin } : undefined;

/** The whole minutes of all sessions together. */
export const getSessionTotalTime = (sessions?: readonly Session[] | null): number | undefined =>
  sessions?.reduce(
    // A session without a readable time adds nothing.
    (total, { startsOn, endsOn }) => total + (dayjs(endsOn).diff(startsOn, 'minute') || 0),
    0,
  );

/**
 * Never throws for a missing unit or part; an unknown unit type gives an empty object. Each branch
 * decides where the duration comes from: the course's estimate, the exam or the sum of the
 * sessions.
 */
export function getUnitProperties(unit?: Unit | null): UnitProperties {
  const { course, exam, task } = unit ?? {};
  const title = course?.title;
  const isInClass = course?.contentFormat === contentFormatType.inClass;
  // A function, so that sessions are added up only in the branches that show their time.
  const sessionTime = () => getSessionTotalTime(unit?.sessions);

  switch (unit?.unitType) {
    case unitType.course:
      return {
        ...kindOf(course),
        title,
        duration: isInClass ? sessionTime() : course?.estimatedMin,
      };
    case unitType.exam:
      return {
        type: activityUnitTypes.exam,
        title: exam?.title,
        name: language.exam,
        duration: exam?.duration,
      };
    case unitType.task:
      return {
        type: activityUnitTypes.task,
        title: task?.title,
        name: unit.isHtmlContent ? language.htmlUnit : language.task,
        unitTypeName: task?.type?.name,
      };
    // Three outcomes: a classroom format gets its kind and session time, a virtual one its kind
    // without a duration, and any other format the title alone.
    case unitType.inClass:
      if (isInClass) return { ...kindOf(course), title, duration: sessionTime() };
      return course?.contentFormat === contentFormatType.virtualClass
        ? { ...kindOf(course), title }
        : { title };
    case unitType.file:
      return { type: activityUnitTypes.file, title, name: language.folder };
    // Type and name are fixed here, whatever the course's format says, and the sessions give the
    // duration.
    case unitType.virtualClass:
      return {
        type: activityUnitTypes.virtualClass,
        title,
        name: language.virtualClass,
        duration: sessionTime(),
      };
    default:
      return {};
  }
}

/** What a download record keeps: there, PDF units count as eLearning. */
export function getUnitType(unit: Unit): { type: ActivityUnitTypes; typeName: string } {
  const { eLearning, file, video } = activityUnitTypes;
  // Only four formats are told apart. All others, among them interactive, app and a missing
  // course, are kept as files under the folder name.
  switch (unit.course?.contentFormat) {
    case contentFormatType.video:
      return { type: video, typeName: language.video };
    case contentFormatType.podcast:
      return { type: video, typeName: language.podcast };
    case contentFormatType.pdf:
      return { type: eLearning, typeName: language.pdf };
    case contentFormatType.pptx:
      return { type: eLearning, typeName: language.eLearning };
    default:
      return { type: file, typeName: language.folder };
  }
}
