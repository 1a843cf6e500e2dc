import { registeredActivity } from './reply';

test.each([
  [true, '0', undefined],
  [false, '-1', undefined],
  [true, '31', 31],
])('success %p with the message %p', (isSuccess, message, activityId) => {
  expect(registeredActivity({ isSuccess, message })).toBe(activityId);
});

test.each([
  [true, '-1'],
  [true, ''],
  [false, '0'],
  [false, '31'],
  [false, 'Registration is closed.'],
])('success %p with the message %p is a refusal', (isSuccess, message) => {
  expect(() => registeredActivity({ isSuccess, message })).toThrow(message);
});
