import {
  addMention,
  generateUUID,
  soughtWord,
  type,
  type Suggestion,
  type Writing,
} from './tracker';

/** Labels stand between "[" and "]". */
function writing(drawn: string): Writing {
  const items: Writing['items'][number][] = [];
  let text = '';
  for (const piece of drawn.split(/(\[[^\]]*\])/)) {
    const label = piece.startsWith('[') ? piece.slice(1, -1) : undefined;
    const position = text.length;
    if (label) items.push({ label, position, id: label, uuid: label, type: 1, referenceID: 1 });
    text += label ?? piece;
  }
  return { text, items, caret: text.length };
}

function drawn({ text, items }: Writing): string {
  let end = 0;
  let result = '';
  for (const { position, label } of items) {
    // A position out of step with the text fails here, before a misleading drawing is compared.
    expect(text.slice(position, position + label.length)).toBe(label);
    result += `${text.slice(end, position)}[${label}]`;
    end = position + label.length;
  }
  return result + text.slice(end);
}

/** What an input reports when a stretch of its text is replaced. */
function replace(before: Writing, start: number, end: number, by: string, knowsCaret = true) {
  const changed = before.text.slice(0, start) + by + before.text.slice(end);
  // Without the caret, `type` has to find the edit from the two texts alone.
  return type(before, changed, knowsCaret ? start + by.length : undefined);
}

test.each<[string, string, number, number, string, string, number]>([
  ['deleting behind a name takes it whole', 'a [@Bob] b', 5, 6, '', 'a  b', 2],
  ['deleting the "@" too', '[@Bob][@Eli]', 0, 1, '', '[@Eli]', 0],
  ['what lies between two names goes', 'a [@Bob] and [@Eli] b', 4, 13, '', 'a  b', 2],
  ['writing into a name makes it plain', '[@Bob] [@Eli]', 2, 2, 'x', '@Bxob [@Eli]', 3],
  ['writing over a part of it', '[@Bob] [@Eli]', 1, 4, 'Tim', '@Tim [@Eli]', 4],
  ['writing in front moves it', 'a [@Bob]', 2, 2, '@', 'a @[@Bob]', 3],
  ['writing behind leaves it', '[@Bob]', 4, 4, 'b', '[@Bob]b', 5],
  ['a long text pasted in front', 'a [@Bob]', 0, 0, 'hello you', 'hello youa [@Bob]', 9],
  ['a long text replaced in front', 'abcdefghij [@Bob] x', 0, 10, 'Q', 'Q [@Bob] x', 1],
  ['emoji with a common half', '😀[@Bob]', 0, 2, '😁', '😁[@Bob]', 2],
  ['nothing', '[@Bob]', 2, 2, '', '[@Bob]', 4],
])('%s', (_, before, start, end, by, after, caret) => {
  for (const knowsCaret of by === '@' ? [true] : [true, false]) {
    const next = replace(writing(before), start, end, by, knowsCaret);
    expect(drawn(next)).toBe(after);
    if (knowsCaret) expect(next.caret).toBe(caret);
  }
});

test('of two people of one name, the one who was deleted is gone', () => {
  const before = writing('[@Eli][@Eli]');
  const items = before.items.map((item, index) => ({ ...item, id: String(index) }));
  expect(replace({ ...before, items }, 0, 4, '').items).toMatchObject([{ id: '1', position: 0 }]);
});

const elif: Suggestion = { id: '34', type: 1, referenceID: 12, label: 'Elif ', imageUrl: '' };

function typeLetters(start: Writing, letters: string): [Writing, (string | undefined)[]] {
  const words: (string | undefined)[] = [];
  let now = start;
  for (const letter of letters) {
    now = replace(now, now.caret, now.caret, letter);
    words.push(soughtWord(now));
  }
  return [now, words];
}

test('what is typed behind a lone "@" is looked for, and gives way to the choice', () => {
  const start = { ...writing('ab  [@Bob]'), caret: 3 };
  const [now, words] = typeLetters(start, '@eli');
  expect(words).toEqual(['', 'e', 'el', 'eli']);
  expect(soughtWord(replace(now, 4, 4, 'x'))).toBe('xeli');
  expect(soughtWord(replace(now, 6, 7, ''))).toBe('el');
  expect(soughtWord(replace(now, 0, 2, ''))).toBeUndefined();
  expect(soughtWord({ ...now, caret: 1 })).toBeUndefined();

  const chosen = addMention(now, elif);
  expect(drawn(chosen)).toBe('ab [@Elif ] [@Bob]');
  expect(chosen).toMatchObject({ caret: 9, items: [{ id: '34', position: 3 }, { position: 10 }] });
  expect(soughtWord(chosen)).toBeUndefined();
});

// The first row has the "@" directly behind a letter, as in a mail address; in the second it comes
// together with other text.
test.each([
  ['a', '@'],
  ['', '@a'],
])('no search begins when %j is followed by %j', (text, added) => {
  const before = writing(text);
  expect(replace(before, before.caret, before.caret, added).range).toBeUndefined();
});

test('deleting the "@" ends the search', () => {
  const [now] = typeLetters(writing(''), '@eli');
  expect(replace(now, 0, 2, '').range).toBeUndefined();
});

test('identifiers have their usual shape', () => {
  expect(generateUUID()).toMatch(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/);
});
