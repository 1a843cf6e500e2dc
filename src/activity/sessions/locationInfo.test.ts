import * as location from '@/platform/location';
import { locationInfo } from './locationInfo';

jest.mock('@/platform/location');
const { isLocationOn, currentPlace } = jest.mocked(location);

const allowed = async () => true;
beforeEach(() => {
  isLocationOn.mockResolvedValue(true);
  currentPlace.mockResolvedValue({ latitude: 40.5, longitude: -3.75 });
});

test.each([
  [40.5, -3.75, '40.5,-3.75'],
  [1e-7, -1.5e-9, '0.0000001,-0.0000000015'],
  [0, -1e-20, '0,-0'],
  [Number.NaN, 3, ' , '],
])('writes %d and %d as %j', async (latitude, longitude, written) => {
  currentPlace.mockResolvedValue({ latitude, longitude });
  expect(await locationInfo(allowed)).toBe(written);
});

test('goes without a place that is switched off, refused or not found', async () => {
  expect(await locationInfo(async () => false)).toBe(' , ');
  currentPlace.mockRejectedValueOnce(new Error('no satellites'));
  expect(await locationInfo(allowed)).toBe(' , ');
  isLocationOn.mockResolvedValue(false);
  expect(await locationInfo(allowed)).toBe(' , ');
});

test('waits half a minute for a place that never comes', async () => {
  jest.useFakeTimers();
  currentPlace.mockReturnValue(new Promise(() => {}));
  const answer = locationInfo(allowed);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await answer).toBe(' , ');
  jest.useRealTimers();
});
