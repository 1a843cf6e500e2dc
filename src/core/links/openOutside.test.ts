/*
 * Checks which addresses may leave the app and in what form they reach the opener. `openOutside`
 * accepts a list of known schemes, `openApplication` any scheme but the listed exceptions, so each
 * has its own refusals.
 */
import { browserDevice } from '@/platform/browserDevice';
import { openApplication, openOutside } from './openOutside';

const { opened } = browserDevice;
// The array is shared with the fake device, so it is emptied in place.
beforeEach(() => {
  opened.length = 0;
  // The page of a test can't open others.
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation();
});

// Only the scheme is put in lower case, as paths may depend on case. Control characters vanish, so
// "ht\ttp" becomes "http", while inner spaces become "%20".
test.each([
  [' HTTPS://Acme.test/Main?a=B#c\n', 'https://Acme.test/Main?a=B#c'],
  ['https://acme.test/My file.pdf', 'https://acme.test/My%20file.pdf'],
  ['ht\ttp://acme.test', 'http://acme.test'],
  ['mailto:help@acme.test', 'mailto:help@acme.test'],
  ['tel:+90 212', 'tel:+90%20212'],
  ['market://details?id=acme', 'market://details?id=acme'],
  ['itms-apps://apple.test/id1', 'itms-apps://apple.test/id1'],
])('opens %j', async (address, expected) => {
  expect(await openOutside(address)).toBe(true);
  expect(opened).toEqual([expected]);
});

test('opens an application by its own scheme only where one is expected', async () => {
  expect(await openOutside('acme-forms://new')).toBe(false);
  expect(await openApplication('acme-forms://new')).toBe(true);
  expect(opened).toEqual(['acme-forms://new']);
});

test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  '\u0001javascript:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  'file:///etc/passwd',
  'intent://scan/#Intent;scheme=zxing;end',
  'blob:https://acme.test/1',
  'view-source:https://acme.test',
  'https:',
  'https:///',
  '//acme.test',
  '/main/activity/5',
  'acme.test:80',
  '',
])('refuses %j', async (address) => {
  expect(await openOutside(address)).toBe(false);
  expect(opened).toEqual([]);
});

// Upper case doesn't get "INTENT" past the list, and "/main" has no scheme at all.
test.each([
  'java\nscript:alert(1)',
  'data:text/html,x',
  'file:///etc/passwd',
  'INTENT://scan/#Intent;end',
  'content://contacts',
  'https:///',
  '/main',
])('refuses the application %j', async (address) => {
  expect(await openApplication(address)).toBe(false);
  expect(opened).toEqual([]);
});
