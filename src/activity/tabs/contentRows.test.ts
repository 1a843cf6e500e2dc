/*
 * Checks how nested content becomes a flat list of rows. Each case builds a tree with the helpers,
 * and the rows are reduced to strings so that order, numbers and titles are compared at once.
 */
import type { ContentEntry, UnitRecord } from '@/net/records';
import { getDirectories } from './contentRows';

const unit = (id: number): ContentEntry => ({ unit: { id } as UnitRecord });
const folder = (title: string, ...unitordirectories: ContentEntry[]): ContentEntry => ({
  directory: { title, unitordirectories },
});
/**
 * The second unit, with id 20, reads `2:20`; a folder is its bare title.
 */
const written = (content?: ContentEntry[]) =>
  getDirectories(content).map((row) => ('unit' in row ? `${row.count}:${row.unit.id}` : row.title));

// In the first case unit 40 gets number 3, ahead of unit 30, though folder G comes before it in
// the input.
test.each<[string, ContentEntry[] | undefined, string[]]>([
  [
    "a folder's own units stand before its folders, the numbers run on",
    [unit(10), folder('F', unit(20), folder('G', unit(30)), unit(40)), unit(50)],
    ['1:10', 'F', '2:20', '3:40', 'G', '4:30', '5:50'],
  ],
  [
    'an empty folder shows only at the top',
    [folder('F', folder('empty', folder('deep', unit(1)))), folder('G')],
    ['F', 'deep', '1:1', 'G'],
  ],
  ['a folder without a name', [folder('', unit(1), unit(2))], ['1:1', '2:2']],
  ['entries that hold nothing', [{}, unit(1)], ['1:1']],
  ['no content', undefined, []],
])('%s', (_, content, expected) => expect(written(content)).toEqual(expected));
