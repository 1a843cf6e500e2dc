import { readRegistration } from './reply';

const waits = { outcome: 'waits' };
const refused = { outcome: 'refused' };

test.each([
  [true, '0', waits],
  [false, '-1', waits],
  [true, '31', { outcome: 'registered', activityId: 31 }],
  [true, 31, { outcome: 'registered', activityId: 31 }],
  [true, '-1', refused],
  [true, undefined, refused],
  [false, '0', refused],
  [false, '31', refused],
  [false, 'Registration is closed.', refused],
])('success %p with the message %p', (isSuccess, message, result) => {
  expect(readRegistration({ isSuccess, message: message as string })).toEqual(result);
});
