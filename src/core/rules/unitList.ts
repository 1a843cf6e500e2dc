import type { ContentEntry, UnitProgressId, UnitRecord } from '@/net/records';
import { activityUnitTypes } from '../enumerations';

type Content = readonly ContentEntry[] | undefined;

export interface CountedUnit {
  unit: UnitRecord;
  /** Its number within the directory, from 1. */
  count: number;
}

const unitsOf = (content: Content): UnitRecord[] =>
  (content ?? []).flatMap(({ unit }) => unit ?? []);

/** The units directly in a directory, numbered. */
export const getUnits = (content: Content): CountedUnit[] =>
  unitsOf(content).map((unit, index) => ({ unit, count: index + 1 }));

/** The units that can be played one after another: directories inside directories are left out. */
export const convertUnitOrDirectories = (content: Content): UnitRecord[] =>
  (content ?? []).flatMap(({ unit, directory }) => unit ?? unitsOf(directory?.unitordirectories));

/** The first unit that fits, in folders at any depth. */
export function findUnit(
  content: Content,
  fits: (unit: UnitRecord) => boolean,
): UnitRecord | undefined {
  for (const { unit, directory } of content ?? []) {
    const found = unit && fits(unit) ? unit : findUnit(directory?.unitordirectories, fits);
    if (found) return found;
  }
  return undefined;
}

export interface DirectorySection {
  title: string;
  hasParent: true;
  data: CountedUnit[];
}

/** Adds a section for each directory that holds a unit itself, at every depth. */
export function directorySeperator(
  sections: { title: string; data: CountedUnit[] }[],
  content: Content,
): void {
  for (const { directory } of content ?? []) {
    if (!directory) continue;
    const data = getUnits(directory.unitordirectories);
    const section: DirectorySection = { title: directory.title, hasParent: true, data };
    if (data.length > 0) sections.push(section);
    directorySeperator(sections, directory.unitordirectories);
  }
}

/** Takes a kind of `activityUnitTypes`. */
export const canGoDetail = (kind?: number): boolean =>
  kind !== activityUnitTypes.file && kind !== activityUnitTypes.exam;

/** Takes a kind too. */
export const isDownloandable = (kind?: number, isLocked?: boolean): boolean =>
  !isLocked && (kind === activityUnitTypes.video || kind === activityUnitTypes.pdf);

export const isAlreadyDownloaded = <T>(
  downloads: Readonly<Record<string, T>>,
  unitID: UnitProgressId,
): T | undefined => downloads[unitID];
