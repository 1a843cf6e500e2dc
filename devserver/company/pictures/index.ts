import { join } from 'node:path';

/** The pictures of courses, by what they show. */
export const covers = [
  'conversation',
  'customers',
  'energy',
  'english',
  'environment',
  'fire',
  'firstaid',
  'forklift',
  'maintenance',
  'privacy',
  'quality',
  'safety',
  'security',
  'spreadsheet',
  'welcome',
  'wellbeing',
] as const;
export type Cover = (typeof covers)[number];

/** Below the company's web address. */
export const coverAddress = (cover: Cover) => `images/courses/${cover}.webp`;
export const coverAt = (address?: string | null) =>
  covers.find((cover) => coverAddress(cover) === address);
export const coverFile = (name?: string) =>
  covers.some((cover) => cover === name) ? join(__dirname, `${name}.webp`) : undefined;
