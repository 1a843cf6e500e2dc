import { ownNames, type LanguageCatalog, type LanguageWord, type NewerTexts } from './catalog';
import { catalogFiles } from './files';
import { englishNewer } from './english';
import { languageCatalogs } from './languageCatalogs';
import { turkish } from './turkish';

type Pieces = { [piece: string]: string | Pieces };

/** Every text by its path, as `messageToLogin.part1`. */
const textsOf = (pieces: object, path = ''): [path: string, text: string][] =>
  Object.entries(pieces as Pieces).flatMap(([key, value]) =>
    typeof value === 'object' ? textsOf(value, `${path}${key}.`) : [[path + key, String(value)]],
  );

/** What a screen fills, cuts or searches; where a link's paragraph opens, the break before it. */
const marker = /\{@?\w*\}|@\{\w+\}|336|\n\n$/g;
const markersOf = (text: string) => [...new Set(text.match(marker))].sort().join(' ');

/** Another piece can say it all. */
const isPiece = /\.|(Part|Code)\d$/;

// Only these two put a noun into it.
const withNoun: LanguageWord[] = ['english', 'russian'];
const known: Record<string, string> = {
  ...Object.fromEntries(textsOf(turkish).map(([path, text]) => [path, markersOf(text)])),
  noActivityInList: '{@param}',
};
const expectedMarkers = (word: LanguageWord, path: string) =>
  path === 'didntComplateText' && withNoun.includes(word)
    ? '{@param1} {@param}'
    : (known[path] ?? '');

function* faultsOf(word: LanguageWord, catalog: LanguageCatalog) {
  const texts = textsOf(catalog);
  for (const [path, text] of texts) {
    const [found, expected] = [markersOf(text), expectedMarkers(word, path)];
    if (found !== expected) yield `${path} has the markers "${found}", not "${expected}"`;
    if (/(\{@param\d?\}).*\1/s.test(text)) yield `${path} has a value twice`;
    if (text.split('<bold>').length % 2 === 0) yield `${path} has a <bold> without its end`;
    if (!isPiece.test(path) && !text.trim()) yield `${path} is empty`;
  }
  for (const path of ['taskSendDescription', 'helpModalCompanyCodeInfo'] as const)
    if (!catalog[path].includes('<bold>')) yield `${path} has nothing in <bold>`;
  const mark = word === 'chinese' ? '！' : '!';
  if (!catalog.warning.includes(mark)) yield `warning has no "${mark}"`;
  if (catalog[word] !== ownNames[word]) yield `${word} is not the name in ownNames`;
  yield* repeated('notificaitonsGroup', catalog.notificaitonsGroup);
}

function* newerFaults(texts: Partial<NewerTexts> = {}) {
  for (const [key, text] of Object.entries(texts)) {
    const expected = markersOf(englishNewer[key as keyof NewerTexts]);
    if (markersOf(text) !== expected) yield `${key} has other markers than "${expected}"`;
    if (!text.trim()) yield `${key} is empty`;
  }
}

function* repeated(key: string, texts: object) {
  const seen = new Set<unknown>();
  for (const [piece, text] of Object.entries(texts)) {
    if (!text || seen.has(text)) yield `${key}.${piece} says "${text}" like another`;
    seen.add(text);
  }
}

const words = ['turkish', 'english', ...Object.keys(catalogFiles)] as LanguageWord[];

test.each(words)('the screens can use every text: %s', async (word) => {
  const catalogs = await languageCatalogs;
  const names = catalogs[`${word}Others`]?.equivalentOfLanguages ?? {};
  expect(Object.keys(names)).toHaveLength(24);
  const faults = [
    ...faultsOf(word, catalogs[word]!),
    ...newerFaults(catalogs[`${word}Newer`]),
    ...repeated('equivalentOfLanguages', names),
  ].map((fault) => `${word}: ${fault}`);
  expect(faults).toEqual([]);
});

test.each([
  ['english', 'users out of your company.'],
  ['ukrainian', 'програми ravoke.'],
] as const)("the company's code is explained in the maker's own words: %s", async (word, own) => {
  expect((await languageCatalogs)[word]!.foundationCodeInfo).toContain(own);
});
