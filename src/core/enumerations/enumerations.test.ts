/*
 * Pins the lookups of the enumerations: file kinds, what a unit shows, session time, option texts
 * and page codes. Most cases are table rows that pair an input with the expected result, many with
 * raw numbers instead of the constants, so renumbering a code makes them fail. Expected names are
 * read from `language` at run time, so the tests depend on the language in force, not on
 * particular wording.
 */
import { language, setLanguage } from '../language';
import {
  fileTypes,
  getCollectionCourseProperties,
  getContentFormatName,
  getFileType,
  getSessionTotalTime,
  getSurveyTypes,
  getUnitProperties,
  getUnitType,
  sortTypes,
  whereASimilarEducationalSuggestionsIsMade,
} from '.';

// The chosen language is shared module state. The options test switches it to 0, and this puts it
// back before the next test.
beforeEach(() => setLanguage(1));

/**
 * Contains none of the pieces that `getFileType` looks for, so the part after it decides:
 * "spreadsheetml.sheet" hits "sheet".
 */
const officeType = 'application/vnd.openxmlformats-officedocument.';

// `toBe` compares the objects themselves, which tells `other` from `file` although both have the
// same name and picture. "URL" falls to `other` because the comparison heeds case.
test.each([
  [`${officeType}spreadsheetml.sheet`, 'excel'],
  [`${officeType}wordprocessingml.document`, 'word'],
  [`${officeType}presentationml.presentation`, 'powerpoint'],
  ['audio/mpeg', 'audio'],
  ['image/svg+xml', 'png'],
  ['application/x-rar-compressed', 'rar'],
  ['url', 'url'],
  ['URL', 'other'],
  [undefined, 'other'],
] as const)('a file of type %s is shown as %s', (type, kind) =>
  expect(getFileType(type)).toBe(fileTypes[kind]),
);

/**
 * The first session lasts 90 minutes and 59 seconds and counts as 90; with the 45 of the second
 * the total is 135.
 */
const sessions = [
  { startsOn: '2024-05-06T09:00:00', endsOn: '2024-05-06T10:30:59' },
  { startsOn: '2024-05-06T13:00:00', endsOn: '2024-05-06T13:45:00' },
];
/**
 * The 20 minutes differ from the 135 of the sessions and the 40 of the exam, so a duration reveals
 * its source.
 */
const course = (contentFormat: number) => ({ title: 'Title', estimatedMin: 20, contentFormat });

// Each row ends with the language key of the name, the type and the duration; an empty key means
// that no name is expected. The virtual course keeps 20 minutes despite its sessions, while unit
// type -7 adds them up to 135.
test.each([
  ['video', { unitType: 0, course: course(2) }, ['video', 0, 20]],
  ['podcast', { unitType: 0, course: course(4) }, ['podcast', 0, 20]],
  ['pdf', { unitType: 0, course: course(5) }, ['pdf', 5, 20]],
  ['slides', { unitType: 0, course: course(6) }, ['eLearning', 7, 20]],
  ['classroom course', { unitType: 0, course: course(1), sessions }, ['inClass', 1, 135]],
  ['virtual course', { unitType: 0, course: course(8), sessions }, ['virtualClass', 2, 20]],
  ['unknown format', { unitType: 0, course: course(99) }, ['', undefined, 20]],
  ['exam', { unitType: 1, exam: { title: 'Title', duration: 40 } }, ['exam', 3, 40]],
  ['classroom', { unitType: 2, course: course(1), sessions }, ['inClass', 1, 135]],
  [
    'virtual in class',
    { unitType: 2, course: course(8), sessions },
    ['virtualClass', 2, undefined],
  ],
  ['other in class', { unitType: 2, course: course(2), sessions }, ['', undefined, undefined]],
  ['file', { unitType: -8, course: course(3) }, ['folder', 6, undefined]],
  ['virtual class', { unitType: -7, course: course(8), sessions }, ['virtualClass', 2, 135]],
] as const)('properties of a unit: %s', (_, unit, [name, type, duration]) => {
  const properties = getUnitProperties(unit);
  expect([properties.title, properties.name, properties.type, properties.duration]).toEqual([
    'Title',
    name ? language[name] : undefined,
    type,
    duration,
  ]);
});

test('properties of tasks, of nothing and of a course in a collection', () => {
  const task = { title: 'Read', type: { name: 'Project' } };
  expect(getUnitProperties({ unitType: 4, isHtmlContent: true, task })).toEqual({
    type: 4,
    title: 'Read',
    name: language.htmlUnit,
    unitTypeName: 'Project',
  });
  expect(getUnitProperties({ unitType: 4, task }).name).toBe(language.task);
  // A missing unit and a unit without a type both end in the default branch.
  expect([getUnitProperties(), getUnitProperties({})]).toEqual([{}, {}]);

  expect(getCollectionCourseProperties(course(1))).toEqual({
    type: 1,
    title: 'Title',
    name: language.inClass,
    duration: 20,
  });
  expect(getCollectionCourseProperties(null)).toBeUndefined();
  expect([getContentFormatName(course(7)), getContentFormatName(course(99))]).toEqual([
    language.applicationUnit,
    '',
  ]);
});

test('a download record keeps a PDF unit as eLearning and an unknown one as a file', () => {
  expect(getUnitType({ course: course(5) })).toEqual({ type: 7, typeName: language.pdf });
  expect(getUnitType({ course: course(0) })).toEqual({ type: 6, typeName: language.folder });
});

test('sessions add their whole minutes', () => {
  expect(getSessionTotalTime(sessions)).toBe(135);
  // Empty times give NaN as their difference, which must not spoil the sum.
  expect(getSessionTotalTime([...sessions, { startsOn: '', endsOn: '' }])).toBe(135);
  expect(getSessionTotalTime([])).toBe(0);
  expect(getSessionTotalTime()).toBeUndefined();
});

test('options speak the language of the moment, in their fixed order', () => {
  const texts = () => Object.values(sortTypes()).map(({ text }) => text);
  const english = texts();
  setLanguage(0);
  expect(texts()).not.toEqual(english);
  // The order is that of the keys in the object, not of the ids, and stays the same in another
  // language.
  expect(Object.values(sortTypes()).map(({ id }) => id)).toEqual([4, 0, 1, 3, 2]);
});

test('two survey types of the server share a name', () => {
  const nameOf = (type: number) => getSurveyTypes().find(({ typeId }) => typeId === type)?.name;
  expect(nameOf(2)).toBe(nameOf(1));
  expect(nameOf(-1)).toBe(language.participationSurvey);
});

// 0 and 8 lie just outside the known places 1 to 7.
test.each([
  [0, ''],
  [1, 'ACTIVITY_DETAIL_ABOUT'],
  [7, 'OBJECT_LIST_DETAIL'],
  [8, ''],
])('recommendations at place %i are asked for page "%s"', async (place, code) =>
  expect(await whereASimilarEducationalSuggestionsIsMade(place)).toBe(code),
);
