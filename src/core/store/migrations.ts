import { wholeSectionItems } from '@/net/homeRecords';
import { recordsOf } from '@/net/recordsOf';
import type { MainScreenListSection } from './objectLists';

export type Slice = Record<string, unknown>;

/** The home was once stored with whatever the server had sent, and an empty entry broke it. */
function mendHome(name: string, slice: Slice): Slice {
  if (name !== 'objectLists') return slice;
  const lists = recordsOf(slice.lists as MainScreenListSection[]).map((section) => ({
    ...section,
    data: wholeSectionItems(section.type, section.data),
  }));
  return { ...slice, lists };
}

/** Each brings a slice from one version to the next, beginning with the first. */
export const migrations: ((name: string, slice: Slice) => Slice)[] = [mendHome];
