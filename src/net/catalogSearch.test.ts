import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import {
  getSelectedFiltersStr,
  isObjEmpty,
  updateGetSearchFiltersResponseForCatalogFilters,
  updateSearchWithFilterResponseForCatalogSearch,
} from './catalogSearch';
import type { CatalogActivity, CatalogCourse } from './records';

test('chosen filters become a query', () => {
  const filters = { Categories: [{ id: 3 }, { id: 5 }], Level: null, Kinds: [{ id: 'a&b' }] };
  store.dispatch(setCustomizationAfterLogin([]));
  expect(getSelectedFiltersStr({ Categories: [{ id: 3 }], Level: null })).toBe(
    '&cf.Categories[0].id=3',
  );
  store.dispatch(setCustomizationAfterLogin([{ code: 324, value: '1' }]));
  expect(getSelectedFiltersStr(filters)).toBe(
    'ccf.Categories[0].id=3&ccf.Categories[1].id=5&ccf.Kinds[0].id=a%26b',
  );
  expect([getSelectedFiltersStr(null), getSelectedFiltersStr({ Level: [] })]).toEqual(['', '']);
});

test.each([
  [undefined, true],
  [{ a: null, b: [], c: '' }, true],
  [{ a: null, b: [0] }, false],
  [{ a: 'x' }, false],
])('%j is empty: %s', (record, empty) => expect(isObjEmpty(record)).toBe(empty));

const activity = (ActivityId: number, IsRegistered: boolean): CatalogActivity => ({
  ActivityId,
  ActivityTitle: `A${ActivityId}`,
  NumberOfLikes: 2,
  IsNew: true,
  IsRegistered,
  IsMandatory: false,
  SuccessStatus: 1,
  CompletionStatus: 2,
  LearningPlan: false,
  ActivityStatus: 3,
  ActivityType: 4,
  ClassUnitCount: 5,
  VirtualClassUnitCount: 6,
});
const course = (Id: number, Activities: CatalogActivity[]): CatalogCourse => ({
  Id,
  Title: `C${Id}`,
  ExpectedDuration: 30,
  ExpectedDurationDay: 1,
  ImageFileName: 'small',
  LargeImageFileName: 'large',
  TotalLikesofActivities: 9,
  UserHasLikedCourse: true,
  LearningPlan: true,
  Activities,
});

test('found courses get the names that lists read', () => {
  const one = course(1, [activity(11, true)]);
  const several = course(2, [activity(21, false), activity(22, true)]);
  const reply = {
    data: { CatalogCourseSearch: [one, several, course(3, [])], Meta: { total: 3 } },
  };
  const { data } = updateSearchWithFilterResponseForCatalogSearch(reply);
  const basics = { expectedDuration: 30, expectedDurationDay: 1, userHasLiked: true };
  const names = { imageFileName: 'small', largeImageFileName: 'large' };
  const states = { numberOfLikes: 2, isNew: true, isMandatory: false, successStatus: 1 };
  expect(data).toMatchObject({
    meta: { total: 3 },
    catalogSearch: [
      {
        ...{ id: 1, title: 'C1', ...basics, ...names },
        ...{ ...states, isRegistered: true, completionStatus: 2, learningPlan: true },
        Activities: [{ id: 11, title: 'A11', isRegistered: true, activityStatus: 3 }],
      },
      {
        ...{ id: 2, title: 'C2', ...basics, ...names, numberOfLikes: 9, isRegistered: true },
        Activities: [
          { ...states, id: 21, isRegistered: false, learningPlan: false, activityType: 4 },
          { ...states, id: 22, classUnitCount: 5, virtualClassUnitCount: 6 },
        ],
      },
      { id: 3, numberOfLikes: 9, isRegistered: false },
    ],
  });
  expect(several).not.toHaveProperty('isNew');
});

test('filters and categories become one record', () => {
  const entry = { Id: '1', Title: 'Basic', Count: 4 };
  const categories = [{ id: '3', title: 'Safety', Count: 2, lastCategoryLevel: false }];
  const reply = updateGetSearchFiltersResponseForCatalogFilters(
    { data: { Level: [entry], CategoryLevelCount: 2 } },
    { data: { categories } },
  );
  expect(Object.keys(reply.data)).toEqual(['Categories', 'Level', 'CategoryLevelCount']);
  expect(reply.data).toMatchObject({
    Categories: [{ isSubCategoryExist: true, count: 2 }],
    Level: [{ id: '1', title: 'Basic', count: 4 }],
  });
});
