import { contentFormatType as formats } from '../../src/core/enumerations/content';
import type { Activity, Unit } from '../company/courses/model';
import { coverAt, type Cover } from '../company/pictures';

const clips = [
  'breathing',
  'customers',
  'energy',
  'english',
  'environment',
  'safety',
  'security',
  'spreadsheet',
  'welcome',
  'wellbeing',
] as const;
export type Clip = (typeof clips)[number];

export const isClip = (name?: string): name is Clip => clips.some((clip) => clip === name);

/** For courses whose cover has no clip of its own. */
const nearest: Partial<Record<Cover, Clip>> = {
  conversation: 'customers',
  fire: 'safety',
  firstaid: 'safety',
  forklift: 'safety',
  maintenance: 'energy',
  privacy: 'security',
  quality: 'environment',
};

/** What a video or podcast shows; nothing for other units. */
export function clipOf({ record }: Activity, { record: { course } }: Unit): Clip | undefined {
  if (course?.contentFormat === formats.podcast) return 'breathing';
  if (course?.contentFormat !== formats.video) return undefined;
  const cover = coverAt(record.imageFileName);
  return isClip(cover) ? cover : cover && nearest[cover];
}
