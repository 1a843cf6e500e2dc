import { directorySeperator, getUnits, type CountedUnit } from '@/core/rules';
import type { ContentEntry, UnitRecord } from '@/net/records';

export type ContentRow =
  | { key: string; title: string }
  | {
      key: string;
      unit: UnitRecord;
      /** Its number in the whole activity, from 1. */
      count: number;
    };

/**
 * The content as one flat list. A folder's own units come before those of the folders inside it,
 * and the numbers run on from folder to folder.
 */
export function getDirectories(content?: readonly ContentEntry[]): ContentRow[] {
  const sections: { title: string; data: CountedUnit[] }[] = [];
  for (const { unit, directory } of content ?? []) {
    if (unit) sections.push({ title: '', data: [{ unit, count: 1 }] });
    else if (directory) {
      const { title, unitordirectories } = directory;
      sections.push({ title, data: getUnits(unitordirectories) });
      directorySeperator(sections, unitordirectories);
    }
  }
  let count = 0;
  return sections.flatMap(({ title, data }, index) => [
    ...(title ? [{ key: `folder${index}`, title }] : []),
    ...data.map(({ unit }) => ({ key: `unit${++count}`, unit, count })),
  ]);
}
