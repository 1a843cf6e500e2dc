import { store } from '../store';
import { setCustomizationAfterLogin } from '../store/customization';
import { searchListType } from '../enumerations';
import { languageTypes, setLanguage, textsReady } from '../language';
import { getPriorityTag, TagTypes, type TaggedItem } from './cardTags';

beforeAll(() => setLanguage(1));

const activity: TaggedItem = { objectType: 'ACTIVITY' };
const texts = (...args: Parameters<typeof getPriorityTag>) =>
  getPriorityTag(...args).map(({ text }) => text);

test.each<[string, TaggedItem, string[]]>([
  [
    'the two first are chosen, then sorted',
    { ...activity, isMandatory: true, isRegistered: true, isNew: true },
    ['ENROLLED', 'COMPULSORY'],
  ],
  ['new stands before the type', { ...activity, isNew: true }, ['NEW', 'Course']],
  [
    'who reports success without a result has completed',
    { isRegistered: true, sendSuccess: true, successStatus: 2, completionStatus: 0 },
    ['COMPLETED'],
  ],
  [
    'no result and not completed',
    { isRegistered: true, successStatus: 2, completionStatus: 0 },
    ['ENROLLED'],
  ],
  [
    'a success counts only where it is reported',
    { isRegistered: true, successStatus: 1, completionStatus: 0 },
    ['ENROLLED'],
  ],
  [
    'failed though completed',
    { isRegistered: true, successStatus: 0, completionStatus: 1 },
    ['YOU FAILED'],
  ],
  ['part of the learning plan', { ...activity, learningPlan: true }, ['Learning Plan']],
  ['a unit shows its format', { objectType: 0, contentFormat: 2 }, ['Video']],
  ['nothing to tell', {}, []],
])('%s', (_, item, expected) => expect(texts(item)).toEqual(expected));

test('the type of some items can be left out', () => {
  const extra = [{ tagType: TagTypes.tip, texts: ['ACTIVITY'] }];
  expect(texts(activity, extra)).toEqual([]);
  expect(texts({ objectType: 'COLLECTION' }, extra)).toEqual(['Collection']);
});

test('a course type shows in search results while the server allows it', () => {
  const found: TaggedItem = { objectType: 37, CourseTypeName: 'Safety' };
  const search = (item: TaggedItem) => texts(item, [], searchListType, true);
  expect(search(found)).toEqual(['Course']);
  store.dispatch(setCustomizationAfterLogin([{ code: 324, value: '1' }]));
  expect(search(found)).toEqual(['Safety', 'Course']);
  expect(search({ ...found, learningPlan: true })).toEqual(['Learning Plan']);
  expect(texts(found)).toEqual([]);
});

test('the tag names one course where the text for a count differs', async () => {
  setLanguage(languageTypes.russian);
  await textsReady;
  expect(texts(activity)).toEqual(['Курс']);
});
