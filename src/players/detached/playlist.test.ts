import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { clearDetachVideo, setDetachVideo, type DetachedVideo } from '@/core/store/detachVideo';
import { getActivity } from '@/net/activities';
import type { UnitRecord } from '@/net/records';
import { goOn } from './playlist';

jest.mock('@/net/activities');

const unit = (id: number, contentFormat: 2 | 4 | 5, isLocked = false): UnitRecord => ({
  ...{ id, unitID: id, activity: 1, unitType: 0 as const, isLocked },
  course: { id, title: '', contentFormat },
});
const [video, podcast, pdf, last] = [unit(1, 2), unit(2, 4), unit(3, 5), unit(4, 2)];
const locked = { ...podcast, isLocked: true };
const arrived = Promise.resolve(true);

function float(playing: UnitRecord, unitsArray: UnitRecord[]): DetachedVideo {
  const data = { activity: { id: 1, title: '' }, unit: playing, unitsArray, rate: 2 };
  store.dispatch(setDetachVideo(data));
  return data;
}
const floats = () => store.getState().detachVideo.data?.unit.id;
const chain = (value: string) => store.dispatch(setCustomizationAfterLogin([{ code: 319, value }]));
beforeEach(() => chain('1'));

test.each([
  ['the next podcast', video, '1', 2],
  ['nothing beyond other content', podcast, '1', undefined],
  ['nothing after the last', last, '1', undefined],
  ['nothing where videos do not follow each other', video, '0', undefined],
])('after a video comes %s', async (_, ended, value, next) => {
  chain(value);
  await goOn(float(ended, [video, podcast, pdf, last]), arrived);
  expect(floats()).toBe(next);
  expect(store.getState().detachVideo.show).toBe(next !== undefined);
});

test.each([
  ['opened, also in a folder', podcast, 2],
  ['still locked', locked, undefined],
])('a locked next unit is looked up again: %s', async (_, found, next) => {
  const directory = { id: 9, title: '', unitordirectories: [{ unit: found }] };
  const activity = { id: 1, title: '', unitordirectories: [{ directory }] };
  jest.mocked(getActivity).mockResolvedValue({ data: { activityList: { activity } } } as never);
  await goOn(float(video, [video, locked]), arrived);
  expect(floats()).toBe(next);
});

test('a late reply does not close a newer video', async () => {
  const over = goOn(float(last, [last]), arrived);
  store.dispatch(clearDetachVideo());
  float(video, [video]);
  await over;
  expect(floats()).toBe(1);
});
