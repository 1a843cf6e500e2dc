import { clickLogOf, type PressedItemInfo } from './pressedItem';

const sent = (info: Omit<PressedItemInfo, 'listId'>) =>
  JSON.parse(JSON.stringify(clickLogOf({ listId: 30, ...info }) ?? null));

test.each([
  [
    'an item of a list',
    { listType: 4, activeItem: { id: 5 }, index: 2 },
    { ItemOrder: 2, Page: 0, ObjectID: 5, ObjectListID: 30, ObjectListType: 0 },
  ],
  [
    'all of a list',
    { listType: 1, seeAllPressed: true },
    { Page: 0, ObjectListID: 30, ObjectListType: 0 },
  ],
  ['all courses', { listType: 2, seeAllPressed: true }, { Page: 0, ObjectID: -1, SpecialList: 0 }],
  [
    'all suggestions',
    { listType: 3, seeAllPressed: true },
    { Page: 0, ObjectID: -2, SpecialList: 1 },
  ],
  [
    'a session',
    { listType: 6, activeItem: { UnitObjectID: 8, ActivityID: 9 }, index: 0 },
    { ItemOrder: 0, Page: 0, ObjectID: 8, SpecialList: 2, RelatedActivityID: 9 },
  ],
  ['a banner', { listType: 0 }, { Page: 0 }],
  ['all links', { listType: 5, seeAllPressed: true }, null],
  ['all learning paths, which log themselves', { listType: 7, seeAllPressed: true }, null],
])('%s', (_, info, record) => expect(sent(info)).toEqual(record));
