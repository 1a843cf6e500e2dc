/*
 * Draws home cards for several section types, taps them and checks both the report to the parent
 * and the navigation that follows. A second test fires a load error on a card's picture and
 * expects that picture to be gone.
 */
import { fireEvent, screen } from '@testing-library/react';
import { NavigationService } from '@/core/navigation';
import { drawPart } from '@/testing/openScreen';
import type { HomeItem, HomeListType } from './homeItems';
import { HomeCard } from '.';

/**
 * The spy keeps taps from really navigating and records the route and its params.
 */
const moves = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
const object = { id: 1, referenceID: 3, objectType: 'LEARNING_PATH', title: 'Start' };
const session = {
  ...{ ActivityID: 5, UnitID: 6, UnitObjectID: 7, UnitName: 'First aid', SessionNumber: 3 },
  ...{ IsVirtualClass: false, StartDate: '2030-05-04T09:00:00', EndDate: '2030-05-04T17:00:00' },
};

// The columns are section type, item, text to tap, reported content id, route and params. The
// collection in section 5 has a `referenceID` of 3 and still reports no id, because that section
// holds links.
test.each([
  [1, object, 'Start', 3, 'LearningPathDetail', { id: 3 }],
  [5, { ...object, objectType: 'COLLECTION' }, 'Start', undefined, 'CollectionDetail', {}],
  [7, { ID: 4, Title: 'Grow' }, 'Grow', 4, 'LearningPathDetail', { id: 4 }],
  [6, session, '3. SESSION', 5, 'ActivityDetail', { activityId: 5, SelectedUnitId: 6 }],
  [2, { id: 8, title: 'Mine' }, 'Mine', 8, 'ActivityDetail', { activity: { id: 8 } }],
])('a card of section %s tells of the tap and opens', (type, item, text, contentId, route, to) => {
  const onPressItem = jest.fn();
  drawPart(
    <HomeCard
      type={type as HomeListType}
      item={item as unknown as HomeItem}
      list={9}
      order={2}
      onPressItem={onPressItem}
    />,
  );
  fireEvent.click(screen.getByText(text));
  const pressed = { listType: type, listId: 9, contentId, activeItem: item, index: 2 };
  expect(onPressItem).toHaveBeenCalledWith(pressed);
  // Params that a row doesn't name are ignored, so `{}` accepts whatever the collection's route is
  // given.
  expect(moves.mock.lastCall).toMatchObject([route, to]);
});

test('a picture that cannot be had gives way to the default', () => {
  const item = { ...object, objectType: 'COLLECTION', largeImageFileName: 'lost.png' };
  const { container } = drawPart(<HomeCard type={1} item={item as HomeItem} list={9} order={0} />);
  const picture = () => container.querySelector('img[src$="lost.png"]');
  // The error is fired by hand, so the test doesn't depend on a real download.
  fireEvent.error(picture()!);
  expect(picture()).toBeNull();
});
